/*
 * Guards bookings of viewings and decides which car orders a seller may read. A new booking needs
 * a car on sale and a sensible day, and gets its status, end and stores filled in; a later write
 * can do no more than cancel it.
 */
import { dayOf, days, later } from '../../clock.ts';
import { defineRules, memberTable, notAllowed, Refused } from '../../records/index.ts';
import { carTable } from '../cars/tables.ts';
import { saleTable } from '../selling/tables.ts';
import { carOrderTable, reservationTable } from './tables.ts';

const bookedFields = ['car_info_uuid', 'name', 'mobile', 'reservation_date_start'] as const;

export const reservationRules = defineRules(reservationTable, {
  beforeWrite({ data, before }, { records }) {
    if (before) {
      // All that a member does to a booking is to cancel it.
      if (data.status !== 'key_1' || bookedFields.some((field) => data[field] !== before.data[field]))
        throw notAllowed();
      return {};
    }
    const car = records.get(carTable, data.car_info_uuid)!.data;
    if (car.car_status !== 'key_1') throw new Refused('该车辆当前不在售，暂不能预约');
    const day = data.reservation_date_start.slice(0, 10);
    // The days compare as text, year first: '2020-01-01' sorts before today and is refused, as is
    // a day over 366 days ahead.
    if (day < dayOf() || day > later(days(366)).slice(0, 10)) throw new Refused('请填写正确的预约到店时间！');
    return {
      status: 'key_0' as const,
      reservation_date_end: data.reservation_date_start,
      store_info_uuid: car.store_info_uuid,
      store4s_info_uuid: car.store4s_info_uuid,
    };
  },
});

export const carOrderRules = defineRules(carOrderTable, {
  /** A seller sees the delivery of their own car. */
  sharedWith({ records, caller }) {
    const seller = records.find(memberTable, { siteuser_id: caller.siteuser?.id });
    // A sale without a car gives an empty array, which flatMap drops.
    const cars = records.all(saleTable, { member_uuid: seller?.uuid }).flatMap(({ data }) => data.car_info_uuid ?? []);
    return cars.length > 0 ? { car_info_uuid: { in: cars }, order_status: 'key_3' } : null;
  },
});
