import { days, later, wallClock } from '../../clock.ts';
import { changePoints, defineChargeKind, payBack, voidCharge } from '../../payments/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { orderCancelled, orderFinished, orderPaid } from './hooks.ts';
import { paymentCaptions, type PaymentCode } from './kinds.ts';
import {
  isPaid,
  isTransferInCheck,
  kindOf,
  orderConfig,
  orderIn,
  takeStep,
  unpaidChildOf,
  type Order,
} from './order.ts';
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

/** The goods have arrived: the buyer says so, or the time for saying otherwise has passed. Neither pays for them. */
export const confirmReceipt = (records: Records, key: { uuid: string }, remark = '买家确认收货，订单已完成') =>
  records.transaction(() => {
    const order = orderIn(records, key, 'send', '当前订单不能确认收货');
    const refund_end_date = later(days(orderConfig(records).refund_days));
    const finished = takeStep(records, order, remark, { state: 'success', refund_end_date });
    if (isPaid(finished)) orderFinished.call(records, finished);
    return finished;
  });

/** The carrier has handed over the cash for a parcel, before or after its buyer has confirmed the receipt. */
export const receiveCash = (records: Records, key: { uuid: string }) =>
  records.transaction(() => {
    const paid = takeStep(records, cashOrder(records, key, 'send', 'success'), '货款已收讫', { pay_date: wallClock() });
    orderPaid.call(records, paid);
    if (paid.data.state === 'success') orderFinished.call(records, paid);
  });

/** Shipped for cash that has not come yet. */
function cashOrder(records: Records, { uuid }: { uuid: string }, ...states: Order['data']['state'][]): Order {
  const order = records.find(orderTable, { uuid, payment_code: 'CODPAY', state: { in: states } });
  if (!order || isPaid(order)) throw new Refused('该订单没有待收的货款');
  return order;
}

function close(records: Records, order: Order, remark: string): Order {
  voidCharge(records, order.data.charge_id);
  return takeStep(records, order, remark, { state: 'cancel' });
}

/** Ends an unpaid order and gives back what it has taken. */
function undo(records: Records, order: Order, remark: string): Order {
  const { siteuser_id, order_id, compose_paylist, credit } = order.data;
  const child = unpaidChildOf(records, order);
  if (child) close(records, child, remark);
  const money = compose_paylist.find(({ id }) => id === 'MONEY')?.price ?? 0;
  payBack(records, siteuser_id, { money, remark: `订单 ${order_id} 取消退回` });
  changePoints(records, siteuser_id, { type: 'refund', credit, remark: `订单 ${order_id} 取消退回` });
  const cancelled = close(records, order, remark);
  orderCancelled.call(records, cancelled);
  return cancelled;
}

export const cancelOrder = (records: Records, key: { uuid: string }, remark = '买家取消订单') =>
  records.transaction(() => {
    const order = orderIn(records, key, 'topay', '当前订单不能取消');
    if (order.data.parent_order_uuid) throw new Refused('请在原订单中取消');
    if (isTransferInCheck(order)) throw new Refused('您的转账正在审核中，暂不能取消');
    return undo(records, order, remark);
  });

/** Nobody took the parcel or paid for it, and it is back; maybe only after the receipt was confirmed by itself. */
export const takeParcelBack = (records: Records, key: { uuid: string }) =>
  records.transaction(() => undo(records, cashOrder(records, key, 'send', 'success'), '买家拒收，包裹已退回'));
