import type { Caller } from './caller.ts';
import type { Row } from './row.ts';
import type { Records } from './store.ts';
import type { AnyData, Table } from './table.ts';
import type { Where } from './where.ts';

export interface RuleContext {
  records: Records;
  caller: Caller;
}

export interface View extends RuleContext {
  /** Whether the caller sees this field of the record. What is derived from a private field must ask. */
  sees(field: string): boolean;
  /** Runs `load` once for a whole answer, however many records ask for it. */
  once<Value>(load: (context: RuleContext) => Value): Value;
}

interface Write<Data> {
  /** The record as it will be saved. */
  data: Data;
  /** The stored record; null for a new one. */
  before: Row<Data> | null;
}

interface Hooks<Data> {
  /** What time alone brings about. Before anything is read or used, `run` takes each record that is `due` further. */
  settle?: { due(now: string): Where<Data>; run(row: Row<Data>, records: Records): void };
  /** Stored fields that follow from the others, worked out at every write. Lists can filter by them. */
  compute?(write: Write<Data>, records: Records): Partial<Data>;

  /** Values that are answered in `data`, and beside it. Records among them are shown like any other. */
  derived?(row: Row<Data>, view: View): object;
  beside?(row: Row<Data>, view: View): object;
  /** Other people's records that the caller reads as their owner does; null for none. */
  sharedWith?(context: RuleContext): Where<Data> | null;

  /** Around the generic writes. They refuse by throwing `Refused`; `beforeWrite` may answer fields to set. */
  beforeWrite?(write: Write<Data>, context: RuleContext): Partial<Data> | void;
  afterWrite?(row: Row<Data>, context: RuleContext): void;
  beforeDelete?(row: Row<Data>, context: RuleContext): void;
}

export interface Rules extends Hooks<AnyData> {
  table: Table;
}

/**
 * What a table does, apart from what it holds: so tables import no code and never need each other,
 * and any feature can add rules to another's table.
 */
export const defineRules = <Data>(table: Table<Data>, hooks: NoInfer<Hooks<Data>>) => ({ table, ...hooks }) as Rules;
