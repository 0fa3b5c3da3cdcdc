import type { Records } from '../../records/index.ts';
import { carTable, type Car } from '../cars/tables.ts';
import { saleTable, type Vehicle } from './tables.ts';

/** Whether buyers can find a member's car, or could again: it is listed, and not sold yet. */
export function isListed(records: Records, vehicleUuid: string | null): boolean {
  const sales = records.all(saleTable, { user_vehicle_uuid: vehicleUuid, push_car: 'key_1' });
  const cars = sales.map(({ data }) => data.car_info_uuid);
  return records.count(carTable, { uuid: { in: cars }, car_status: { not: 'key_2' } }) > 0;
}

/** A car can be registered twice, also by two people; its plate is the same. One without a plate has no twin. */
export const hasTwinOnSale = (records: Records, car: Vehicle | Car | null): boolean =>
  records
    .all(carTable, { license_plate: car?.data.license_plate, car_status: { in: ['key_1', 'key_5'] } })
    .some(({ uuid }) => uuid !== car?.uuid);
