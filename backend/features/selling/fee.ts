import { changeChannel, defineChargeKind, payCharge } from '../../payments/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { saleTable, type Sale } from './tables.ts';

/** An unreviewed request has a fee of 0 too, and nothing to pay. */
export const isFeeDue = ({ data }: Sale) => data.sale_car_status === 'key_2' && !data.pay_service_fee;

export const feeInFen = (yuan: number) => Math.round(yuan * 100);

export const feeCharge = defineChargeKind('sale fee', saleTable, {
  isDue: isFeeDue,
  onPaid: (sale, records, charge) =>
    records.update(saleTable, sale, { pay_service_fee: true, payment_code: charge.data.code }),
});

function chargeIdOf(sale: Sale): number {
  if (!isFeeDue(sale) || !sale.data.order_id) throw new Refused('订单无需支付');
  return sale.data.order_id;
}

/** Notes how the seller means to pay. The payment screen opens the app that the charge names. */
export function choosePayment(records: Records, sale: Sale, code: Sale['data']['payment_code']): Sale {
  const chargeId = chargeIdOf(sale);
  if (code === 'WXPAY' || code === 'ALIPAY') changeChannel(records, chargeId, code);
  return records.update(saleTable, sale, { payment_code: code });
}

/** The only fee that a seller may declare paid. */
export function settleZeroFee(records: Records, sale: Sale): Sale {
  const chargeId = chargeIdOf(sale);
  if (feeInFen(sale.data.service_fee) > 0) throw new Refused('请先支付服务费');
  payCharge(records, chargeId);
  return records.get(saleTable, sale.id)!;
}

export function applyForRefund(records: Records, sale: Sale): Sale {
  const { pay_service_fee, push_car, apply_refund } = sale.data;
  if (!pay_service_fee || push_car !== 'key_0' || apply_refund) throw new Refused('当前状态不能申请退款');
  return records.update(saleTable, sale, { apply_refund: true });
}
