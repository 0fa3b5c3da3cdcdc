import { days, later } from '../../clock.ts';
import type { Seeder } from '../../sample/seeder.ts';
import { payOnline } from '../orders/sampleOrders.ts';
import { orderTable } from '../orders/tables.ts';
import { topUpTable } from './tables.ts';
import { orderTopUp } from './topUp.ts';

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
  const order = (index: number) => {
    const { uuid, data } = products[index];
    return orderTopUp(records, member.siteuserId, { price: data.price, gift: data.credit_price, product_uuid: uuid });
  };
  for (const [index, daysAgo] of [
    [2, 48],
    [1, 37],
    [3, 26],
    [0, 17],
    [2, 6],
  ])
    seeder.at(seeder.daysAgo(daysAgo, '19:05'), () => payOnline(records, order(index)));
  seeder.at(seeder.daysAgo(1, '21:30'), () => records.update(orderTable, order(3), { pay_end_date: later(days(7)) }));
}
