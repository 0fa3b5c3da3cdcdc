import { payCharge } from '../../payments/index.ts';
import type { People } from '../../sample/people.ts';
import type { Person } from '../../sample/person.ts';
import { carTable, type Car } from '../cars/tables.ts';
import { regionTable } from '../regions/tables.ts';
import { photoFields } from './saleFields.ts';
import { approveSale, listSale } from './steps.ts';
import { saleTable, vehicleTable, type Sale } from './tables.ts';

// A seller's steps through the real methods, for sample data and tests. Each answers the request as it is stored then.

/** Used cars of the company's home city, whose model, age, paint and pictures the sample sellers' cars take. */
function patternOf({ records }: People, number: number): Car {
  const city = records.find(regionTable, { regions_id: '540100' })!;
  const cars = records.all(
    carTable,
    { city_regions_uuid: city.uuid, car_type: 'key_1', data_source: 'key_0', car_status: 'key_1' },
    { order: ['id'] },
  );
  return cars[number % cars.length];
}

/** Registers a car for `seller`; `number` tells which of some twenty. */
export function addSampleCar(people: People, seller: Person, number: number) {
  const { data } = patternOf(people, number);
  const { object } = seller.run('user_vehicle_admin.create', {
    formData: {
      brand_uuid: data.brand_uuid,
      series_uuid: data.series_uuid,
      models_uuid: data.models_uuid,
      plate_time: data.first_date!.slice(0, 10),
      license_plate: `藏A·${'KMRT'[number % 4]}${2816 + number * 317}`,
      mileage: data.mileage! + 3200,
      color: data.car_color,
      province_uuid: data.province_regions_uuid,
      regions_uuid: data.city_regions_uuid,
      district_uuid: data.district_regions_uuid,
    },
  });
  return people.records.get(vehicleTable, object.id)!;
}

/** Front, rear, the two sides, console and seat, among a stock car's pictures. */
const photoViews = [0, 2, 1, 5, 3, 4];

/** Registers a car and offers it: the request awaits its review. */
export function submitSampleSale(people: People, seller: Person, number: number): Sale {
  const pictures = patternOf(people, number).data.car_imgs;
  const { object: member } = seller.run('qoruser_member_web.get_create_member');
  const { object } = seller.run('sale_car_admin.create', {
    formData: {
      user_vehicle_uuid: addSampleCar(people, seller, number).uuid,
      ...Object.fromEntries(photoFields.map((field, index) => [field, pictures[photoViews[index]].value])),
      name: member.data.name,
      mobile: seller.mobile,
      remark: '一手车，按时保养，无事故，两把钥匙齐全。',
      account_bank: '雪域银行城关支行',
      account_name: member.data.name || '车主本人',
      account_number: `9900 1200 3456 ${seller.mobile.slice(-4)}`,
    },
  });
  return people.records.get(saleTable, object.id)!;
}

/** The same, approved with `fee` yuan, and paid by WeChat. */
export function paidSampleSale(people: People, seller: Person, number: number, fee = 599): Sale {
  const { records } = people;
  const { id, data } = approveSale(records, submitSampleSale(people, seller, number).id, fee);
  payCharge(records, data.order_id!);
  return records.get(saleTable, id)!;
}

/** The same, with its car on sale. */
export function listedSampleSale(people: People, seller: Person, number: number): Sale {
  const { price, vin } = patternOf(people, number).data;
  const terms = { price: Math.round(price! * 0.0097) * 100, vin: [...vin!].reverse().join('') };
  return listSale(people.records, paidSampleSale(people, seller, number).id, terms);
}
