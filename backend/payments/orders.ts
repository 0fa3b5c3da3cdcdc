import { randomBytes, timingSafeEqual } from 'node:crypto';
import { wallClock } from '../clock.ts';
import {
  bool,
  choice,
  defineRules,
  defineTable,
  int,
  json,
  siteuser,
  text,
  time,
  type Records,
  type RowOf,
} from '../records/index.ts';

/** What the app's payment screen can pay. A feature's own order names one of these in its `order_id`. */
export const orderTable = defineTable('system_order', {
  fields: {
    siteuser_id: siteuser(),
    /** In fen. */
    amount: int({ default: 0 }),
    state: choice(['待支付', '已支付']),
    code: choice({ ALIPAY: '支付宝', WXPAY: '微信支付' }),
    /** The page to show after paying; the screen goes back when there is none. */
    return_url: text(),
    paid: bool(),
    paid_at: time(),
    /** What becomes of the feature's own records once the money is there. */
    on_paid: json<NewOrder['on_paid']>({ secret: true }),
    /** Known to the payment app alone, which reports the payment with it. */
    ticket: text({ secret: true }),
  },
  owner: 'siteuser_id',
  flat: true,
});

type Order = RowOf<typeof orderTable>;

export const orderRules = defineRules(orderTable, {
  derived: ({ id }) => ({ _vyk_pay_url: `charge?id=${id}&order_id=${id}` }),
});

export interface NewOrder {
  siteuser_id: number;
  amount: number;
  code: 'ALIPAY' | 'WXPAY';
  return_url?: string;
  on_paid?: { table: string; uuid: string; data: Record<string, unknown> }[];
}

export const createOrder = (records: Records, order: NewOrder): Order =>
  records.create(orderTable, { ...order, state: 'key_0', paid: false, ticket: randomBytes(24).toString('hex') });

/** What the payment screen hands to the payment app. */
export function describeCharge({ id, data }: Order) {
  const { amount, paid, return_url, ticket, code } = data;
  const charge = { id, amount, paid, vykapp_return_url: return_url };
  if (paid) return { charge };
  if (code === 'ALIPAY') {
    const order = { app_id: 'local', out_trade_no: id, total_amount: (amount / 100).toFixed(2), sign: ticket };
    return {
      charge,
      app_pay_url: Object.entries(order)
        .map(([key, value]) => `${key}=${value}`)
        .join('&'),
    };
  }
  const timestamp = String(Math.floor(Date.now() / 1000));
  const app_pay_params = {
    partnerid: 'local',
    prepayid: String(id),
    noncestr: randomBytes(8).toString('hex'),
    timestamp,
    package: 'Sign=WXPay',
    sign: ticket,
  };
  return { charge, app_pay_params };
}

/** Takes a payment app's word, given with the order's ticket, that the money was paid. Saying it twice changes nothing more. */
export function markPaid(records: Records, id: number, ticket: string): boolean {
  const order = records.get(orderTable, id);
  const [known, given] = [Buffer.from(order?.data.ticket ?? ''), Buffer.from(ticket)];
  if (!order || known.length === 0 || known.length !== given.length || !timingSafeEqual(known, given)) return false;
  if (order.data.paid) return true;
  records.update(orderTable, order, { paid: true, paid_at: wallClock(), state: 'key_1' });
  for (const { table, uuid, data } of order.data.on_paid ?? []) {
    const row = records.get(records.table(table), uuid);
    if (row) records.update(records.table(table), row, data);
  }
  return true;
}
