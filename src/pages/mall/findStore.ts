import type { DarurVykProxy } from '../../runtime/proxy';
import type { Merchant, MerchantData } from '../common/products/merchant';
import { listKwargs, listRecords } from '../common/records';

/** The global local in which a product's page leaves its store for the store's page. */
export const HANDED_STORES = 'qorstore_web_list';

declare global {
  interface GlobalLocals {
    [HANDED_STORES]: Merchant[];
  }
}

/** The store with this uuid, as a list of one or none. A refusal rejects. */
export const findStore = (vyk: DarurVykProxy, uuid: string) =>
  listRecords<MerchantData>(vyk, 'qorstore_web.list', listKwargs({ limit: 1, filters: { uuid } }));
