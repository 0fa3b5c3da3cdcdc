/*
 * Keeps each store's average spend up to date. For the stores with lines in an order,
 * `updateAverageSpend` works the figure out again from all paid lines and writes it to the
 * merchant. The feature registers it on `orderPaid`.
 */
import type { Records } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { merchantTable } from '../merchants/tables.ts';
import { isPaid, linesOf, type Order } from '../orders/order.ts';
import { lineTable, orderTable } from '../orders/tables.ts';

/** What a buyer has paid at the store on average, without freight, to the whole yuan. */
function averageSpend(records: Records, store_uuid: string): number {
  const paid = records
    .all(lineTable, { store_uuid })
    .filter((line) => isPaid(records.related(line, 'order_uuid', orderTable)!));
  // A set, so someone with several lines counts once. It must not be empty, as 0 / 0 gives NaN.
  const buyers = new Set(paid.map(({ data }) => data.siteuser_id));
  // Dividing by 100 before rounding and multiplying after gives whole yuan in fen: 10000 and 5050
  // from two buyers make 7525, then 75.25, 75 and 7500.
  return Math.round(sum(paid.map(({ data }) => data.paid_price)) / buyers.size / 100) * 100;
}

export function updateAverageSpend(records: Records, order: Order): void {
  // An order can hold several lines of one store; the set updates that store once.
  for (const uuid of new Set(linesOf(records, order).map(({ data }) => data.store_uuid))) {
    const store = records.get(merchantTable, uuid);
    if (store) records.update(merchantTable, store, { avg_price: averageSpend(records, store.uuid) });
  }
}
