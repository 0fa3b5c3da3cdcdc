/*
 * Handles a member's update of their own sale request. One method serves two purposes: a form with
 * a single known fee field moves the fee along, and anything else is an ordinary edit.
 */
import { arg, forMembers, type Methods } from '../../methods/index.ts';
import { Refused, type Records } from '../../records/index.ts';
import { fee } from './fee.ts';
import { saleTable, type Sale } from './tables.ts';

/**
 * Needs a paid fee, a car not yet listed and no earlier request.
 */
function applyForRefund(records: Records, sale: Sale): Sale {
  const { pay_service_fee, push_car, apply_refund } = sale.data;
  if (!pay_service_fee || push_car !== 'key_0' || apply_refund) throw new Refused('当前状态不能申请退款');
  return records.update(saleTable, sale, { apply_refund: true });
}

/** A form of one of these fields alone is a step of the fee. The edit page sends them too, among all others. */
function takeFeeStep(records: Records, sale: Sale, form: Record<string, unknown>): Sale | undefined {
  if (Object.keys(form).length !== 1) return undefined;
  if (form.payment_code) return fee.choosePayment(records, sale, form.payment_code);
  if (form.pay_service_fee === true) return fee.settleZero(records, sale);
  return form.apply_refund === true ? applyForRefund(records, sale) : undefined;
}

/**
 * Goes along with every ordinary edit, so a changed request has to be reviewed again.
 */
const unreviewed = { sale_car_status: 'key_0', audit_user: null, audit_reason: '' } as const;

export const methods = {
  'sale_car_admin.update': forMembers({ id: arg.id, formData: arg.form }, ({ id, formData }, { records, generic }) => {
    // A fee step skips that reset and keeps the review's result.
    const object =
      takeFeeStep(records, generic.own(saleTable, id), formData) ?? generic.update(saleTable, id, formData, unreviewed);
    return { status: 'success', object };
  }),
} satisfies Methods;
