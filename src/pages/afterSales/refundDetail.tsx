/*
 * Draws one refund request: its order line, the request itself, up to two shipment cards and a
 * closing note. What appears follows from the store's state alone, so the shipment cards join the
 * page when their parcels are committed. Pull to refresh and retry go back to the store as
 * actions.
 */
import Truck from 'lucide-react-native/icons/truck';
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import { colors, gap, makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { LogisticsTrace } from '../../widgets/LogisticsTrace';
import type { Parcel } from '../common/orders/orderRecords';
import { Card, Divider, EmptyNotice, Page, ValueRow } from '../common/views';
import { afterSalesLook } from './afterSalesLook';
import { LineRow } from './LineRow';
import { NoteCard } from './NoteCard';
import { refundDetailStore, type RefundDetailProps } from './refundDetail.store';
import { RequestCard } from './RequestCard';

const NOTE =
  '退货退款和换货类型的申请，客服同意后用户可以自行发货填写物流信息，填写后商家和客户可以看到物流轨迹信息；商家补发货也会显示对应物流信息';

/**
 * The carrier's name is read through the joined express_uuid__toone record, so a parcel without
 * one shows an empty caption beside its number. The trace may be missing as well and is then
 * passed on as undefined.
 */
function ShipmentCard({ title, parcel: { data } }: { title: string; parcel: Parcel }) {
  const { pm } = usePage();
  return (
    <Card title={title} icon={Truck} iconColor={colors.red} titleSize={13}>
      <ValueRow
        caption={data.express_uuid__toone?.data?.name ?? ''}
        value={data.express_no}
        captionColor={colors.textStrong}
      />
      <Divider />
      <LogisticsTrace
        trace={data.trace_data?.trace}
        code={data.express_code}
        number={data.express_no}
        mobile=""
        {...traceStyles(pm)}
      />
    </Card>
  );
}

/**
 * Declared below ShipmentCard, which works because the card reads it only while rendering, after
 * the module has been evaluated. The result is spread into LogisticsTrace, so these keys have to
 * be that component's prop names.
 */
const traceStyles = makeStyles((pm) => ({
  containerStyle: { marginBottom: pm(gap.md) },
  leftStyle: { fontSize: pm(11), lineHeight: pm(20), color: colors.textStrong },
  rightStyle: { fontSize: pm(10), lineHeight: pm(16), color: colors.textMuted },
}));

function RefundDetailScreen(props: RefundDetailProps) {
  const { state, on, t } = props;
  const { refund, orderitem, deliveryTocompany, deliveryTouser } = state;
  // state.ready waits for the parcels too, so a present refund is enough to count as ready: with
  // refund set and ready still false, the request already shows. The cards need refund and
  // orderitem both, hence a request whose line is null ends at the empty notice. RequestCard gets
  // refund again after the spread, this time known not to be null.
  return (
    <Page
      title="售后详情"
      {...afterSalesLook}
      isReady={state.ready || Boolean(refund)}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      isRefreshing={state.refresherTriggered}
      onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
    >
      {refund && orderitem ? (
        <>
          <Card>
            <LineRow line={orderitem} note={t('下单时间：') + (dateformat(orderitem.created) ?? '')} />
          </Card>
          <RequestCard {...props} refund={refund} />
          {deliveryTocompany && <ShipmentCard title="寄回商家物流信息" parcel={deliveryTocompany} />}
          {deliveryTouser && <ShipmentCard title="商家补发物流信息" parcel={deliveryTouser} />}
          <NoteCard title="售后说明" text={NOTE} />
        </>
      ) : (
        <EmptyNotice />
      )}
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qororder_refunddetail',
  title: '售后详情',
  workflowStoreOptionsFactory: refundDetailStore,
  Layout: RefundDetailScreen,
});
