/*
 * Decides whether and how an order may be paid, and carries out the ways that don't bring the full
 * price at once. `payableOrder` presents an order to the payment methods, whose checks run before
 * its callbacks. `combinePayment` splits the price between the balance and a child order.
 */
import { announceTransfer, changeBalance, voidCharge } from '../../payments/index.ts';
import { Refused, siteuserTable, type Records } from '../../records/index.ts';
import { openOrder } from './createOrder.ts';
import { paymentCaptions, type PaymentCode } from './kinds.ts';
import { isTransferInCheck, kindOf, takeStep, unpaidChildOf, type Order } from './order.ts';
import type { Payable } from './payables.ts';
import { paymentMethodTable } from './tables.ts';
import { UNSET_TIME } from './unsetTime.ts';

export function checkOffered(records: Records, code: PaymentCode): void {
  if (!records.find(paymentMethodTable, { code })) throw new Refused('暂不支持该支付方式');
}

/** Refuses unless the order waits for its money and may get it this way. */
export function checkPayable(order: Order, code: PaymentCode): void {
  const { state, payment_code } = order.data;
  if (state !== 'topay') throw new Refused(state === 'cancel' ? '订单已取消，无法支付' : '订单无需支付');
  // Part of the price has already been taken from the balance, so another way would charge for it
  // again.
  if (payment_code === 'MONEY_WXPAY' && code !== 'MONEY_WXPAY') throw new Refused('已选择组合支付，无法更改支付方式');
  // A kind without `paidBy` yields undefined, not false, and so accepts every way.
  if (kindOf(order).paidBy?.includes(code) === false) throw new Refused('该订单不支持此支付方式');
}

export const payableOrder = (records: Records, order: Order): Payable => ({
  chargeId: order.data.charge_id,
  detailPage: order.data.vykhref_orderdetail,
  remark: `支付订单 ${order.data.order_id}`,
  check: (code) => checkPayable(order, code),

  onCashOnDelivery() {
    // Without this the online charge would stay open beside the cash.
    voidCharge(records, order.data.charge_id);
    takeStep(records, order, '已选择货到付款，等待发货', { state: 'tosend', payment_code: 'CODPAY' });
  },

  onTransfer(bank_data) {
    const news = isTransferInCheck(order) ? '已修改转账凭证，等待审核' : '已提交转账凭证，等待审核';
    announceTransfer(records, order.data.charge_id);
    // The money is on its way, so the order has no deadline until the company has looked for it.
    takeStep(records, order, news, { payment_code: 'BANK', bank_data, pay_end_date: UNSET_TIME });
  },
});

/** Takes the whole balance, and answers the child order by which WeChat Pay brings the rest. Asked again, the same one. */
export function combinePayment(records: Records, order: Order): Order {
  checkOffered(records, 'MONEY_WXPAY');
  checkPayable(order, 'MONEY_WXPAY');
  if (isTransferInCheck(order)) throw new Refused('您的转账正在审核中，请勿重复支付');
  const begun = unpaidChildOf(records, order);
  // Has to come before the balance is read: the first call has emptied it, so a repeated one would
  // be refused.
  if (begun) return begun;

  const { siteuser_id, order_id, price, charge_id, product_name, product_image, pay_end_date } = order.data;
  const money = records.get(siteuserTable, siteuser_id)?.data.pshop_money ?? 0;
  if (money <= 0) throw new Refused('余额不足');
  if (money >= price) throw new Refused('余额充足，请直接使用余额支付');
  // For a price of 3000 and a balance of 1000 this is 2000. The two checks above keep it above 0
  // and below the price.
  const rest = price - money;

  changeBalance(records, siteuser_id, { type: 'system_deduct', money, remark: `支付订单 ${order_id}` });
  voidCharge(records, charge_id);
  // The state stays `topay`. The `MONEY` entry is what `undo` later reads to know how much to give
  // back.
  takeStep(records, order, '余额已抵扣，等待微信支付剩余金额', {
    payment_code: 'MONEY_WXPAY',
    compose_paylist: [
      { id: 'MONEY', name: paymentCaptions.MONEY, price: money },
      { id: 'WXPAY', name: paymentCaptions.WXPAY, price: rest },
    ],
  });
  // The child has a charge of its own and shares the parent's deadline. Through
  // `parent_order_uuid` its payment reaches the parent.
  return openOrder(records, {
    siteuser_id,
    type: 'qorsplit',
    parent_order_uuid: order.uuid,
    product_name,
    product_image,
    product_price: rest,
    price: rest,
    pay_end_date,
    is_limit_payment_code: true,
    limit_payment_code: 'WXPAY',
  });
}
