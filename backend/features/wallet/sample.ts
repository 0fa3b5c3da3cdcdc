/*
 * Puts six top-ups on offer and gives the sample member five paid orders and one left open. The
 * orders go through `submit_charge`, and paying them credits 49490 fen in all, gifts included.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { keepOpen, payOnline } from '../orders/sampleOrders.ts';
import { topUpTable } from './tables.ts';

/**
 * Price and gift in fen: [10000, 500] costs 100 yuan and brings 105. The orders below refer to
 * these rows by position, so a new row belongs at the end.
 */
const offers = [
  [1990, 0],
  [5000, 0],
  [10000, 500],
  [20000, 1500],
  [50000, 5000],
  [100000, 12000],
];

export function seedWallet(seeder: Seeder): void {
  const { records, member } = seeder;
  const products = offers.map(([price, credit_price]) => seeder.add(topUpTable, { price, credit_price }));
  // A function, so that each order is created inside `seeder.at` and not while the list is set up.
  const order = (index: number) =>
    member.run('qorcharge_user.submit_charge', { charge_product_uuid: products[index].uuid }).order;
  // All after the order that took the member's whole balance, which would have taken them along.
  for (const [index, daysAgo] of [
    [2, 29],
    [1, 27],
    [3, 26],
    [0, 17],
    [2, 6],
  ])
    seeder.at(seeder.daysAgo(daysAgo, '19:05'), () => payOnline(records, order(index)));
  // The 200 yuan offer, ordered yesterday and never paid, so it adds nothing to the balance.
  seeder.at(seeder.daysAgo(1, '21:30'), () => keepOpen(seeder, order(3)));
}
