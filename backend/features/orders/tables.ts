import {
  bool,
  charge,
  choice,
  defineTable,
  float,
  int,
  json,
  pictures,
  published,
  siteuser,
  text,
  time,
  toone,
} from '../../records/index.ts';
import { kindCaptions, paymentCaptions } from './kinds.ts';
import type { BankTransfer, OrderAddress, Promotion, TraceEntry } from './values.ts';
import { UNSET_TIME } from './unsetTime.ts';

const fen = () => int({ default: 0, min: 0 });
const moment = () => time({ default: UNSET_TIME });
const flag = () => bool({ default: false });

export const orderTable = defineTable('qororder_order', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    /** The number that the buyer sees. */
    order_id: text({ required: true }),
    charge_id: charge({ secret: true }),
    type: choice(kindCaptions, { default: 'product' }),
    state: choice(
      { topay: '待付款', tosend: '待发货', send: '已发货', success: '已完成', cancel: '已取消' },
      { default: 'topay' },
    ),
    vykhref_orderdetail: text({ default: '' }),

    product_name: text({ required: true }),
    product_image: text(),
    product_quantitys: int({ default: 0 }),
    /** "store" when all of it comes from one store. */
    store_order_type: choice({ default: '平台订单', store: '店铺订单' }, { default: 'default' }),
    store_uuid: toone('qorstore_store', { only: ['name'] }),
    store_name: text(),

    product_price: fen(),
    shipment_price: fen(),
    /** The shipment that the buyer chose and paid for. */
    shipment_name: text(),
    promotion_price: fen(),
    coupon_price: fen(),
    couponitem_uuid: text(),
    /** The points that were spent, and what they took off. */
    credit: int({ default: 0, min: 0 }),
    credit_price: fen(),
    price: fen(),

    payment_code: choice(paymentCaptions),
    is_limit_payment_code: flag(),
    limit_payment_code: choice(paymentCaptions),
    compose_paylist: json<{ id: 'MONEY' | 'WXPAY'; name: string; price: number }[]>({ default: [] }),
    parent_order_uuid: toone('qororder_order'),
    bank_data: json<BankTransfer>(),

    pay_end_date: moment(),
    pay_date: moment(),
    success_end_date: moment(),
    refund_end_date: moment(),

    is_addressbook: flag(),
    /** A copy: the order keeps its address whatever becomes of the address book. */
    addressbook_data: json<OrderAddress>(),
    is_delivery_datetime: flag(),
    delivery_start_datetime: moment(),
    delivery_end_datetime: moment(),
    message: text({ default: '' }),
    is_receipt: flag(),
    /** A copy of the invoice title. */
    receipt_data: json<object>(),
    is_order_form: flag(),
    order_form: json<object>(),
    order_formdata: json<object>(),

    service_date: moment(),
    service_staff_name: text(),
    service_slot_name: text(),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  tomany: [
    { table: 'qororder_orderitem', field: 'order_uuid' },
    { table: 'qororder_action', field: 'order_uuid' },
  ],
  order: ['-created', '-id'],
  indexed: ['state', 'order_id'],
});

export const lineTable = defineTable('qororder_orderitem', {
  fields: {
    order_uuid: toone('qororder_order', { required: true }),
    siteuser_id: siteuser({ required: true }),
    /** What was bought: goods, a top-up, a card. */
    product_uuid: text(),
    product_type: text({ default: 'product' }),
    product_name: text({ required: true }),
    product_image: text(),
    /** Of one piece. */
    product_price: fen(),
    product_quantity: int({ required: true, min: 1 }),
    is_property: flag(),
    sku: json<{ key: string; description: string }>(),
    store_uuid: toone('qorstore_store', { only: ['name', 'delivery_type'] }),
    promotion: json<Promotion>({ secret: true }),
    /** Its share of the order's price without the freight, and of its points: what a refund gives back. */
    paid_price: fen(),
    paid_credit: int({ default: 0, min: 0 }),
    /** What its kind of order must remember: a top-up's gift, a card's days, a flash sale's entry. */
    terms: json<Record<string, string | number | boolean>>({ secret: true, default: {} }),
    /** Its goods are back in stock. */
    is_released: bool({ default: false, secret: true }),
  },
  owner: 'siteuser_id',
});

export const logTable = defineTable('qororder_action', {
  fields: { order_uuid: toone('qororder_order', { required: true }), remark: text({ required: true }) },
  owner: 'order_uuid',
  depth: 0,
  order: ['-created', '-id'],
});

export const paymentMethodTable = defineTable('qororder_payment', {
  fields: {
    code: choice(paymentCaptions, { required: true }),
    name: text({ required: true }),
    image: text(),
    platforms: json<string[]>({ default: [] }),
    /** The account that transfers go to. */
    account_name: text(),
    account_number: text(),
    account_bank: text(),
  },
  ...published,
});

export const orderConfigTable = defineTable('qororder_config', {
  fields: {
    pay_minutes: int({ default: 24 * 60, min: 1 }),
    /** From shipping until the receipt is confirmed by itself. */
    success_days: int({ default: 10, min: 1 }),
    /** From the receipt until after-sales ends. */
    refund_days: int({ default: 15, min: 0 }),
  },
  ...published,
});

export const expressTable = defineTable('qorexp_express', {
  fields: { name: text({ required: true }), code: text({ required: true }), order: float({ default: 0 }) },
  ...published,
});

export const parcelTable = defineTable('qorexp_delivery', {
  fields: {
    item_uuid: toone('qororder_order', { required: true }),
    type: choice({ default: '订单发货', tocompany: '寄回商家', touser: '商家补发' }, { default: 'default' }),
    /** The after-sales request that a return or a resend belongs to. */
    refund_uuid: text(),
    express_uuid: toone('qorexp_express', { required: true }),
    express_code: text({ required: true }),
    express_no: text({ caption: '物流单号', required: true, max: 64 }),
    /** Oldest first. */
    trace_data: json<{ trace: TraceEntry[] }>({ default: { trace: [] } }),
    remark: text({ caption: '备注', default: '', max: 2000 }),
    image: text(),
    images: pictures(),
  },
  owner: 'item_uuid',
  rights: { list: 'owner' },
  depth: 1,
});
