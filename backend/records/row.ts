import { createHash } from 'node:crypto';
import type { Grant } from './fields.ts';
import type { AnyData, Table } from './table.ts';

/** A record as it is stored: without relations and captions, which it gets on its way out. */
export interface Row<Data = AnyData> {
  id: number;
  uuid: string;
  /** Times are UTC+8 texts without a zone letter. */
  created: string;
  last_modified: string;
  data: Data;
}

/** Records that were read together. What is asked of one of them is read for all, so no list costs a query a row. */
export interface Batch {
  rows: Row[];
  /** What has been read for them, and at which revision of the data. */
  known: Map<string, { revision: number; value: unknown }>;
}

/**
 * Where a record's `data` comes from. It lies in the data under a symbol, which `...` copies and JSON leaves out,
 * so the way out knows a record in whatever shape a method answers it.
 */
export interface Origin {
  table: Table;
  row: Row;
  batch: Batch;
  grant?: Grant;
}

/** A symbol for each table, so that the fields of two records can be laid over each other. */
const markOf = (table: Table) => Symbol.for(`record of ${table.name}`);

export function markRows(table: Table, rows: Row[]): Row[] {
  const batch: Batch = { rows: [...rows], known: new Map() };
  const mark = markOf(table);
  for (const row of rows) Object.assign(row.data, { [mark]: { table, row, batch } satisfies Origin });
  return rows;
}

export const originsOf = (data: object): Origin[] =>
  Object.getOwnPropertySymbols(data).map((mark) => Reflect.get(data, mark));

export function originOf({ data }: Row<object>): Origin {
  const [origin] = originsOf(data);
  if (!origin) throw new Error('This is no stored record: pass one that `records` has answered.');
  return origin;
}

/** The record for a method to answer when its caller shall see more, or less, of it than a stranger does. */
export function shownAs<Data extends object>(row: Row<Data>, grant: Grant): Row<Data> {
  const origin = originOf(row);
  return { ...row, data: { ...row.data, [markOf(origin.table)]: { ...origin, grant } } };
}

/** Follows the content, since two writes can fall into the same millisecond. */
export const versionOf = ({ data }: Row) =>
  createHash('sha256').update(JSON.stringify(data)).digest('hex').slice(0, 16);
