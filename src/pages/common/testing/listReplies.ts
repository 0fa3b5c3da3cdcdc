import type { DataRecord } from '../records/records';

/** Records with the ids 1, 2, ... and the uuids "uuid-1", "uuid-2", ... */
export const makeRecords = <Data = object>(count: number, dataOf?: (id: number) => Data): DataRecord<Data>[] =>
  Array.from({ length: count }, (_, index) => {
    const id = index + 1;
    return { id, uuid: `uuid-${id}`, data: dataOf?.(id) ?? ({} as Data) };
  });

/** A list method that pages through `rows`, as they are at each call. */
export const pagesOf =
  <Row>(rows: Row[]) =>
  ({ limit, offset }: { limit: number; offset: number }) => ({
    objects: rows.slice(offset, offset + limit),
    meta: { offset, total_count: rows.length },
  });
