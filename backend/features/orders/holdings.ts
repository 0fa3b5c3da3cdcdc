import type { Listener } from '../../hook.ts';
import type { Records } from '../../records/index.ts';
import { returnCoupon, spendCoupon } from '../coupons/spend.ts';
import { returnStock, takeStock } from '../mall/stock.ts';
import { orderCancelled, orderPlaced } from './hooks.ts';
import { linesOf, type Order, type OrderLine } from './order.ts';
import { lineTable } from './tables.ts';

const goodsOf = (records: Records, order: Order) =>
  order.data.type === 'product' || order.data.type === 'qorkill'
    ? linesOf(records, order).filter(({ data }) => data.product_uuid && !data.is_released)
    : [];

function takeGoods(records: Records, order: Order): void {
  for (const { data } of goodsOf(records, order))
    takeStock(records, data.product_uuid!, data.sku?.key, data.product_quantity);
}

/** Puts the goods of an order back that haven't left: all of them, or those of one line that won't be sent. */
export function releaseGoods(records: Records, order: Order, only?: OrderLine): void {
  for (const line of goodsOf(records, order)) {
    if (only && line.uuid !== only.uuid) continue;
    returnStock(records, line.data.product_uuid!, line.data.sku?.key, line.data.product_quantity);
    records.update(lineTable, line, { is_released: true });
  }
}

/** An order holds its coupon, and a goods order its stock, from the moment it is made until it is cancelled. */
export const holdings: Listener[] = [
  orderPlaced.on(takeGoods),
  orderPlaced.on((records, { data }) => {
    if (data.couponitem_uuid) spendCoupon(records, data.couponitem_uuid);
  }),
  orderCancelled.on((records, order) => releaseGoods(records, order)),
  orderCancelled.on((records, { data }) => returnCoupon(records, data.couponitem_uuid)),
];
