/*
 * Turns a top-up into an order and, once that is paid, into balance. `orderTopUp` writes the gift
 * into the order line's terms and `creditTopUp` reads it from there, so a later change to the
 * offer doesn't alter orders already made.
 */
import { changeBalance } from '../../payments/index.ts';
import type { Records } from '../../records/index.ts';
import { createOrder } from '../orders/createOrder.ts';
import { linesOf, type Order } from '../orders/order.ts';

interface TopUp {
  /** This and the gift are in fen. */
  price: number;
  gift?: number;
  /**
   * Absent when the member typed the amount, as no product is behind it.
   */
  product_uuid?: string;
}

/**
 * A price of 10000 with a gift of 500 is named '余额充值 100 元（赠送 5 元）'; without a gift the bracket is
 * dropped. The name later serves as the remark on the balance change.
 */
export function orderTopUp(records: Records, siteuser_id: number, { price, gift = 0, product_uuid }: TopUp): Order {
  const line = {
    product_uuid,
    product_type: 'qorcharge',
    product_name: `余额充值 ${price / 100} 元${gift > 0 ? `（赠送 ${gift / 100} 元）` : ''}`,
    product_image: 'wallet/top-up.svg',
    product_price: price,
    product_quantity: 1,
    terms: { gift },
  };
  return createOrder(records, { siteuser_id, type: 'qorcharge', lines: [line] });
}

export function creditTopUp(records: Records, order: Order): void {
  const { type, siteuser_id, price } = order.data;
  // The listener gets other paid orders too, and those must not touch the balance.
  if (type !== 'qorcharge') return;
  // The first line is enough, as `orderTopUp` makes exactly one.
  const [{ data: line }] = linesOf(records, order);
  // Price and gift arrive as a single change: 10000 and 500 give one entry of 10500.
  changeBalance(records, siteuser_id, {
    type: 'system',
    money: price + Number(line.terms.gift ?? 0),
    remark: line.product_name,
  });
}
