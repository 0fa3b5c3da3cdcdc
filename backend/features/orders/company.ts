import { days, later, minutes } from '../../clock.ts';
import { payCharge, withdrawTransfer } from '../../payments/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { hasOpenRequest } from '../afterSales/refund.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { createOrder, type NewOrder } from './createOrder.ts';
import { isTransferInCheck, orderConfig, orderIn, takeStep, unpaidChildOf } from './order.ts';
import { sendParcel, type Waybill } from './parcels.ts';
import { orderTable } from './tables.ts';

/** A visit to the workshop is booked at the counter, and then paid in the app. */
export const bookService = (records: Records, booking: Omit<NewOrder, 'type' | 'addressbook_data'>) =>
  createOrder(records, { ...booking, type: 'service' });

/** The buyer has asked for more time to pay. */
export const extendDeadline = (records: Records, key: { uuid: string }, span: number) =>
  records.transaction(() => {
    const order = orderIn(records, key, 'topay', '订单无需支付');
    const pay_end_date = later(span, order.data.pay_end_date);
    const child = unpaidChildOf(records, order);
    if (child) records.update(orderTable, child, { pay_end_date });
    return takeStep(records, order, '商家已延长付款期限', { pay_end_date });
  });

/** The company has found the buyer's transfer on its account. */
export function acceptTransfer(records: Records, key: { uuid: string }): void {
  const order = orderIn(records, key, 'topay', '订单无需支付');
  if (!isTransferInCheck(order)) throw new Refused('该订单没有待审核的转账');
  payCharge(records, order.data.charge_id, 'BANK');
}

/** It has not come: the buyer may pay in any way again, and has as long for it as at first. */
export const refuseTransfer = (records: Records, key: { uuid: string }) =>
  records.transaction(() => {
    const order = orderIn(records, key, 'topay', '订单无需支付');
    withdrawTransfer(records, order.data.charge_id);
    sendMessage(records, order.data.siteuser_id, {
      message_type: 'order',
      name: '未查到您的转账',
      description: `未查到“${order.data.product_name}”的转账，请核对后重新支付。`,
      vykhref: `app_usedcar-qororder_payment?order_uuid=${order.uuid}`,
    });
    const pay_end_date = later(minutes(orderConfig(records).pay_minutes));
    return takeStep(records, order, '未查到转账，请重新支付', { payment_code: null, bank_data: null, pay_end_date });
  });

/** Answers the parcel. A service is rendered without one. */
export const shipOrder = (records: Records, key: { uuid: string }, waybill?: Waybill) =>
  records.transaction(() => {
    const order = orderIn(records, key, 'tosend', '当前订单不能发货');
    if (hasOpenRequest(records, { order_uuid: order.uuid })) throw new Refused('买家已申请退款，请先处理售后申请');
    const success_end_date = later(days(orderConfig(records).success_days));
    takeStep(records, order, waybill ? '商家已发货' : '商家已提供服务', { state: 'send', success_end_date });
    if (!waybill) return null;
    sendMessage(records, order.data.siteuser_id, {
      message_type: 'order',
      name: '订单已发货',
      description: `您购买的“${order.data.product_name}”已发货，请留意物流信息。`,
      vykhref: `app_usedcar-qororder_orderdetail?uuid=${order.uuid}`,
    });
    return sendParcel(records, waybill, { item_uuid: order.uuid });
  });
