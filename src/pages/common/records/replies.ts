import type { Outcome } from '../../../net/api';
import { isRefusal } from '../behaviours/isGranted';
import type { DataRecord } from './records';

/** A page of a list, of records or of flat rows. One without `objects` is a refusal, not an empty list. */
export interface PageReply<Row> extends Outcome {
  objects?: Row[];
  meta?: { offset: number; total_count?: number };
  /** Set by a list that is paged on the phone, where a short page need not be the last. */
  isLast?: boolean;
}

/** What a method answers that reads or writes one record. */
export interface RecordReply<Data> extends Outcome {
  object?: DataRecord<Data> | null;
}

/** The record that a page can't do without; a refusal fails its load. Null when the backend has none. */
export function recordOf<Data>(reply: RecordReply<Data> | null | undefined): DataRecord<Data> | null {
  if (isRefusal(reply)) throw new Error(`The record was refused: ${reply?.message}`);
  return reply?.object?.data ? reply.object : null;
}
