import { bool, choice, float, int, json, text, time, toone } from '../../records/index.ts';

/** What coupons can be spent on. */
export const itemTypes = { qorprod: '商城好物', qorsvc: '保养服务', car_info: '购车', qorcard: '会员卡' };

export type ItemType = keyof typeof itemTypes;

export const fen = (caption: string) => int({ caption, min: 0, default: 0 });
const timeOfDay = (caption: string) => text({ caption, check: (value) => /^([01]\d|2[0-3]):[0-5]\d$/.test(value) });

export const scopeFields = {
  item_type: choice(itemTypes, { default: 'qorprod' }),
  /** Good for anything, for all of `item_type`, or for the items named. */
  include_type: choice({ all: '全场通用', qor: '指定品类', select: '指定商品' }, { default: 'qor' }),
  store_uuid: toone('qorstore_store', { only: ['name'], onDelete: 'cascade' }),
};

/** What a coupon copies from its model, so that later changes of the model leave it as it was claimed. */
export const termFields = {
  name: text({ caption: '名称', required: true }),
  summary: text({ caption: '说明', required: true }),
  reward_type: choice({ reduce: '满减', fixed: '一口价', discount: '折扣' }, { default: 'reduce' }),
  reduce_price: fen('减免金额'),
  fixed_price: fen('一口价'),
  /** In tenths of the price that are still paid: 8.5 takes 15% off. */
  discount_value: float({ caption: '折扣', min: 0, max: 10, default: 10 }),
  min_price: fen('最低消费'),
  /** Valid until `end_date`; otherwise for `days` after the claim. */
  is_period: bool({ default: false }),
  end_date: time({ caption: '有效期' }),
  days: int({ caption: '有效天数', min: 1, default: 30 }),
  is_useperiod: bool({ default: false }),
  start_time: timeOfDay('每天开始时间'),
  end_time: timeOfDay('每天结束时间'),
  includeinfo: text(),
  ...scopeFields,
  item_uuids: json<string[]>({ default: [] }),
};
