import { bool, defineTable, int, published, text, toone, type RowOf } from '../../records/index.ts';

/** Hours of every day, in UTC+8. */
export const slotTable = defineTable('qorkill_time', {
  fields: {
    name: text({ caption: '场次', required: true }),
    start_hour: int({ caption: '开始', required: true, min: 0, max: 23 }),
    end_hour: int({ caption: '结束', required: true, min: 1, max: 24 }),
  },
  ...published,
  order: ['start_hour'],
});

export const eventTable = defineTable('qorkill_event', {
  fields: {
    name: text({ caption: '名称', required: true }),
    time_uuid: toone('qorkill_time', { caption: '场次', required: true }),
    is_active: bool({ default: true }),
    /** Whether the event has a stock of its own, beside that of its products. */
    is_stock: bool({ default: false }),
    stock: int({ caption: '库存', default: 0, min: 0 }),
    /** The pieces that one buyer may take; 0 for any number. */
    limit: int({ caption: '限购', default: 0, min: 0 }),
  },
  ...published,
  tomany: [{ table: 'qorkill_event_product', field: 'event_uuid' }],
});

export const entryTable = defineTable('qorkill_event_product', {
  fields: {
    event_uuid: toone('qorkill_event', { required: true, onDelete: 'cascade' }),
    product_uuid: toone('qorprod_product', { required: true, onDelete: 'cascade' }),
    /** In fen. Dearer SKUs cost as much more as they do every day. */
    price: int({ caption: '秒杀价', required: true, min: 0 }),
  },
  ...published,
});

export type Slot = RowOf<typeof slotTable>;
export type FlashEvent = RowOf<typeof eventTable>;
