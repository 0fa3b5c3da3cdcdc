/*
 * Turns a member's sale request into a car that buyers can see. createListing joins the vehicle's
 * data, the store that takes the car, its age and mileage, and loan figures worked out from the
 * agreed price, then fills in model facts from an earlier car of the same model. Both refusals,
 * for a missing vehicle and for no store at all, come before the first write, so neither leaves
 * half a listing behind.
 */
import { clock, days, toMillis } from '../../clock.ts';
import { Refused, type Records } from '../../records/index.ts';
import { monthlyPayment } from '../cars/loanTerms.ts';
import { carDetailTable, carTable, equipmentTable, type Car } from '../cars/tables.ts';
import { brandTable, modelTable, seriesTable } from '../catalogue/tables.ts';
import { storeTable } from '../stores/tables.ts';
import { photoFields } from './saleFields.ts';
import { vehicleTable, type Sale, type Vehicle } from './tables.ts';

/** What the company settles when it has seen the car. */
export interface ListingTerms {
  /** In yuan. */
  price: number;
  vin?: string;
}

/** 30% down, the rest over 36 months. */
function loanFor(price: number) {
  // The loan is the price less the rounded deposit, so the two add up to the price exactly: 100000
  // gives 30000 down and 70000 to be paid over 36 months.
  const first_price = Math.round(price * 0.3);
  const month_price = Math.round(monthlyPayment(price - first_price, 36));
  return { instalment: true, payment_ratio: 'key_2', by_stages: 'key_2', first_price, month_price } as const;
}

/** The car stands in the store of its own city, or else in the company's first. */
function placeOf(records: Records, { data }: Vehicle) {
  const store = records.find(storeTable, { city_regions_uuid: data.regions_uuid }) ?? records.find(storeTable, {});
  if (!store) throw new Refused('没有可以接收车辆的门店');
  // The regions come from the store and not from the vehicle, so that a car taken in by a store
  // elsewhere is listed where it stands.
  const { province_regions_uuid, city_regions_uuid, district_regions_uuid } = store.data;
  return { store_info_uuid: store.uuid, province_regions_uuid, city_regions_uuid, district_regions_uuid };
}

function historyOf({ data: { plate_time, mileage } }: Vehicle) {
  // Reads the leading number of a text, so 12000.6 with a unit behind it gives 12001. Text without
  // a number gives NaN, which fails the check below and is stored as null, as a negative mileage
  // is.
  const kilometres = Math.round(Number.parseFloat(String(mileage)));
  const first_date = plate_time && `${plate_time.slice(0, 10)}T00:00:00.000000`;
  // A tenth of a year is 36.525 days: 1000 days make 27.4 tenths, rounded to 27, so an age of 2.7
  // years. A plate date in the future gives 0, a missing one null.
  return {
    first_date,
    car_age: first_date ? Math.max(0, Math.round((clock.now() - toMillis(first_date)) / days(36.525)) / 10) : null,
    mileage: kilometres >= 0 && Number.isSafeInteger(kilometres) ? kilometres : null,
  };
}

/** The catalogue holds names alone, so what all cars of a model share is taken from one that the company has had. */
function copyModelFacts(records: Records, car: Car): void {
  // The new car is already in the table and must not find itself. Asking for a car_scale passes
  // over cars whose own facts were never filled in.
  const twin = records.find(carTable, {
    models_uuid: car.data.models_uuid,
    car_scale: { isnull: false },
    id: { not: car.id },
  });
  if (!twin) return;
  const { energy_type, car_scale, gearbox, emission, seats, cylinders } = twin.data;
  records.update(carTable, car, { energy_type, car_scale, gearbox, emission, seats, cylinders });
  const details = records.find(carDetailTable, { car_info_uuid: twin.uuid });
  // The new car_info_uuid must follow the spread, or the copy would still belong to the other car.
  if (details) records.create(carDetailTable, { ...details.data, car_info_uuid: car.uuid });
  const equipment = records.find(equipmentTable, { car_info_uuid: twin.uuid });
  if (equipment) records.create(equipmentTable, { ...equipment.data, car_info_uuid: car.uuid });
}

/** The car of a request as buyers see it. Contact, remark and bank account stay with the request. */
export function createListing(records: Records, sale: Sale, { price, vin = '' }: ListingTerms): Car {
  const vehicle = records.find(vehicleTable, { uuid: sale.data.user_vehicle_uuid });
  if (!vehicle) throw new Refused('车辆不存在或已被删除');
  const { brand_uuid, series_uuid, models_uuid, color, license_plate } = vehicle.data;
  const brand = records.get(brandTable, brand_uuid)?.data;
  const series = records.get(seriesTable, series_uuid)?.data;
  const model = records.get(modelTable, models_uuid)?.data;
  // Keeps the order of photoFields and drops the photos that were not supplied.
  const photos = photoFields.map((field) => sale.data[field]).filter(Boolean);

  const car = records.create(carTable, {
    ...placeOf(records, vehicle),
    ...historyOf(vehicle),
    ...loanFor(price),
    name: [brand?.brand_name, series?.name, model?.name].filter(Boolean).join(' '),
    brand_uuid,
    series_uuid,
    models_uuid,
    model_year: model?.year,
    car_type: 'key_1',
    car_color: color,
    license_plate,
    vin,
    transfer_num: 0,
    car_imgs: photos.map((key) => ({ type: 'image', value: key, url: key, data: { file_path: key, key } })),
    is_check: sale.data.quality_service,
    data_source: 'key_1',
    car_status: 'key_1',
    audit_status: 'key_1',
    sale_car_user_uuid: sale.data.member_uuid,
    price,
    registration_fee: 500,
    closing_cost: 800,
  });
  // Needs the id and uuid of the stored car, so it can't run before the create.
  copyModelFacts(records, car);
  // Read again because the copied facts were written after car was returned.
  return records.get(carTable, car.id)!;
}
