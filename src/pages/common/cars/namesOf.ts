import type { VehicleData } from './saleRecords';

/** A car's three names; each is empty where its record is gone. */
export const namesOf = (car: VehicleData | undefined) => ({
  brand: car?.brand_uuid__toone?.data?.brand_name ?? '',
  series: car?.series_uuid__toone?.data?.name ?? '',
  model: car?.models_uuid__toone?.data?.name ?? '',
});
