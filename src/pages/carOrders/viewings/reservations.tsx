/*
 * Draws the member's reservations as cards under status tabs. The tabbed list gets the store's
 * state and renders a `ReservationCard` for a reservation, which combines the booking with the car
 * and store records related to it. The status decides both the colours of the tag and the button
 * in the footer. Taps go back to the store with the reservation's id alone, which is what its row
 * handlers expect.
 */
import { View } from 'react-native';
import { own } from '../../../config/own';
import { definePage } from '../../../runtime/definePage';
import { dateformat } from '../../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../../runtime/looks';
import { DealCard } from '../../common/cars/DealCard';
import { carPrice } from '../../common/cars/price';
import { StateTag } from '../../common/cars/StateTag';
import { Button, Line, Page, TabbedList, ValueRow } from '../../common/views';
import { homeHeader } from './homeHeader';
import { reservationsStore, type Reservation, type ReservationsProps } from './reservations.store';

/**
 * Used twice, for the tag of a booked visit and for the car type, so a change here alters both.
 */
const blue = { color: '#0088ff', background: '#f0f9ff' };
/**
 * The keys are the values of `status`. A new status needs an entry here to get its tag, and a tab
 * in the store to be filtered by.
 */
const statusLooks = {
  key_0: blue,
  key_1: { color: colors.textStrong, background: colors.pageGrey },
  key_2: { color: '#ff6633', background: '#fff0eb' },
};

function ReservationCard({
  item: { id, data },
  on,
  t,
  pm,
}: Pick<ReservationsProps, 'on' | 't' | 'pm'> & { item: Reservation }) {
  const styles = stylesFor(pm);
  // Car and store are related records that may be absent. The optional chains then pass undefined
  // on, and the card is still drawn with its dates and buttons.
  const car = data.car_info_uuid__toone?.data;
  const store = data.store_info_uuid__toone?.data;
  // When no look is found for the status, the tag is left out; its text comes from the record and
  // not from this table.
  const look = own(statusLooks, data.status);
  // The captions are the React keys of the rows, so they must differ. The address may take two
  // lines, the other rows one.
  const rows = [
    { caption: '预约门店：', value: store?.name, lines: 1 },
    { caption: '到店时间：', value: dateformat(data.reservation_date_start, 'date'), lines: 1 },
    { caption: '门店地址：', value: store?.address, lines: 2 },
  ];
  // Only key_0 can be cancelled and only key_1 deleted, so a visit that is done, key_2, has no
  // button.
  return (
    <DealCard
      picture={car?.car_imgs?.[0]?.value}
      title={car?.series_uuid__toone?.data?.name}
      after={<StateTag {...blue} text={car?._car_type_display} />}
      model={car?.models_uuid__toone?.data?.name}
      modelLines={2}
      footer={
        <View style={styles.spread}>
          <View style={styles.rows}>
            {rows.map((row) => (
              <ValueRow key={row.caption} {...row} captionWidth={56} fontSize={11} />
            ))}
          </View>
          {data.status === 'key_0' && (
            <Button caption="取消预约" size="small" onClick={on('View47:onClick:取消预约:', { eventData: id })} />
          )}
          {data.status === 'key_1' && (
            <Button
              caption="删除记录"
              size="small"
              kind="quiet"
              onClick={on('View56:onClick:删除预约记录:', { eventData: id })}
            />
          )}
        </View>
      }
    >
      <View style={styles.spread}>
        <Line text={carPrice(car?.price, t)} style={font.bodyBold(pm, colors.accent)} />
        {look && <StateTag {...look} text={data._status_display} />}
      </View>
    </DealCard>
  );
}

/**
 * The tabs read and write the same filter field, `data__status`, and a change of tab calls 查询预约记录
 * to load the matching rows.
 */
const ReservationsScreen = ({ state, on, t, pm }: ReservationsProps) => (
  <Page title="预约看车" scrolls={false} header={homeHeader('预约看车', on('View57:onClick:gotoHome:'))}>
    <TabbedList
      list={state}
      value={state.formData.data__status}
      onTab={on('VykappCloud1:input:查询预约记录:formData.data__status')}
      rowHeight={190}
      renderItem={({ item }) => <ReservationCard {...{ item, on, t, pm }} />}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
      onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
      onRetry={on('Page:onRetry:onShow:')}
    />
  </Page>
);

/**
 * `rows` takes the width that the button beside it leaves free.
 */
const stylesFor = makeStyles((pm) => ({
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(gap.xs) },
  rows: { flex: 1 },
}));

export default definePage({
  slug: 'app_usedcar-reservation',
  title: '预约看车',
  workflowStoreOptionsFactory: reservationsStore,
  Layout: ReservationsScreen,
});
