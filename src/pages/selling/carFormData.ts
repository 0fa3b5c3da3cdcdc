import type { RegionValue } from '../../widgets/region/regionValue';
import type { VehicleData } from '../common/cars/saleRecords';
import { resourceUriOf } from '../common/records';

type Picked = `${'brand' | 'series' | 'models'}_${'id' | 'name'}`;
type Placed = `${'province' | 'regions' | 'district' | 'city'}_${'code' | 'name'}`;

/** A car in its form: the pickers write ids, codes and names, which the save turns into the relations. */
export type CarFormData = VehicleData & Partial<Record<Picked | Placed, string>>;

export const defaultFormData = (): CarFormData => ({
  member_uuid: null,
  brand_uuid: null,
  series_uuid: null,
  models_uuid: null,
  plate_time: '',
  license_plate: '',
  mileage: '',
  color: '',
  province_uuid: null,
  regions_uuid: null,
  district_uuid: null,
  images: [],
  mark: true,
  _resource_uri: resourceUriOf('user_vehicle'),
});

type Texts = readonly (string | undefined)[];

export const regionFields = (codes: Texts, names: Texts): CarFormData => ({
  province_code: codes[0],
  province_name: names[0],
  regions_code: codes[1],
  regions_name: names[1],
  district_code: codes[2],
  district_name: names[2],
});

/** A stored car as if all of it had just been picked. What a missing relation leaves open is asked for at the save. */
export function toFormData(car: VehicleData): CarFormData {
  const regions = [car.province_uuid__toone, car.regions_uuid__toone, car.district_uuid__toone];
  return {
    ...car,
    plate_time: car.plate_time?.slice(0, 10) ?? '',
    brand_id: car.brand_uuid__toone?.data?.brand_id,
    brand_name: car.brand_uuid__toone?.data?.brand_name,
    series_id: car.series_uuid__toone?.data?.series_id,
    series_name: car.series_uuid__toone?.data?.name,
    models_id: car.models_uuid__toone?.data?.models_id,
    models_name: car.models_uuid__toone?.data?.name,
    ...regionFields(
      regions.map((region) => region?.data?.regions_id),
      regions.map((region) => region?.data?.name),
    ),
  };
}

/** The region picker's value for a stored car; null unless it has all three levels. */
export function regionOf(form: CarFormData): RegionValue | null {
  if (!form.province_code || !form.regions_code || !form.district_code) return null;
  // A city that is a province itself is named once.
  const address = [...new Set([form.province_name, form.regions_name, form.district_name])].join('');
  const unknown = { value: null, code: null, postcode: null, name: null, address_info: null };
  return { type: 'qregion', adcode: form.district_code, address, summary: address, ...unknown };
}
