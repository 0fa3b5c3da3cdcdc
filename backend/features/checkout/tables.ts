import {
  bool,
  choice,
  defineTable,
  float,
  int,
  json,
  published,
  siteuser,
  text,
  type RowOf,
} from '../../records/index.ts';
import type { BasketLine } from '../coupons/spend.ts';
import type { CustomForm } from '../merchants/tables.ts';

const isOn = () => bool({ default: true });

export const checkoutConfigTable = defineTable('qorprod_checkout_config', {
  fields: {
    shipment_merge_mode: choice({ user: '买家选择', max: '按商品中最高的运费' }, { default: 'user' }),
    is_addressbook: isOn(),
    is_delivery_datetime: isOn(),
    is_show_receipt: isOn(),
    is_credit_pay: isOn(),
    is_order_form: isOn(),
    order_form: json<CustomForm>(),
    /** Yuan for one point. */
    credit_exchange_ratio: float({ caption: '积分抵扣比例', default: 0.01, min: 0.0001 }),
    credit_min_exchange: int({ default: 100, min: 0 }),
    credit_max_exchange: int({ default: 3000, min: 0 }),
  },
  ...published,
});

export const shipmentTable = defineTable('qorshipment_shipment', {
  fields: {
    name: text({ caption: '名称', required: true }),
    /** This and the next are in fen. */
    price: int({ caption: '运费', default: 0, min: 0 }),
    /** Goods worth this much travel free. */
    free_from: int({ caption: '包邮金额', min: 0 }),
    detail: text({ default: '' }),
    /** The beginnings of the region codes that it does not reach. */
    unserved_adcodes: json<string[]>({ default: [] }),
  },
  ...published,
});

/** What a member has priced last. The coupon picker is not told, and advises by it. */
export const lastBasketTable = defineTable('qorprod_last_basket', {
  fields: { siteuser_id: siteuser({ required: true }), lines: json<BasketLine[]>({ default: [], secret: true }) },
});

export type CheckoutConfig = RowOf<typeof checkoutConfigTable>;
export type Shipment = RowOf<typeof shipmentTable>;
