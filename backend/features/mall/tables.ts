import {
  bool,
  choice,
  defineTable,
  float,
  int,
  json,
  manytomany,
  pictures,
  published,
  siteuser,
  text,
  toone,
  type RowOf,
} from '../../records/index.ts';
import type { CustomForm } from '../merchants/tables.ts';
import type { ProductProperties } from './skus.ts';

/** The mall's one record of settings. */
export const mallConfigTable = defineTable('qorprod_config', {
  fields: {
    /** The banners of the mall's home. */
    vykapp_images: pictures(),
    is_search_image: bool({ default: false }),
    /** Hides the share control, whatever its name suggests. */
    is_show_app_forward: bool({ default: false }),
    /** The account id of the mini-program that shared products open in. */
    darur_related_vykapp: text(),
    is_attribute: bool({ default: false }),
    attribute_form: json<CustomForm>({ default: {} }),
  },
  ...published,
});

export const categoryTable = defineTable('qorprod_category', {
  fields: {
    name: text({ required: true }),
    parent_uuid: toone('qorprod_category', { onDelete: 'cascade' }),
    order: float({ default: 0 }),
    is_attribute: bool({ default: false }),
    attribute_form: json<CustomForm>({ default: {} }),
  },
  ...published,
  order: ['order'],
  depth: 0,
});

/** The shelves into which a store sorts its own goods. */
export const shelfTable = defineTable('qorprod_store_product_category', {
  fields: {
    name: text({ required: true }),
    store_uuid: toone('qorstore_store', { required: true, onDelete: 'cascade' }),
    parent_uuid: toone('qorprod_store_product_category', { onDelete: 'cascade' }),
    order: float({ default: 0 }),
  },
  ...published,
  order: ['order'],
  depth: 0,
});

export const tagTable = defineTable('qorprod_tag', { fields: { name: text({ required: true }) }, ...published });

export const productTable = defineTable('qorprod_product', {
  fields: {
    name: text({ caption: '产品名称', required: true }),
    summary: text(),
    description: text(),
    image: text(),
    /** Pictures and videos. */
    images: pictures(),
    /** In fen. Of a product with SKUs it is the lowest price, and `stock` the sum of theirs. */
    price: int({ caption: '价格', min: 0, default: 0 }),
    stock: int({ caption: '库存', min: 0, default: 0 }),
    sales: int({ min: 0, default: 0 }),
    is_property: bool({ default: false }),
    property: json<ProductProperties>({ default: { type: 'property', properties: [] } }),
    is_onsale: bool({ default: true }),
    order: float({ default: 0 }),
    lang: text(),

    store_uuid: toone('qorstore_store', { onDelete: { refuse: '店铺还有商品，不能删除' } }),
    category_uuid: toone('qorprod_category'),
    store_product_category_uuid: toone('qorprod_store_product_category'),
    /** How it is shipped where the buyer has no choice. */
    shipment_uuid: toone('qorshipment_shipment', { onDelete: 'unset' }),
    tag_uuids: manytomany('qorprod_tag'),
    /** The answers to the mall's attribute form, and to the category's. */
    attribute: json<Record<string, unknown>>({ default: {} }),
    category_attribute: json<Record<string, unknown>>({ default: {} }),

    /** Promoters may sell it, for `pshop_percent` of the price. */
    is_pshop: bool({ default: false }),
    pshop_percent: int({ min: 0, max: 100, default: 0 }),
  },
  ...published,
  publicWhen: { is_onsale: true },
  order: ['order', '-id'],
  depth: 1,
});

const productUuids = json<string[]>({ default: [] });
const percentPaid = int({ caption: '折扣', min: 0, max: 100, default: 100 });

/** Member prices: a share of the regular price, on the products named. */
export const memberBenefitTable = defineTable('qorprod_member_benefit', {
  fields: {
    summary: text({ required: true }),
    percent: percentPaid,
    product_uuids: productUuids,
    /** The card levels that give it; without any, every member has it. */
    level_uuids: json<string[]>({ default: [] }),
  },
  ...published,
});

/** A "discount" lowers each unit to `percent`; a "threshold" takes `reduction` off goods worth `min_price` together. */
export const promotionTable = defineTable('qorprod_promotion', {
  fields: {
    name: text({ required: true }),
    kind: choice({ discount: '折扣', threshold: '满减' }, { required: true }),
    percent: percentPaid,
    min_price: int({ min: 0, default: 0 }),
    reduction: int({ min: 0, default: 0 }),
    product_uuids: productUuids,
    is_active: bool({ default: true }),
  },
  ...published,
  publicWhen: { is_active: true },
});

/** Holds no price: a line is priced whenever it is read. Staff see no cart but their own. */
export const cartLineTable = defineTable('qorprod_cartitem', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    /** A direct purchase keeps a line of its own, so that it never takes the cart's quantity along. */
    kind: choice({ cart: '购物车', buy_now: '立即购买', qorkill: '秒杀' }, { default: 'cart' }),
    // A product that has gone off sale still shows in the carts that hold it.
    product_uuid: toone('qorprod_product', { required: true, onDelete: 'cascade', shows: 'all' }),
    store_uuid: toone('qorstore_store'),
    /** Of a flash sale's line, which the cart never shows. */
    event_product_uuid: text(),
    sku_key: text(),
    product_quantity: int({ caption: '数量', min: 1, default: 1 }),
    selected: bool({ default: true }),
  },
  owner: 'siteuser_id',
});

export type Product = RowOf<typeof productTable>;
export type MemberBenefit = RowOf<typeof memberBenefitTable>;
export type Promotion = RowOf<typeof promotionTable>;
export type CartLine = RowOf<typeof cartLineTable>;
