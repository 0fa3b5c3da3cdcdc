import type { DataOf, Records, RowOf, Where } from '../../records/index.ts';
import { parcelTable } from '../orders/tables.ts';
import { refundTable } from './tables.ts';

export type Refund = RowOf<typeof refundTable>;

/** The buyer sends the goods back before the request is settled. */
export const needsReturn = ({ data }: Refund) => data.type === 'refund' || data.type === 'exchange';

export const returnParcelOf = (records: Records, { uuid }: Refund) =>
  records.find(parcelTable, { refund_uuid: uuid, type: 'tocompany' });

/** Whether the company has yet to settle a request: a user's, or one for an order or its line. */
export const hasOpenRequest = (records: Records, whose: Where<DataOf<typeof refundTable>>): boolean =>
  records.count(refundTable, { ...whose, state: { in: ['open', 'doing'] } }) > 0;
