import type { Filters, MethodName } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { listRecords } from './listRecords';
import { listKwargs, type DataRecord } from './records';

/** The first record that a list method finds, or null. A refusal is no "none": it throws. */
export async function findRecord<Data>(
  vyk: DarurVykProxy,
  method: MethodName,
  filters: Filters,
  limit = 1,
): Promise<DataRecord<Data> | null> {
  const [first] = await listRecords<Data>(vyk, method, listKwargs({ limit, filters }));
  return first ?? null;
}
