import type { DarurVykProxy } from '../../runtime/proxy';
import { findHanded } from '../common/records';

/** The first load takes the list's copy of the record; every later one asks the backend. */
export const takeByUuid = <Data>(vyk: DarurVykProxy, source: { method: string; local: string }, uuid: string) =>
  findHanded<Data>(vyk, { ...source, isCleared: true, matches: (record) => record.uuid === uuid, filters: { uuid } });
