/*
 * Carries out the shop's answers to after-sales requests: agreeing, rejecting and taking returned
 * goods in. Each runs in a transaction, first fetches the request in a state that allows the step,
 * and ends in `answer`, which saves the new state and tells the buyer. Requests that pay go
 * through `settle`, at once when no goods are to come back and otherwise after the return parcel.
 */
import { changePoints, payBack } from '../../payments/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { orderCancelled } from '../orders/hooks.ts';
import { releaseGoods } from '../orders/holdings.ts';
import { linesOf, takeStep, type Order, type OrderLine } from '../orders/order.ts';
import { sendParcel, type Waybill } from '../orders/parcels.ts';
import { lineTable, orderTable } from '../orders/tables.ts';
import { lineRefunded, refundPaid } from './hooks.ts';
import { keptLinesOf, kindOf, returnParcelOf, type Refund } from './refund.ts';
import { refundTable } from './tables.ts';

type Key = { uuid: string };

/**
 * Looks the request up again by uuid, so the state of a row that the caller still holds does not
 * count. This is what stops a repeated call from paying twice: after the first, the stored state
 * no longer matches.
 */
function refundIn(records: Records, { uuid }: Key, ...states: Refund['data']['state'][]): Refund {
  const refund = records.find(refundTable, { uuid, state: { in: states } });
  if (!refund) throw new Refused('当前售后申请不能这样处理');
  return refund;
}

const orderOf = (records: Records, refund: Refund) => records.related(refund, 'order_uuid', orderTable)!;

/**
 * `changes` has to include `response_description`, as the message to the buyer is built from it
 * and not from the stored row.
 */
function answer(records: Records, refund: Refund, news: string, changes: Partial<Refund['data']>): Refund {
  const { siteuser_id, orderitem_uuid } = refund.data;
  const answered = records.update(refundTable, refund, changes);
  takeStep(records, orderOf(records, refund), news);
  sendMessage(records, siteuser_id, {
    message_type: 'order',
    name: news,
    description: `${news}：${changes.response_description}`,
    vykhref: `app_usedcar-qororder_refunddetail?orderitem_uuid=${orderitem_uuid}`,
  });
  return answered;
}

type Paid = Pick<OrderLine['data'], 'paid_price' | 'paid_credit'>;

/** What was paid for the freight and has not gone back yet: each line may ask for it, but the order has paid it once. */
function freightLeft(records: Records, order: Order): Paid[] {
  const { shipment_price, price, credit } = order.data;
  if (records.count(refundTable, { order_uuid: order.uuid, type: 'express', state: 'done' }) > 0) return [];
  // The lines hold the points spent on goods; what the order spent beyond them went towards the
  // freight.
  const ofLines = sum(linesOf(records, order).map(({ data }) => data.paid_credit));
  // Points can push the order's price below its freight. With a freight of 800, goods of 3510 and
  // 4000 points, the price is 310, so 310 fen and 490 points go back.
  return [{ paid_price: Math.min(shipment_price, price), paid_credit: credit - ofLines }];
}

/** Whether this is the last of an order's goods, and none has left. */
const emptiesOrder = (records: Records, order: Order, { uuid }: OrderLine): boolean =>
  order.data.state === 'tosend' && keptLinesOf(records, order).every((line) => line.uuid === uuid);

function settle(records: Records, refund: Refund, response_description: string): Refund {
  const { pays } = kindOf(refund);
  const order = orderOf(records, refund);
  const line = records.related(refund, 'orderitem_uuid', lineTable)!;
  // Decided before anything is written. Of two unsent lines paid with 2700 and 900, the first
  // refund returns 2700, and the second, being the last, returns 900 plus the freight.
  const isLast = pays === 'line' && emptiesOrder(records, order, line);
  const paid: Paid[] = [
    ...(pays === 'line' ? [line.data] : []),
    ...(pays === 'freight' || isLast ? freightLeft(records, order) : []),
  ];
  // These sums are taken before `answer` marks the request as done; otherwise a freight request
  // would count itself as already paid back and return nothing.
  const money = sum(paid.map(({ paid_price }) => paid_price));
  const credit = sum(paid.map(({ paid_credit }) => paid_credit));
  const { siteuser_id, order_id } = order.data;
  const remark = `订单 ${order_id} 售后退款`;
  payBack(records, siteuser_id, { money, remark });
  changePoints(records, siteuser_id, { type: 'refund', credit, remark });
  // `refund_price` records only the money; returned points are not part of it.
  const done = answer(records, refund, '售后已完成', { state: 'done', response_description, refund_price: money });
  refundPaid.call(records, done);
  if (pays === 'line') {
    lineRefunded.call(records, line);
    // Goods that have left are not put back into stock here, only those still waiting to be sent.
    if (order.data.state === 'tosend') releaseGoods(records, order, line);
  }
  // With nothing left to send it gives back what else it has taken, like one that is cancelled.
  if (isLast) orderCancelled.call(records, takeStep(records, order, '货款已全部退回，订单已取消', { state: 'cancel' }));
  return done;
}

/** Where no goods come back, agreeing pays at once. */
export const agreeToRefund = (records: Records, key: Key, response_description: string) =>
  records.transaction(() => {
    const refund = refundIn(records, key, 'open');
    if (!kindOf(refund).returnsGoods) return settle(records, refund, response_description);
    return answer(records, refund, '商家已同意售后申请', { state: 'doing', response_description });
  });

export const rejectRefund = (records: Records, key: Key, response_description: string) =>
  records.transaction(() => {
    // The shop can still reject after agreeing, as long as the request is not finished.
    const refund = refundIn(records, key, 'open', 'doing');
    // Keeps the order's state at the time of the rejection, since the buyer may ask again once the
    // order has moved on.
    const refused_in = orderOf(records, refund).data.state;
    return answer(records, refund, '商家已拒绝售后申请', { state: 'closed', refused_in, response_description });
  });

/** The goods are back: the buyer gets their money or, by `resend`, the goods of an exchange. */
export const receiveReturn = (records: Records, key: Key, response_description: string, resend?: Waybill) =>
  records.transaction(() => {
    const refund = refundIn(records, key, 'doing');
    // Agreement alone is not enough: without a return parcel on record, neither money nor a
    // replacement goes out.
    if (!returnParcelOf(records, refund)) throw new Refused('买家尚未寄回商品');
    // Kinds that pay end here, and `resend` is ignored for them. What is left is the exchange,
    // which moves goods but no money.
    if (kindOf(refund).pays !== 'nothing') return settle(records, refund, response_description);
    if (!resend) throw new Refused('换货需要填写补发的物流信息');
    sendParcel(records, resend, { type: 'touser', item_uuid: refund.data.order_uuid, refund_uuid: refund.uuid });
    return answer(records, refund, '商家已补发商品', { state: 'done', response_description });
  });
