import { changeChannel, defineChargeKind, payCharge } from '../../payments/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { carOrderTable, type CarOrder } from './tables.ts';

export const isDepositDue = ({ data }: CarOrder) => data.order_status === 'key_0' && data.deposit_type === 'key_0';

export const depositCharge = defineChargeKind('car deposit', carOrderTable, {
  isDue: isDepositDue,
  onPaid: (order, records, charge) =>
    records.update(carOrderTable, order, {
      deposit_type: 'key_1',
      order_status: 'key_1',
      payment_code: charge.data.code,
    }),
});

export function dueChargeIdOf(order: CarOrder): number {
  if (!isDepositDue(order) || !order.data.order_id) throw new Refused('订单无需支付');
  return order.data.order_id;
}

/** Notes how the buyer means to pay. The payment screen opens the app that the charge names. */
export function chooseDepositPayment(records: Records, order: CarOrder, code: CarOrder['data']['payment_code']) {
  const chargeId = dueChargeIdOf(order);
  if (code === 'WXPAY' || code === 'ALIPAY') changeChannel(records, chargeId, code);
  return records.update(carOrderTable, order, { payment_code: code });
}

/** The only deposit that a buyer may declare paid. */
export function settleZeroDeposit(records: Records, order: CarOrder): CarOrder {
  const chargeId = dueChargeIdOf(order);
  if (order.data.deposit > 0) throw new Refused('请先支付定金');
  payCharge(records, chargeId);
  return records.get(carOrderTable, order.id)!;
}
