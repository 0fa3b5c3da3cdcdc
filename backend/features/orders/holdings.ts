import type { Listener } from '../../hook.ts';
import type { Records } from '../../records/index.ts';
import { returnCoupon, spendCoupon } from '../coupons/spend.ts';
import { returnStock, takeStock } from '../mall/stock.ts';
import { orderCancelled, orderPlaced } from './hooks.ts';
import { linesOf, type Order } from './order.ts';

const forGoods = (move: typeof takeStock) => (records: Records, order: Order) => {
  if (order.data.type !== 'product' && order.data.type !== 'qorkill') return;
  for (const { data } of linesOf(records, order)) {
    if (data.product_uuid) move(records, data.product_uuid, data.sku?.key, data.product_quantity);
  }
};

/** An order holds its coupon, and a goods order its stock, from the moment it is made until it is cancelled. */
export const holdings: Listener[] = [
  orderPlaced.on(forGoods(takeStock)),
  orderPlaced.on((records, { data }) => {
    if (data.couponitem_uuid) spendCoupon(records, data.couponitem_uuid);
  }),
  orderCancelled.on(forGoods(returnStock)),
  orderCancelled.on((records, { data }) => returnCoupon(records, data.couponitem_uuid)),
];
