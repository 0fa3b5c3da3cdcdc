import type { Filters, MethodName } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { findRecord } from './findRecord';
import { rowsOf, type DataRecord } from './records';

interface Search<Data> {
  /** What the list has left, if anything. */
  handed: DataRecord<Data>[] | undefined;
  matches: (record: DataRecord<Data>) => boolean;
  /** The list's method, and what narrows it to the record. */
  method: MethodName;
  filters: Filters;
}

/** A record that a list page has handed on, or else the backend's; null when there is none. A refusal rejects. */
export async function findHanded<Data>(vyk: DarurVykProxy, search: Search<Data>): Promise<DataRecord<Data> | null> {
  const { handed, matches, method, filters } = search;
  return rowsOf({ objects: handed }).find(matches) ?? findRecord<Data>(vyk, method, filters);
}
