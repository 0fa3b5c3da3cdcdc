import type { MethodName } from '../../../runtime/methodNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { findRecord } from './findRecord';
import { rowsOf, type DataRecord } from './records';

interface Search<Data> {
  /** The global local in which the list leaves its records. */
  local: string;
  /** The list's records serve one load only, found or not. */
  isCleared?: boolean;
  matches: (record: DataRecord<Data>) => boolean;
  /** The list's method, and what narrows it to the record. */
  method: MethodName;
  filters: object;
}

/** A record that a list page has handed on, or else the backend's; null when there is none. A refusal rejects. */
export async function findHanded<Data>(vyk: DarurVykProxy, search: Search<Data>): Promise<DataRecord<Data> | null> {
  const { local, isCleared, matches, method, filters } = search;
  const objects = vyk.getGlobalLocals<DataRecord<Data>[] | undefined>(local);
  if (isCleared) vyk.setGlobalLocals(local, undefined);
  const handed = rowsOf({ objects }).find(matches);
  return handed ?? findRecord<Data>(vyk, method, filters);
}
