import type { DarurVykProxy } from '../../../runtime/proxy';
import { findRecord } from '../records/findRecord';
import { type CarData, NO_DATE } from '../records/records';
import type { CarParameter } from './carParameters';

/** What the maker tells about a car's model; every value is a text or a number to be shown as it stands. */
export interface CarTechnicalData extends Partial<Record<CarParameter, string | number>> {
  engine_model?: string;
  gearbox?: string;
  effluent_standard?: string;
  driven_type?: string;
  parking_brake_type?: string;
  scale?: string;
  body_type?: string;
  car_info_uuid__toone?: { data?: CarData } | null;
}

export const loadCarDetail = (vyk: DarurVykProxy, carUuid: string) =>
  findRecord<CarTechnicalData>(vyk, 'car_detail_info_admin.list', { data__car_info_uuid: carUuid }, 10);

/** Empty while nobody has entered one. */
export const dateOfFirstRegistration = ({ first_date }: CarData): string =>
  !first_date || first_date === NO_DATE ? '' : first_date;
