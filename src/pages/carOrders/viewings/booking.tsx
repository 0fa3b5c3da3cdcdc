/*
 * Draws the booking form for a car, or a notice when the car was not found. The fields show
 * `formData` from the store, and what the user enters goes back through the `on` keys. In these
 * keys the third part names a store method and the fourth a state field, so the two text inputs
 * name only a field, while the date picker names `handleMultipleChange`, which has to set several
 * fields at once. The confirm button passes no data, because the store reads the form from its own
 * state.
 */
import Calendar from 'lucide-react-native/icons/calendar';
import Info from 'lucide-react-native/icons/info';
import { View } from 'react-native';
import { definePage } from '../../../runtime/definePage';
import { colors, font, gap, makeStyles, radius } from '../../../runtime/looks';
import { ZorbelcPicker } from '../../../runtime/views';
import { BottomBar, Button, Card, EmptyNotice, FramedInput, Line, Page } from '../../common/views';
import { bookingStore, type BookingProps } from './booking.store';
import { homeHeader } from './homeHeader';

/**
 * Each text is also its React key, so the tips must differ from one another.
 */
const tips = [
  '• 预约成功后，我们将在1小时内与您电话确认',
  '• 请提前10分钟到店，我们将为您准备专业的看车服务',
  '• 如需取消或更改预约，请提前致电联系',
];

/**
 * Readiness and the car are two separate conditions. The confirm bar needs both, so it is missing
 * while the page loads and also when loading ended without a car. The picker takes
 * `multipleValue`, the bare day, and not the midnight text kept in the form; its limits come from
 * the store.
 */
function BookingScreen({ state, on, pm }: BookingProps) {
  const styles = stylesFor(pm);
  const { carData, formData, multipleValue } = state;
  return (
    <Page
      title="预约看车"
      header={homeHeader('订购车辆', on('View92:onClick:gotoHome:'))}
      isReady={state.isReady}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={
        state.isReady &&
        carData && (
          <BottomBar>
            <Button caption="确认预约" onClick={on('View88:onClick:确认预约:')} />
          </BottomBar>
        )
      }
    >
      {carData ? (
        <>
          <Line text="请填写您的信息，我们将为您安排专业顾问" lines={2} style={styles.lead} />
          <Card>
            <FramedInput
              label="预约人姓名"
              placeholder="请输入您的姓名"
              value={formData.name}
              onChange={on('VykappCloud1:input::formData.name')}
            />
            <FramedInput
              label="联系方式"
              placeholder="请输入手机号码"
              keyboardType="number-pad"
              value={formData.mobile}
              onChange={on('VykappCloud2:input::formData.mobile')}
            />
            <Line text="预约到店时间" style={font.smallBold(pm)} />
            <ZorbelcPicker
              mode="date"
              value={multipleValue}
              start={state.startTime}
              end={state.endTime}
              onChange={on('Picker3:input:handleMultipleChange:')}
            >
              <View style={styles.day}>
                <Line text={multipleValue || '请选择预约时间'} style={font.body(pm)} />
                <Calendar size={pm(15)} color={colors.textMuted} />
              </View>
            </ZorbelcPicker>
          </Card>
          <Card title="温馨提示" icon={Info} background={colors.accentTint}>
            {tips.map((tip) => (
              <Line key={tip} text={tip} lines={2} style={font.caption(pm, colors.textSecondary)} />
            ))}
          </Card>
        </>
      ) : (
        <EmptyNotice picture="car" text="车辆不存在或已下架" />
      )}
    </Page>
  );
}

/**
 * Sizes pass through `pm`, except for the border, which stays at 1.
 */
const stylesFor = makeStyles((pm) => ({
  lead: { ...font.caption(pm, colors.textSecondary), marginTop: pm(gap.lg), textAlign: 'center' },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: pm(36),
    marginTop: pm(gap.xs),
    paddingHorizontal: pm(gap.md),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: pm(radius.small),
  },
}));

export default definePage({
  slug: 'app_usedcar-buy_car',
  title: '预约看车',
  workflowStoreOptionsFactory: bookingStore,
  Layout: BookingScreen,
});
