/*
 * Puts a car's page together from blocks that share one set of props, and shows NoCar in their
 * place while there is no car. Nothing is held or fetched here: the state comes from the store,
 * and retry and refresh go back to it.
 */
import { View } from 'react-native';
import type { Styled } from '../../runtime/definePage';
import { gap, makeStyles } from '../../runtime/looks';
import { NoCar } from '../common/cars/NoCar';
import { Page } from '../common/views';
import { ActionBar } from './ActionBar';
import type { CarDetailProps } from './carDetail.store';
import { Gallery } from './Gallery';
import { GuaranteeBlock } from './GuaranteeBlock';
import { ParameterSummary } from './ParameterSummary';
import { PriceBlock } from './PriceBlock';
import { Recommendations } from './Recommendations';
import { SummaryBlock } from './SummaryBlock';

type Props = CarDetailProps & Styled<typeof createStyles>;

export const createStyles = makeStyles((pm) => ({
  content: { gap: pm(gap.md), paddingBottom: pm(70) },
}));

/** The car shows as soon as it is known, whatever else is still on its way. */
export function CarDetailScreen(props: Props) {
  const { state, styles, on } = props;
  // One handler for both kinds of failure: NoCar offers it when there is no car, Page when the car
  // is there but something else is not.
  const retry = on('View1:onClick:onLoad:');
  // hasGaps is passed on only for a finished load that has a car; with isReady and hasGaps true
  // but carData null it is false, and NoCar speaks for the failure. The bar hangs on carData too,
  // since ActionBar reads it unchecked.
  return (
    <Page
      title="车辆信息"
      hasGaps={state.isReady && state.hasGaps && state.carData !== null}
      onRetry={retry}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      contentStyle={state.carData && styles.content}
      bottom={state.carData && <ActionBar {...props} />}
    >
      {state.carData ? (
        <>
          <View>
            <Gallery {...props} />
            <SummaryBlock {...props} />
          </View>
          <ParameterSummary {...props} />
          <PriceBlock {...props} />
          <Recommendations {...props} />
          <GuaranteeBlock {...props} />
        </>
      ) : (
        <NoCar isReady={state.isReady} hasFailed={state.hasFailed} onRetry={retry} />
      )}
    </Page>
  );
}
