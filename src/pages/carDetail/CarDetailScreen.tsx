import { ScrollView, View } from 'react-native';
import { ComNavBar } from '../../runtime/ComNavBar';
import type { PageProps } from '../../runtime/definePage';
import type { Pm } from '../../runtime/scale';
import { NoCar } from '../common/cars/NoCar';
import { ActionBar } from './ActionBar';
import type { CarDetailState } from './carDetail.store';
import { Gallery } from './Gallery';
import { GuaranteeBlock } from './GuaranteeBlock';
import { ParameterSummary } from './ParameterSummary';
import { PriceBlock } from './PriceBlock';
import { Recommendations } from './Recommendations';
import { SummaryBlock } from './SummaryBlock';

export type Props = PageProps<CarDetailState, ReturnType<typeof createStyles>>;

export const createStyles = (pm: Pm) => ({
  page: { flex: 1, backgroundColor: '#f5f6f8' },
  content: { gap: pm(10), paddingBottom: pm(70) },
});

/** The car shows as soon as it is known, whatever else is still on its way. */
export function CarDetailScreen(props: Props) {
  const { state, styles, on } = props;
  return (
    <View style={styles.page}>
      <ComNavBar title="车辆信息" theme="default" statusBarBackgroundColor="#ffffff" headerBackgroundColor="#ffffff" />
      {state.carData ? (
        <>
          <ScrollView style={styles.page} contentContainerStyle={styles.content}>
            <View>
              <Gallery {...props} />
              <SummaryBlock {...props} />
            </View>
            <ParameterSummary {...props} />
            <PriceBlock {...props} />
            <Recommendations {...props} />
            <GuaranteeBlock {...props} />
          </ScrollView>
          <ActionBar {...props} />
        </>
      ) : (
        <NoCar isReady={state.isReady} hasFailed={state.hasFailed} onRetry={on('View1:onClick:onLoad:')} />
      )}
    </View>
  );
}
