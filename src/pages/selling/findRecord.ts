import type { DarurVykProxy } from '../../runtime/proxy';
import { listKwargs, rowsOf, type DataRecord, type ListReply } from '../common/records';

/** The first record that a list method finds, or null. A refusal is no "none": it throws. */
export async function findRecord<Data>(
  vyk: DarurVykProxy,
  method: string,
  filters: object,
  limit = 1,
): Promise<DataRecord<Data> | null> {
  const reply: ListReply<Data> = await vyk.app.run(method, listKwargs({ limit, filters }));
  if (reply.status === 'error') throw new Error(`${method} was refused: ${reply.message}`);
  return rowsOf(reply)[0] ?? null;
}
