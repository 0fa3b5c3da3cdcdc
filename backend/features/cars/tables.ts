/*
 * Declares the car table and three tables that hang from it: the technical record, the equipment
 * flags and the promotions. carTable holds what is searched, ruled and computed; carRules fills
 * its image, is_onsale and sold_at. The other three share the ofCar relation, so deleting a car
 * deletes their rows too. Equipment fields are generated from lists of numbers, and the choices
 * for loans and traits come from lists that the sample data also uses.
 */
import {
  bool,
  choice,
  defineTable,
  float,
  int,
  pictures,
  published,
  text,
  time,
  toone,
  type RowOf,
} from '../../records/index.ts';
import { carScales, emissions, energyTypes, gearboxes } from '../catalogue/traits.ts';
import { paymentRatios, stages } from './loanTerms.ts';

/**
 * A choice given as a list is stored by position, key_0 onwards, so its order is part of the data:
 * carRules relies on key_1 being 在售中 and key_2 已售出, and a new status belongs at the end. Owners
 * may write car_status alone, and updateWhen ties that to key_1 and key_4. A store with cars
 * refuses deletion, while a deleted seller or staff member is just unset.
 */
export const carTable = defineTable('car_info', {
  fields: {
    name: text({ caption: '名称' }),
    image: text({ readonly: true }),
    brand_uuid: toone('brand', { caption: '品牌名称' }),
    series_uuid: toone('series', { caption: '车系' }),
    models_uuid: toone('models', { caption: '车型' }),
    car_type: choice(['新车', '二手车'], { caption: '类别' }),
    first_date: time({ caption: '首次上牌时间' }),
    mileage: float({ caption: '表显里程', min: 0 }),
    transfer_num: int({ caption: '过户次数', min: 0 }),
    province_regions_uuid: toone('regions', { caption: '车源地-省' }),
    city_regions_uuid: toone('regions', { caption: '车源地-市' }),
    district_regions_uuid: toone('regions', { caption: '车源地-区' }),
    car_color: text(),
    vin: text(),
    license_plate: text(),
    car_imgs: pictures({ caption: '车辆图片' }),
    check_report: pictures({ caption: '检测报告' }),
    is_activity: bool(),
    is_check: bool(),
    is_hot: bool(),
    is_onsale: bool({ readonly: true }),
    /** When the car became sold. */
    sold_at: time({ secret: true }),
    is_score: bool(),
    score: float({ caption: '评分', min: 0 }),
    item_uuid: toone('qorcoupon_item', { caption: '优惠金额', onDelete: 'unset' }),
    energy_type: choice(energyTypes, { caption: '能源类型' }),
    data_source: choice(['平台自营', '个人车源', '4S店'], { caption: '数据来源' }),
    car_status: choice(['待出售', '在售中', '已售出', '已停售', '已下架', '已锁单'], { caption: '车源状态' }),
    /** Staff have taken it off the market, so its seller can't put it back. */
    is_withheld: bool({ default: false, readonly: true }),
    audit_status: choice(['待审核', '审核通过', '审核失败'], { caption: '审核状态' }),
    audit_reason: text(),
    store4s_info_uuid: toone('store4s_info', { caption: '所属4S店' }),
    store_info_uuid: toone('store_info', { caption: '所属门店', onDelete: { refuse: '该门店还有车辆，不能删除' } }),
    sale_car_user_uuid: toone('qoruser_member', { caption: '卖车人', onDelete: 'unset' }),
    staff_uuid: toone('qoruser_member', { caption: '录入人', onDelete: 'unset' }),
    price: float({ caption: '售价', min: 0 }),
    first_price: float({ caption: '首付', min: 0 }),
    month_price: float({ caption: '月供', min: 0 }),
    payment_ratio: choice(paymentRatios),
    by_stages: choice(stages),
    registration_fee: float({ caption: '上牌费', min: 0 }),
    closing_cost: float({ caption: '过户费', min: 0 }),
    instalment: bool(),
    fine_work: bool(),
    car_age: float(),
    // What buyers narrow the lists by and the technical record only holds as a text to read.
    car_scale: choice(carScales),
    gearbox: choice(gearboxes),
    emission: choice(emissions),
    seats: int(),
    cylinders: int(),
    model_year: int(),
  },
  ...published,
  owner: 'sale_car_user_uuid',
  // A seller withdraws their listing, and relists it.
  rights: { list: 'all', update: 'owner' },
  writable: ['car_status'],
  updateWhen: { car_status: { in: ['key_1', 'key_4'] } },
  public: { except: ['sale_car_user_uuid', 'audit_reason', 'license_plate', 'is_withheld'] },
  tomany: [{ table: 'car_detail_info', field: 'car_info_uuid' }],
  versioned: true,
  indexed: ['car_status'],
  order: ['-created'],
});

export type Car = RowOf<typeof carTable>;

/**
 * One field object shared by three tables. Its onDelete also keeps their rows from blocking a
 * deletion, since carRules.beforeDelete counts just relations without one.
 */
const ofCar = toone('car_info', { caption: '车辆', required: true, onDelete: 'cascade' });

/**
 * Text throughout but for the relation and is_import, since addDetails writes finished wording:
 * gearnum is '8' or 无级.
 */
export const carDetailTable = defineTable('car_detail_info', {
  fields: {
    car_info_uuid: ofCar,
    manufacturer: text(),
    is_import: choice(['国产', '进口', '合资']),
    market_date: text(),
    brand_name: text(),
    series_name: text(),
    name: text(),
    year: text(),
    gearbox: text(),
    geartype: text(),
    gearnum: text(),
    engine_model: text(),
    driven_type: text(),
    displacement_ml: text(),
    rlxs: text(),
    nedczhyh: text(),
    csjg: text(),
    cms: text(),
    zws: text(),
    length: text(),
    width: text(),
    high: text(),
    wheelbase: text(),
    trackfront: text(),
    trackrear: text(),
    full_weight: text(),
    full_weight_max: text(),
    front_brake_type: text(),
    rear_brake_type: text(),
    front_tyre_size: text(),
    rear_tyre_size: text(),
    body_type: text(),
    parking_brake_type: text(),
    version: text(),
    effluent_standard: text(),
    scale: text(),
  },
  ...published,
});

/**
 * flags('save', [1, 2]) gives save1 and save2, each with a bool() of its own.
 */
const flags = (prefix: string, numbers: number[]) =>
  Object.fromEntries(numbers.map((number) => [`${prefix}${number}`, bool()]));

/** The equipment flags run from 1 to 33; there is no 15. */
const equipmentFlags = Array.from({ length: 33 }, (_, index) => index + 1).filter((number) => number !== 15);
/**
 * Runs from 1 to 11, the same numbers that the safety order in sampleEquipment.ts arranges; a new
 * flag has to be added to both.
 */
const safetyFlags = Array.from({ length: 11 }, (_, index) => index + 1);

/**
 * Has 32 key and 11 save flags. The names must match the keys equipmentOf returns, as addConfig
 * spreads them into the row.
 */
export const equipmentTable = defineTable('car_config', {
  fields: { car_info_uuid: ofCar, ...flags('key', equipmentFlags), ...flags('save', safetyFlags) },
  ...published,
});

/**
 * seedPromotions puts the reduced price in price and the car's own in car_price; img and
 * series_name are copied from the car as well.
 */
export const promotionTable = defineTable('promo_car', {
  fields: {
    car_info_uuid: ofCar,
    city_regions_uuid: toone('regions'),
    is_join: bool(),
    price: float(),
    car_price: float(),
    img: text(),
    series_name: text(),
  },
  ...published,
});
