import type { DataRecord } from './records';

/** What a list keeps of a record, and hands on: its identity and a copy of its data. */
export const toEntry = <Data>({ id, uuid, data }: DataRecord<Data>): DataRecord<Data> => ({
  id,
  uuid,
  data: { ...data },
});
