import type { Records } from '../../records/index.ts';
import { carTable } from '../cars/tables.ts';
import { saleTable } from './tables.ts';

/** Whether buyers can find a member's car, or could again: it is listed, and not sold yet. */
export function isListed(records: Records, vehicleUuid: string | null): boolean {
  const sales = records.all(saleTable, { user_vehicle_uuid: vehicleUuid, push_car: 'key_1' });
  const cars = sales.map(({ data }) => data.car_info_uuid);
  return records.count(carTable, { uuid: { in: cars }, car_status: { not: 'key_2' } }) > 0;
}
