import type { DataOf, Records, RowOf, Where } from '../../records/index.ts';
import { linesOf, type Order, type OrderLine } from '../orders/order.ts';
import { parcelTable } from '../orders/tables.ts';
import { refundKinds, refundTypes } from './kinds.ts';
import { refundTable } from './tables.ts';

export type Refund = RowOf<typeof refundTable>;

export const kindOf = ({ data }: Refund) => refundKinds[data.type];

const payingTypes = refundTypes.filter((type) => refundKinds[type].pays === 'line');

const isRefunded = (records: Records, { uuid }: OrderLine): boolean =>
  records.count(refundTable, { orderitem_uuid: uuid, state: 'done', type: { in: payingTypes } }) > 0;

/** The lines whose price has not gone back to the buyer. */
export const keptLinesOf = (records: Records, order: Order): OrderLine[] =>
  linesOf(records, order).filter((line) => !isRefunded(records, line));

/** The one request that counts for an order's line. */
export const requestFor = (records: Records, orderitem_uuid: string | undefined): Refund | null =>
  records.find(refundTable, { orderitem_uuid, is_replaced: false });

/**
 * Whether the buyer may ask again. Goods that were exchanged, or whose freight went back, can still prove broken; so can
 * those for which a refund was refused before they left, or on their way.
 */
export function isOver(refund: Refund, order: Order): boolean {
  const { state, refused_in } = refund.data;
  return state === 'closed' ? refused_in !== order.data.state : state === 'done' && kindOf(refund).pays !== 'line';
}

export const returnParcelOf = (records: Records, { uuid }: Refund) =>
  records.find(parcelTable, { refund_uuid: uuid, type: 'tocompany' });

/** Whether the company has yet to settle a request: a user's, or one for an order or its line. */
export const hasOpenRequest = (records: Records, whose: Where<DataOf<typeof refundTable>>): boolean =>
  records.count(refundTable, { ...whose, state: { in: ['open', 'doing'] } }) > 0;
