import { days, later, wallClock } from '../../clock.ts';
import { changeBalance, changePoints, defineChargeKind, voidCharge } from '../../payments/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { orderCancelled, orderFinished, orderPaid } from './hooks.ts';
import { paymentCaptions, type PaymentCode } from './kinds.ts';
import { isPaid, kindOf, orderConfig, orderIn, takeStep, unpaidChildOf, type Order } from './order.ts';
import { orderTable } from './tables.ts';

export const orderCharge = defineChargeKind('order', orderTable, {
  isDue: ({ data }) => data.state === 'topay',
  onPaid: (order, records, { data }) => markPaid(records, order, data.amount > 0 ? data.code : null),
});

/** `code` is null where there was nothing to pay. */
function markPaid(records: Records, order: Order, code: PaymentCode | null): void {
  const remark = code ? `付款成功（${paymentCaptions[code]}）` : '0元订单，无需付款';
  const paid = takeStep(records, order, remark, { state: 'tosend', payment_code: code, pay_date: wallClock() });
  const parent = records.get(orderTable, order.data.parent_order_uuid);
  if (parent) {
    records.update(orderTable, paid, { state: 'success' });
    return markPaid(records, parent, 'MONEY_WXPAY');
  }
  orderPaid.call(records, paid);
  if (kindOf(order).isInstant) orderFinished.call(records, takeStep(records, paid, '订单已完成', { state: 'success' }));
}

/** The goods have arrived: the buyer says so, or the time for saying otherwise has passed. */
export const confirmReceipt = (records: Records, key: { uuid: string }, remark = '买家确认收货，订单已完成') =>
  records.transaction(() => {
    const order = orderIn(records, key, 'send', '当前订单不能确认收货');
    if (!isPaid(order)) orderPaid.call(records, takeStep(records, order, '货款已收讫', { pay_date: wallClock() }));
    const refund_end_date = later(days(orderConfig(records).refund_days));
    const finished = takeStep(records, order, remark, { state: 'success', refund_end_date });
    orderFinished.call(records, finished);
    return finished;
  });

function close(records: Records, order: Order, remark: string): Order {
  voidCharge(records, order.data.charge_id);
  return takeStep(records, order, remark, { state: 'cancel' });
}

/** Ends an unpaid order and gives back what it has taken. */
export const cancelOrder = (records: Records, key: { uuid: string }, remark = '买家取消订单') =>
  records.transaction(() => {
    const order = orderIn(records, key, 'topay', '当前订单不能取消');
    const { siteuser_id, order_id, parent_order_uuid, compose_paylist, credit } = order.data;
    if (parent_order_uuid) throw new Refused('请在原订单中取消');

    const child = unpaidChildOf(records, order);
    if (child) close(records, child, remark);
    const money = compose_paylist.find(({ id }) => id === 'MONEY')?.price ?? 0;
    changeBalance(records, siteuser_id, { type: 'system', money, remark: `订单 ${order_id} 取消退回` });
    changePoints(records, siteuser_id, { type: 'refund', credit, remark: `订单 ${order_id} 取消退回` });
    const cancelled = close(records, order, remark);
    orderCancelled.call(records, cancelled);
    return cancelled;
  });
