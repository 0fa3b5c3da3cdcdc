import type { MethodName, SortKey } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { rowsOf, type DataRecord } from './records';

/** The order that staff have given to a table's records. */
export const STAFF_ORDER: SortKey[] = ['data__order__float', '-id'];

/** The records of a list that is not paged. A refusal rejects: it is no empty list. */
export const listRecords = async <Data>(
  vyk: DarurVykProxy,
  method: MethodName,
  kwargs: Record<string, unknown>,
): Promise<DataRecord<Data>[]> => rowsOf(await vyk.app.run(method, kwargs));
