import type { DarurVykProxy } from '../../../runtime/proxy';
import { listKwargs, NO_DATE, type CarData, type DataRecord, type ListReply } from '../records/records';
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

/** The first record that a list method finds; null when there is none. */
export async function loadFirst<Data>(
  vyk: DarurVykProxy,
  method: string,
  filters: object,
  limit = 10,
): Promise<DataRecord<Data> | null> {
  const reply: ListReply<Data> = await vyk.app.run(method, listKwargs({ limit, filters }));
  return reply.objects?.[0] ?? null;
}

export const loadCarDetail = (vyk: DarurVykProxy, carUuid: string) =>
  loadFirst<CarTechnicalData>(vyk, 'car_detail_info_admin.list', { data__car_info_uuid: carUuid });

/** Empty while nobody has entered one. */
export const dateOfFirstRegistration = ({ first_date }: CarData): string =>
  !first_date || first_date === NO_DATE ? '' : first_date;
