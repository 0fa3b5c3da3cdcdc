import type { Records } from '../../records/index.ts';
import { orderKinds } from '../orders/kinds.ts';
import type { Order } from '../orders/order.ts';
import { lineTable, orderTable } from '../orders/tables.ts';
import { criterionTable, reviewTagTable } from './tables.ts';

/** Top-ups and cards are nothing to review. */
export const isReviewable = ({ data }: Order) => data.state === 'success' && !orderKinds[data.type].isInstant;

/** Newest first, reviewed or not. */
export function reviewableLines(records: Records, siteuser_id: number) {
  const orders = records.all(orderTable, { siteuser_id, state: 'success' }).filter(isReviewable);
  return records.all(lineTable, { order_uuid: { in: orders.map(({ uuid }) => uuid) } }, { order: ['-created', 'id'] });
}

/** The criteria and tags that are offered for a kind of product. */
export const configOf = (records: Records, item_type: string | null | undefined) => ({
  items: records.all(criterionTable, { item_type }),
  tags: records.all(reviewTagTable, { item_type }),
});
