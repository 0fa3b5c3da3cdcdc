import { arg, forMembers, type Methods } from '../../methods/index.ts';
import { notAllowed, Refused, type Records } from '../../records/index.ts';
import { carTable } from '../cars/tables.ts';
import { deposit, isDepositDue } from './deposit.ts';
import { cancelCarOrder } from './steps.ts';
import { carOrderTable, type CarOrder } from './tables.ts';

/** A buyer's form holds one field, which names the step. */
function takeStep(records: Records, order: CarOrder, form: Record<string, unknown>): CarOrder {
  if (Object.keys(form).length !== 1) throw notAllowed();
  if (form.payment_code) return deposit.choosePayment(records, order, form.payment_code);
  if (form.deposit_type === 'key_1') return deposit.settleZero(records, order);
  if (form.order_status === 'key_2' && isDepositDue(order.data)) return cancelCarOrder(records, order.id);
  throw notAllowed();
}

const updateArgs = { id: arg.id, formData: arg.form };

export const methods = {
  'car_order_admin.update': forMembers(updateArgs, ({ id, formData }, { records, generic }) => ({
    status: 'success',
    object: takeStep(records, generic.own(carOrderTable, id), formData),
  })),

  /** After cancelling, the buyer's page asks to free the car. That is done already, and another may hold it by now. */
  'car_info_admin.update': forMembers(updateArgs, ({ id, formData }, { records, generic, caller }) => {
    const car = id ? records.get(carTable, id) : null;
    const followsCancelling =
      Object.keys(formData).length === 1 &&
      formData.car_status === 'key_1' &&
      records.count(carOrderTable, {
        car_info_uuid: car?.uuid,
        siteuser_id: caller.siteuser.id,
        order_status: 'key_2',
      }) > 0;
    if (followsCancelling && !caller.isStaff) return { status: 'success', object: car };
    // Staff may put any car on sale, but not take it from its next buyer by cancelling an order of their own.
    if (followsCancelling && records.count(carOrderTable, { car_info_uuid: car?.uuid, order_status: { not: 'key_2' } }))
      throw new Refused('该车辆已有其他订单');
    return { status: 'success', object: generic.update(carTable, id, formData) };
  }),
} satisfies Methods;
