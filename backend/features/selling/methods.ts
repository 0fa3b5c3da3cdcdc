import { arg, forMembers, type Methods } from '../../methods/index.ts';
import type { Records } from '../../records/index.ts';
import { applyForRefund, choosePayment, settleZeroFee } from './fee.ts';
import { saleTable, type Sale } from './tables.ts';

/** A form of one of these fields alone is a step of the fee. The edit page sends them too, among all others. */
function takeFeeStep(records: Records, sale: Sale, form: Record<string, unknown>): Sale | undefined {
  if (Object.keys(form).length !== 1) return undefined;
  // The table refuses a code that is none of its choices.
  if (form.payment_code) return choosePayment(records, sale, form.payment_code as Sale['data']['payment_code']);
  if (form.pay_service_fee === true) return settleZeroFee(records, sale);
  return form.apply_refund === true ? applyForRefund(records, sale) : undefined;
}

const unreviewed = { sale_car_status: 'key_0', audit_user: null, audit_reason: '' } as const;

export const methods: Methods = {
  'sale_car_admin.update': forMembers({ id: arg.id, formData: arg.form }, ({ id, formData }, { records, generic }) => {
    const object =
      takeFeeStep(records, generic.own(saleTable, id), formData) ?? generic.update(saleTable, id, formData, unreviewed);
    return { status: 'success', object };
  }),
};
