import type { DarurVykProxy } from '../../../runtime/proxy';
import { isRefusal } from '../../../runtime/refusal';
import { listKwargs, rowsOf, type DataRecord, type ListReply } from '../../common/records';
import type { DealTable } from '../carOrder';

/** Null when there is no such record, undefined when the backend refuses. An empty filter would find any record. */
export async function findByUuid<Data>(
  vyk: DarurVykProxy,
  table: DealTable,
  uuid: string | undefined,
): Promise<DataRecord<Data> | null | undefined> {
  if (!uuid) return null;
  const kwargs = listKwargs({ limit: 10, filters: { uuid } });
  const reply = await vyk.app.run<ListReply<Data>>(`${table}_admin.list`, kwargs);
  return isRefusal(reply) ? undefined : (rowsOf(reply)[0] ?? null);
}
