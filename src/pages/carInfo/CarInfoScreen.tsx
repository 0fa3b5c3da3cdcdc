/*
 * Shows one car under two tabs with a booking bar below, or NoCar when there is no car to show.
 * The single value `hasCar` decides this for the body and the bar alike, so the two cannot
 * disagree. The store holds the chosen tab in `state.tab`, and taps reach it through the handlers
 * that `on` returns.
 */
import type { Styled } from '../../runtime/definePage';
import { inSense } from '../../runtime/inSense';
import { colors, makeStyles } from '../../runtime/looks';
import { TabBar } from '../../widgets/TabBar';
import { NoCar } from '../common/cars/NoCar';
import { BottomBar, Button, Page } from '../common/views';
import type { CarInfoProps } from './carInfo.store';
import { ParametersTab } from './ParametersTab';
import { VehicleTab } from './VehicleTab';

const BOOKING_ORANGE = '#ff5722';

type Props = CarInfoProps & Styled<typeof createStyles>;

/**
 * The ids are the values that `state.tab` takes. The body compares with 'default', so renaming
 * that id here alone would always show the parameters.
 */
const tabs = [
  { id: 'default', name: '车辆信息' },
  { id: 'property', name: '全部参数' },
] as const;

export const createStyles = makeStyles((pm) => ({
  bar: {
    height: pm(40),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#ebe1da',
  },
  tabText: { fontSize: pm(13) },
  activeTabText: { fontSize: pm(14), fontWeight: 'bold', color: colors.accent },
  tabLine: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: -0.5,
    width: '50%',
    height: pm(2),
    backgroundColor: colors.accent,
  },
}));

/**
 * Must be rendered only with a car present, because it reads `carData!.uuid`; CarInfoScreen sees
 * to that with `hasCar`.
 */
const BookingBar = ({ state, on, t }: Props) => (
  <BottomBar height={60}>
    <Button
      caption={inSense('command', '预约看车', t)}
      color={BOOKING_ORANGE}
      height={44}
      radius={4}
      fontSize={13}
      onClick={on('View40:onClick:topage:', { eventData: 'buy_car', eventData2: state.carData!.uuid })}
    />
  </BottomBar>
);

export function CarInfoScreen(props: Props) {
  const { state, styles, on, t } = props;
  const retry = on('View1:onClick:onLoad:');
  // What is there stays while the rest is tried again.
  const hasCar = (state.isReady || state.hasGaps) && Boolean(state.carData);
  // Page hears of gaps only once loading is over and a car is on show; without a car NoCar offers
  // the retry instead.
  return (
    <Page
      title="基本信息详情"
      background={colors.white}
      scrolls={false}
      hasGaps={hasCar && state.isReady && state.hasGaps}
      onRetry={retry}
      bottom={hasCar && <BookingBar {...props} />}
    >
      {hasCar ? (
        <>
          <TabBar
            tabs={tabs.map(({ id, name }) => ({ id, name: t(name) }))}
            value={state.tab}
            textStyle={styles.tabText}
            activeTextStyle={styles.activeTabText}
            lineStyle={styles.tabLine}
            containerStyle={styles.bar}
            onChange={on('VykappCloud1:input::tab')}
          />
          {state.tab === 'default' ? <VehicleTab {...props} /> : <ParametersTab {...props} />}
        </>
      ) : (
        <NoCar isReady={state.isReady} hasFailed={state.hasFailed} onRetry={retry} />
      )}
    </Page>
  );
}
