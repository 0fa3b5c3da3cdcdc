import { dayOf } from '../../clock.ts';
import { payCharge } from '../../payments/index.ts';
import type { People } from '../../sample/people.ts';
import type { Person } from '../../sample/person.ts';
import { openCarOrder } from './steps.ts';
import type { CarOrder } from './tables.ts';

// A buyer's steps through the real methods, for sample data and tests.

/** Answers the booking's id. */
export function bookViewing(visitor: Person, carUuid: string, day = dayOf()): number {
  const { object: member } = visitor.run('qoruser_member_web.get_create_member');
  const formData = {
    car_info_uuid: carUuid,
    name: member.data.siteuser_id__toone.nickname || '到店客户',
    mobile: visitor.mobile,
    reservation_date_start: `${day}T00:00:00.00000`,
  };
  return visitor.run('reservation_record_admin.create', { formData }).object.id;
}

/** Books, and has the company make the order. */
export const orderCar = ({ records, staff }: People, buyer: Person, carUuid: string, deposit: number): CarOrder =>
  openCarOrder(records, bookViewing(buyer, carUuid), { deposit, adviser: staff.memberUuid });

/** The same, with the deposit paid by WeChat. */
export function orderCarAndPay(people: People, buyer: Person, carUuid: string, deposit: number): CarOrder {
  const order = orderCar(people, buyer, carUuid, deposit);
  payCharge(people.records, order.data.order_id!);
  return order;
}
