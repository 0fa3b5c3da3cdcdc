/*
 * Lists the sample coupon models and the activities that offer them, as plain data for `sample.ts`
 * to enter. Small builders turn yuan into the fen that the tables store and set the reward type
 * with its fields. Activities name models by key and stores by short name, and the seeder replaces
 * both with uuids. Dates are counted in days from today, so the samples don't go stale.
 */
import type { DataOf } from '../../records/index.ts';
import type { couponActivityTable, couponModelTable } from './tables.ts';

type Store = 'accessories' | 'parts';

/**
 * Any column of the model table may be set directly. The three extra fields are no columns:
 * `addModel` takes them out and turns them into a store, a list of goods and a period.
 */
export interface SampleModel extends Partial<DataOf<typeof couponModelTable>> {
  store?: Store;
  /** It is good for the products whose names hold this word. */
  goods?: string;
  /** It has a period, which ends so many days from today. */
  endsIn?: number;
}

/**
 * `reduce(30, 299)` gives 3000 off from 29900. The reduction is rounded, since a price in yuan may
 * have decimals; the minimum is not, so give it in whole yuan.
 */
const reduce = (yuan: number, minimum: number) => ({
  reward_type: 'reduce' as const,
  reduce_price: Math.round(yuan * 100),
  min_price: minimum * 100,
});
/**
 * The value is in tenths of the price: with 8.5 the buyer pays 85%, as `reductionOf` works it out.
 */
const discount = (discount_value: number, minimum: number) => ({
  reward_type: 'discount' as const,
  discount_value,
  min_price: minimum * 100,
});
/**
 * Rounding matters here: 19.9 * 100 falls just short of 1990 in floating point. No minimum is set,
 * because `verdictOn` doesn't test one for a fixed price.
 */
const fixed = (yuan: number) => ({ reward_type: 'fixed' as const, fixed_price: Math.round(yuan * 100) });
/** The list to claim from shows the name, that of one's own coupons the summary: it is one coupon. */
const named = (name: string, includeinfo: string) => ({ name, summary: name, includeinfo });

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `ModelName` is made. A model
 * without `stock` gets 500 from `addModel`.
 */
export const sampleModels = {
  welcome: { ...named('新人礼券', '全场通用'), ...reduce(10, 99), include_type: 'all', days: 90 },
  small: { ...named('无门槛券', '商城商品可用'), ...reduce(5, 0), days: 60, limit_per_member: 5 },
  large: {
    ...named('商城满减券', '商城商品可用'),
    ...reduce(30, 299),
    endsIn: 45,
    limit_per_member: 3,
  },
  rush: { ...named('大额券', '限量发放，先到先得'), ...reduce(100, 599), endsIn: 20, stock: 1 },
  oil: {
    ...named('机油折扣券', '仅限峰驰全合成机油'),
    ...discount(8.5, 200),
    goods: '峰驰 全合成机油',
  },
  charger: { ...named('快充一口价', '仅限双口车载快充一件'), ...fixed(19.9), goods: '双口车载快充' },
  lunch: {
    ...named('午间特惠券', '商城商品可用'),
    ...reduce(8, 50),
    is_useperiod: true,
    start_time: '11:00',
    end_time: '14:00',
    limit_per_member: 2,
  },
  accessories: {
    ...named('雪域店铺券', '本店商品可用'),
    ...reduce(20, 199),
    store: 'accessories',
  },
  parts: { ...named('格桑店铺券', '本店商品可用'), ...discount(9.5, 300), store: 'parts' },
  memberDay: {
    ...named('会员日折扣券', '本店商品可用'),
    ...discount(8.8, 100),
    store: 'accessories',
    days: 7,
  },
  memberGift: {
    ...named('会员日礼券', '本店商品可用'),
    ...reduce(15, 59),
    store: 'accessories',
    days: 7,
  },
  tyres: { ...named('会员日大额券', '本店商品可用'), ...reduce(80, 800), store: 'parts', days: 7 },
  service: {
    ...named('保养抵扣券', '到店保养可用'),
    ...reduce(50, 300),
    item_type: 'qorsvc',
    days: 60,
  },
  wash: { ...named('精洗体验券', '五座车型可用'), ...fixed(29), item_type: 'qorsvc', days: 15 },
  car: {
    ...named('购车抵扣券', '到店签约时出示'),
    ...reduce(1000, 50000),
    item_type: 'car_info',
    endsIn: 60,
  },
  season: { ...named('换季养护券', '商城商品可用'), ...reduce(25, 159), endsIn: -20 },
} satisfies Record<string, SampleModel>;

/**
 * A misspelt model name in an activity or in the seeder fails to compile.
 */
export type ModelName = keyof typeof sampleModels;

interface SampleActivity extends Partial<DataOf<typeof couponActivityTable>> {
  /**
   * Declared again because `Partial` would make it optional.
   */
  name: string;
  models: ModelName[];
  /**
   * A member-day activity needs one, since `obstacleInActivity` refuses the claim when it finds no
   * store.
   */
  store?: Store;
  /** Its first and last day, counted from today. */
  period?: [from: number, to: number];
}

/** As the lists show them: the newest first. */
export const sampleActivities: SampleActivity[] = [
  { name: '新人专享', summary: '每人限领一次', models: ['welcome', 'charger'], include_type: 'all' },
  { name: '商城满减节', summary: '多买多省', models: ['rush', 'large', 'small'] },
  { name: '机油养护周', summary: '指定机油可用', models: ['oil'], include_type: 'select', period: [-6, 14] },
  { name: '午间特惠', summary: '每天 11 点至 14 点', models: ['lunch', 'small'] },
  { name: '到店保养礼', summary: '到店服务可用', models: ['service', 'wash'], item_type: 'qorsvc' },
  { name: '雪域车品店庆', summary: '本店商品可用', models: ['accessories'], store: 'accessories' },
  { name: '格桑汽配特惠', summary: '本店商品可用', models: ['parts'], store: 'parts' },
  { name: '购车补贴', summary: '车价满 5 万元', models: ['car'], item_type: 'car_info' },
  { name: '省钱券包', summary: '到店购买', models: ['large', 'service'], price: 990 },
  { name: '自驾出行季', summary: '出行装备可用', models: ['large', 'small'], period: [10, 40] },
  { name: '换季养护', summary: '商城商品可用', models: ['season'], period: [-58, -25] },
  {
    name: '雪域会员日',
    summary: '会员日当天领取',
    models: ['memberDay', 'memberGift'],
    store: 'accessories',
    is_memberday: true,
  },
  { name: '格桑会员日', summary: '会员日当天领取', models: ['tyres'], store: 'parts', is_memberday: true },
];
