import type { Records, RowOf } from '../../records/index.ts';
import { parcelTable } from '../orders/tables.ts';
import type { refundTable } from './tables.ts';

export type Refund = RowOf<typeof refundTable>;

/** The buyer sends the goods back before the request is settled. */
export const needsReturn = ({ data }: Refund) => data.type === 'refund' || data.type === 'exchange';

export const returnParcelOf = (records: Records, { uuid }: Refund) =>
  records.find(parcelTable, { refund_uuid: uuid, type: 'tocompany' });
