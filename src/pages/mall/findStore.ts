import type { DarurVykProxy } from '../../runtime/proxy';
import type { MerchantData } from '../common/products/merchant';
import { listKwargs, rowsOf, type ListReply } from '../common/records';

/** The global local in which a product's page leaves its store for the store's page. */
export const HANDED_STORES = 'qorstore_web_list';

/** The store with this uuid, as a list of one or none. */
export async function findStore(vyk: DarurVykProxy, uuid: string) {
  const reply: ListReply<MerchantData> = await vyk.app.run(
    'qorstore_web.list',
    listKwargs({ limit: 1, filters: { uuid } }),
  );
  return rowsOf(reply);
}
