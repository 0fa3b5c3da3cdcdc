import type { DarurVykProxy } from '../../../runtime/proxy';
import { rowsOf, type DataRecord, type ListReply } from './records';

/** The order that staff have given to a table's records. */
export const STAFF_ORDER = ['data__order__float', '-id'];

/** The records of a list that is not paged. A refusal rejects: it is no empty list. */
export async function listRecords<Data>(
  vyk: DarurVykProxy,
  method: string,
  kwargs: Record<string, unknown>,
): Promise<DataRecord<Data>[]> {
  const reply: ListReply<Data> = await vyk.app.run(method, kwargs);
  if (!Array.isArray(reply?.objects)) throw new Error(`The list was refused: ${reply?.message}`);
  return rowsOf(reply);
}
