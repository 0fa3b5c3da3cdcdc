/*
 * Turns an order's state into the outcome that the shared PaymentResult view shows: a verdict, a
 * receipt and buttons. The order comes from the after-payment store, and taps go back to it
 * through on. Until there is an order, no outcome is worked out.
 */
import { definePage } from '../../runtime/definePage';
import { dateformat } from '../../runtime/filters';
import type { Order } from '../common/orders/orderRecords';
import { PaymentResult, verdicts, type Outcome } from '../common/orders/result/PaymentResult';
import { afterPayStore, type AfterPayProps } from './afterPay.store';

function outcomeOf({ created, data }: Order, { state, on }: AfterPayProps): Outcome {
  const receipt = {
    amount: { value: data.price, format: 'int' as const, prefix: '￥' },
    rows: [
      { caption: '订单编号：', value: data.order_id },
      { caption: '商品名称：', value: data.product_name },
      { caption: '下单时间：', value: dateformat(created) },
    ],
  };
  // The third part of each event string is the store action to run, so these names must change
  // together with those in the store.
  const detail = { caption: '查看订单', onClick: on('View65:onClick:goOrderDetail:') };
  const group = { caption: '拼团详情', onClick: on('View55:onClick:viewLink:') };
  const home = { caption: '去首页', onClick: on('View64:onClick:clickIndex:') };
  switch (data.state) {
    case 'topay':
      return { ...receipt, verdict: verdicts.unpaid, buttons: [detail], tip: '如果已支付请等待页面自动更新' };
    case 'tosend':
      // The group button needs both a groupon order and a related_url, since viewLink opens that
      // very link.
      return {
        ...receipt,
        verdict: verdicts.paid,
        buttons: data.type === 'groupon' && state.related_url ? [detail, group] : [detail],
      };
    // States without a case of their own, such as cancel, show the order's own _state_display and
    // also offer the way home.
    default:
      return { ...receipt, verdict: verdicts.other(data._state_display), buttons: [detail, home] };
  }
}

const AfterPayScreen = (props: AfterPayProps) => (
  <PaymentResult
    watch={props.state}
    outcome={props.state.order && outcomeOf(props.state.order, props)}
    onRefresh={props.on('ScrollView2:onRefresherRefresh:refresh:')}
    onRetry={props.on('Page:onRetry:loadOrder:')}
  />
);

export default definePage({
  slug: 'app_usedcar-qororder_afterpay',
  title: '支付结果',
  template: 602884,
  workflowStoreOptionsFactory: afterPayStore,
  Layout: AfterPayScreen,
});
