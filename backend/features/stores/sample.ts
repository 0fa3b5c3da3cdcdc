/*
 * Describes the cities of trade and seeds one store and one dealer in each. The position of a city
 * in `cities` ties everything together: it picks the manager, pictures, rating, brand and opening
 * day. `listPlaces` later uses the same position to match stored rows back to city codes. Regions
 * and brands must be seeded before `seedStores`, and the stores before `listPlaces`.
 */
import { mediaItem } from '../../sample/pictures.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { type Table } from '../../records/index.ts';
import { brandTable } from '../catalogue/tables.ts';
import { regionTable } from '../regions/tables.ts';
import { storeTable, dealerTable } from './tables.ts';

export interface City {
  /**
   * Must equal the region's `regions_id`, or the city's uuid is not found. The first two digits
   * are the province's.
   */
  code: string;
  /**
   * Without 市, which `seedStores` adds in the address.
   */
  name: string;
  /**
   * A region code like `code`, not a name.
   */
  district: string;
  street: string;
  /**
   * Longitude first, then latitude, joined by a comma without a space, as `isPosition` demands.
   */
  position: string;
  /** The share of the stock that stands here. */
  share: number;
  plate: string;
}

/** Where the company trades. Lhasa is its home and the city that a new visitor sees first. */
export const cities: City[] = [
  {
    code: '540100',
    name: '拉萨',
    district: '540102',
    street: '云杉路18号',
    position: '91.132212,29.660361',
    share: 42,
    plate: '藏A',
  },
  {
    code: '510100',
    name: '成都',
    district: '510107',
    street: '望鹤街66号',
    position: '104.043390,30.641982',
    share: 10,
    plate: '川A',
  },
  {
    code: '310100',
    name: '上海',
    district: '310106',
    street: '青枫路208号',
    position: '121.475461,31.228379',
    share: 8,
    plate: '沪A',
  },
  {
    code: '110100',
    name: '北京',
    district: '110105',
    street: '银杏东街12号',
    position: '116.443108,39.921470',
    share: 8,
    plate: '京N',
  },
  {
    code: '440100',
    name: '广州',
    district: '440106',
    street: '榕影路95号',
    position: '113.361200,23.124680',
    share: 6,
    plate: '粤A',
  },
  {
    code: '330100',
    name: '杭州',
    district: '330106',
    street: '梅坞路31号',
    position: '120.130194,30.259244',
    share: 6,
    plate: '浙A',
  },
  {
    code: '440300',
    name: '深圳',
    district: '440305',
    street: '海棠大道7号',
    position: '113.930410,22.533013',
    share: 5,
    plate: '粤B',
  },
  {
    code: '500100',
    name: '重庆',
    district: '500103',
    street: '临江梯道3号',
    position: '106.568896,29.552750',
    share: 4,
    plate: '渝A',
  },
  {
    code: '610100',
    name: '西安',
    district: '610113',
    street: '石榴路52号',
    position: '108.948020,34.222510',
    share: 4,
    plate: '陕A',
  },
  {
    code: '530100',
    name: '昆明',
    district: '530102',
    street: '蓝花楹巷20号',
    position: '102.707290,25.043420',
    share: 4,
    plate: '云A',
  },
  {
    code: '420100',
    name: '武汉',
    district: '420106',
    street: '珞樱路77号',
    position: '114.316500,30.553860',
    share: 4,
    plate: '鄂A',
  },
  {
    code: '630100',
    name: '西宁',
    district: '630104',
    street: '雪莲路15号',
    position: '101.765700,36.628300',
    share: 3,
    plate: '青A',
  },
];

/**
 * Matched to `cities` by position, twelve to twelve. A further city needs a further name, or its
 * store gets none.
 */
const managers = [
  '周予安',
  '陈知夏',
  '林若川',
  '顾清和',
  '沈嘉木',
  '许闻溪',
  '宋以宁',
  '江北辰',
  '叶书言',
  '何砚秋',
  '苏远山',
  '程念之',
];

/**
 * Keeps the two province digits and fills up with zeros: '540102' becomes '540000'.
 */
export const provinceOf = (code: string) => `${code.slice(0, 2)}0000`;

export interface Places {
  /**
   * Region uuids by region code, covering provinces and districts as well as cities.
   */
  regions: Map<string, string>;
  /** The uuids of stores and dealers by the city's code. */
  stores: Map<string, string>;
  dealers: Map<string, string>;
}

/**
 * A code that isn't in the table gives undefined from `get`, not an error.
 */
const regionsByCode = ({ records }: Seeder) =>
  new Map(records.all(regionTable).map(({ uuid, data }) => [data.regions_id, uuid]));

/**
 * The rows hold no city code, so the nth row is taken to be that of the nth city. This holds as
 * long as rows come back in the order `seedStores` made them. The limit keeps later rows from
 * reaching past the end of `cities`.
 */
export function listPlaces(seeder: Seeder): Places {
  const byCity = (table: Table) =>
    new Map(
      seeder.records.all(table, {}, { limit: cities.length }).map(({ uuid }, index) => [cities[index].code, uuid]),
    );
  return { regions: regionsByCode(seeder), stores: byCity(storeTable), dealers: byCity(dealerTable) };
}

export function seedStores(seeder: Seeder): void {
  const regions = regionsByCode(seeder);
  const brands = seeder.records.all(brandTable, {}, { order: ['id'] });
  cities.forEach((city, index) => {
    // Shared by the city's store and its dealer, which therefore stand at the same spot.
    const place = {
      lon_lat: city.position,
      address: `${city.name}市${city.street}`,
      city_regions_uuid: regions.get(city.code),
    };
    // `is_onsale` and `image` are not given, since `storeRules` works them out.
    const formData = {
      ...place,
      name: `Rovaly ${city.name}店`,
      star_rating: index === 0 ? 'key_4' : (['key_2', 'key_3', 'key_4'] as const)[index % 3],
      images: [mediaItem(`store/store-${index + 1}.svg`)],
      user_name: managers[index],
      user_mobile: `4000000${String(101 + index)}`,
      is_on: true,
      is_user: false,
      province_regions_uuid: regions.get(provinceOf(city.code)),
      district_regions_uuid: regions.get(city.district),
    };
    // The first store opens 390 days ago at 10:12, the twelfth 93 days ago at 14:56. A thirteenth
    // would get minute 60, so the formula must change before a city is added.
    const opened = seeder.daysAgo(390 - 27 * index, `${10 + (index % 7)}:${12 + 4 * index}`);
    // The store is created through the staff's method, while the dealer below goes straight into
    // its table.
    seeder.at(opened, () => seeder.staff.run('store_info_admin.create', { formData }));

    // Starts again from the first brand when there are fewer brands than cities. At least one is
    // needed, or `brand` is undefined.
    const brand = brands[index % brands.length];
    seeder.add(dealerTable, {
      ...place,
      name: `${brand.data.name}${city.name}4S店`,
      mobile: `4000000${String(201 + index)}`,
      image: `store/dealer-${index + 1}.svg`,
      brand_uuid: brand.uuid,
    });
  });
}
