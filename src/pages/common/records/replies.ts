import { granted, type Refusal, type Success } from '../../../runtime/refusal';
import type { DataRecord } from './records';

/** A page of a list, of records or of flat rows. */
export interface PageReply<Row> extends Success {
  objects?: Row[];
  meta?: { offset: number; total_count?: number };
  /** Set by a list that is paged on the phone, where a short page need not be the last. */
  isLast?: boolean;
}

/** What a method answers that reads or writes one record. */
export interface RecordReply<Data> extends Success {
  object?: DataRecord<Data> | null;
}

/** The record of an answer; null when the backend has none. A refusal throws. */
export function recordOf<Data>(reply: RecordReply<Data> | Refusal): DataRecord<Data> | null {
  const { object } = granted(reply);
  return object?.data ? object : null;
}
