import type { DarurVykProxy } from '../../runtime/proxy';
import { listKwargs, type DataRecord, type ListReply } from '../common/records';

export type DealTable = 'sale_car' | 'car_order';

/** Null when there is no such record, undefined when the backend refuses. An empty filter would find any record. */
export async function findByUuid<Data>(
  vyk: DarurVykProxy,
  table: DealTable,
  uuid: string | undefined,
  limit = 10,
): Promise<DataRecord<Data> | null | undefined> {
  if (!uuid) return null;
  const reply: ListReply<Data> = await vyk.app.run(`${table}_admin.list`, listKwargs({ limit, filters: { uuid } }));
  return reply.objects && (reply.objects[0] ?? null);
}
