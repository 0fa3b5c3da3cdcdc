import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ComNavBar } from '../../runtime/ComNavBar';
import type { PageProps } from '../../runtime/definePage';
import type { Pm } from '../../runtime/scale';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { TabBar } from '../../widgets/TabBar';
import { NoCar } from '../common/cars/NoCar';
import type { CarInfoState } from './carInfo.store';
import { ParametersTab } from './ParametersTab';
import { VehicleTab } from './VehicleTab';

export type Props = PageProps<CarInfoState, ReturnType<typeof createStyles>>;

const tabs = [
  { id: 'default', name: '车辆信息' },
  { id: 'property', name: '全部参数' },
];

export const createStyles = (pm: Pm) => ({
  page: { flex: 1, backgroundColor: '#fff' },
  bar: {
    height: pm(40),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#ebe1da',
  } as const,
  tabText: { fontSize: pm(13) },
  activeTabText: { fontSize: pm(14), fontWeight: 'bold', color: '#ff6600' } as const,
  tabLine: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: -0.5,
    width: '50%',
    height: pm(2),
    backgroundColor: '#ff6600',
  } as const,
  bottom: { paddingTop: pm(8), paddingHorizontal: pm(12), borderTopWidth: 1, borderTopColor: '#eeeeee' },
  button: {
    height: pm(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(4),
    backgroundColor: '#ff5722',
  } as const,
  buttonText: { fontSize: pm(13), fontWeight: 'bold', color: '#fff' } as const,
});

function BookingButton({ state, styles, on, t, pm }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bottom, { paddingBottom: pm(8) + bottom }]}>
      <ZorbelcView
        viewStyle={styles.button}
        onClick={on('View40:onClick:topage:', { eventData: 'buy_car', eventData2: state.carData!.uuid })}
      >
        <ZorbelcText style={styles.buttonText} numberOfLines={1}>
          {t('预约看车')}
        </ZorbelcText>
      </ZorbelcView>
    </View>
  );
}

export function CarInfoScreen(props: Props) {
  const { state, styles, on } = props;
  return (
    <View style={styles.page}>
      <ComNavBar
        title="基本信息详情"
        theme="default"
        statusBarBackgroundColor="#ffffff"
        headerBackgroundColor="#ffffff"
      />
      {state.isReady && state.carData ? (
        <>
          <TabBar
            tabs={tabs}
            value={state.tab}
            textStyle={styles.tabText}
            activeTextStyle={styles.activeTabText}
            lineStyle={styles.tabLine}
            containerStyle={styles.bar}
            onChange={on('VykappCloud1:input::tab')}
          />
          {state.tab === 'default' ? <VehicleTab {...props} /> : <ParametersTab {...props} />}
          <BookingButton {...props} />
        </>
      ) : (
        <NoCar isReady={state.isReady} hasFailed={state.hasFailed} onRetry={on('View1:onClick:onLoad:')} />
      )}
    </View>
  );
}
