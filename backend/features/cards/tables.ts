/*
 * Declares the tables behind member cards: what can be had (benefits, levels, their periods,
 * growth rules) and what members have got (cards and growth entries). A level lists its benefits
 * by uuid, periods hang from a level, and a card points at one member and one level. The first
 * group spreads published, while the two member tables name siteuser_id as owner and are listed by
 * owner.
 */
import {
  bool,
  choice,
  defineTable,
  int,
  manytomany,
  published,
  siteuser,
  text,
  time,
  toone,
} from '../../records/index.ts';
import type { RowOf } from '../../records/index.ts';

/**
 * Returns a new field on every call, so levels and cards share the three keys but not the field
 * object.
 */
const kind = () =>
  choice({ free: '免费会员卡', pay: '付费会员卡', card: '权益卡' }, { caption: '类型', required: true });

export const configTable = defineTable('qorcard_config', {
  fields: { is_free_member_card: bool({ default: true }), is_pay_member_card: bool({ default: true }) },
  ...published,
});

export const benefitTable = defineTable('qorcard_benefit', {
  fields: { name: text({ caption: '名称', required: true }), summary: text({ caption: '说明', default: '' }) },
  ...published,
});

/**
 * level sorts before id, and since the sample numbers restart within a type, a list over several
 * types mixes them.
 */
export const levelTable = defineTable('qorcard_level', {
  fields: {
    type: kind(),
    level: int({ caption: '等级', required: true, min: 1 }),
    name: text({ caption: '名称', required: true }),
    /** What a free level needs. */
    min_growth: int({ caption: '所需成长值', default: 0, min: 0 }),
    member_benefit_uuids: manytomany('qorcard_benefit', { caption: '权益' }),
  },
  ...published,
  tomany: [{ table: 'qorcard_level_product', field: 'member_level_uuid' }],
  order: ['level', 'id'],
});

/** A period of a level that can be bought. */
export const periodTable = defineTable('qorcard_level_product', {
  fields: {
    member_level_uuid: toone('qorcard_level', { caption: '等级', required: true, onDelete: 'cascade' }),
    day: int({ caption: '天数', required: true, min: 1 }),
    /** In fen. */
    price: int({ caption: '价格', required: true, min: 0 }),
  },
  ...published,
  order: ['price', 'id'],
});

/**
 * A level can't be deleted while a card points at it, whereas its periods go with it by cascade.
 */
export const cardTable = defineTable('qorcard_card', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    type: kind(),
    member_level_uuid: toone('qorcard_level', { required: true, onDelete: { refuse: '已有会员持有该等级的卡' } }),
    /** A free card has none. */
    end_date: time(),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
});

export const growthRuleTable = defineTable('qorcard_growth_rule', {
  fields: {
    type: choice({ buy: '完成购物', buy_money: '消费有礼' }, { caption: '类型', required: true }),
    summary: text({ caption: '说明', default: '' }),
    /** For each finished order, or for each hundred yuan spent. */
    growth: int({ caption: '成长值', required: true, min: 1 }),
  },
  ...published,
});

/**
 * A balance is not a plain sum of growth: 20 under buy and 20 under buy_cancel come to 0, not 40.
 */
export const growthTable = defineTable('qorcard_growth', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    type: choice(
      {
        send: '系统赠送',
        buy: '完成购物',
        buy_cancel: '购物取消',
        buy_money: '消费有礼',
        buy_money_cancel: '退款扣回',
        exchange: '成长值兑换',
        exchange_cancel: '兑换取消',
      },
      { required: true },
    ),
    /** Always positive: the type says which way it went. */
    growth: int({ required: true, min: 1 }),
    remark: text({ required: true }),
    /** The order line that earned it; for a whole order, one of its lines. */
    orderitem_uuid: text({ secret: true }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  depth: 0,
  indexed: ['orderitem_uuid'],
  order: ['-created', '-id'],
});

/**
 * Derived from the table, so a changed field changes the type with it.
 */
export type Level = RowOf<typeof levelTable>;
export type Card = RowOf<typeof cardTable>;
export type Growth = RowOf<typeof growthTable>;
