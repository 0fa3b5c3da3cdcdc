import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { findHanded, type DataRecord } from '../common/records';

/** Only a page's first load takes the list's copy: a late answer to the list may hand over one that is out of date. */
export function recordLoader<Data>(
  vyk: DarurVykProxy,
  method: MethodName,
  takeHanded: () => DataRecord<Data>[] | undefined,
) {
  let loads = 0;
  return (uuid: string) => {
    const isFirst = (loads += 1) === 1;
    return findHanded<Data>(vyk, {
      handed: takeHanded(),
      matches: (record) => isFirst && record.uuid === uuid,
      method,
      filters: { uuid },
    });
  };
}
