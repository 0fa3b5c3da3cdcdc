import {
  bool,
  choice,
  defineTable,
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

const offeredFields = {
  name: text({ required: true }),
  /** The `product_type` of the order lines that it is offered for. */
  item_type: text({ default: 'product' }),
};

export const reviewTagTable = defineTable('qorreview_tag', { fields: offeredFields, ...published });

/** What is scored beside the whole. */
export const criterionTable = defineTable('qorreview_item', { fields: offeredFields, ...published });

/** A buyer's review of one order line or, with `parent_uuid`, the staff's reply to one. */
export const reviewTable = defineTable('qorreview_review', {
  fields: {
    siteuser_id: siteuser({ only: ['_display_avatar', '_hide_mobile_nickname'] }),
    /** The text. */
    name: text({ caption: '评价内容', default: '', max: 2000 }),
    score: int({ caption: '评分', min: 1, max: 5 }),
    score_type: choice({ good: '好评', mid: '中评', bad: '差评' }, { readonly: true }),
    /** The scores by criterion. */
    score_data: json<{ name: string; score: number }[]>({ default: [] }),
    images: pictures(),
    is_images: bool({ default: false, readonly: true }),
    tag_uuids: manytomany('qorreview_tag'),

    item_uuid: toone('qororder_orderitem', { only: [] }),
    product_uuid: toone('qorprod_product', { only: ['name', 'image'], onDelete: 'cascade' }),
    store_uuid: toone('qorstore_store', { only: ['name'] }),
    store_staff_uuid: text(),
    parent_uuid: toone('qorreview_review', { onDelete: 'cascade' }),
  },
  ...published,
  tomany: [{ table: 'qorreview_review', field: 'parent_uuid' }],
});

export type Review = RowOf<typeof reviewTable>;
