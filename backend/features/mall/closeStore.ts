import type { Records } from '../../records/index.ts';
import { merchantTable } from '../merchants/tables.ts';
import { productTable } from './tables.ts';

/** Takes a user's store and its goods out of the mall for good, as nobody will send them any more. */
export function closeStore(records: Records, siteuser_id: number): void {
  const store = records.find(merchantTable, { siteuser_id });
  if (!store) return;
  records.update(merchantTable, store, { state: 'close', apply_state: 'refuse', change: null });
  for (const product of records.all(productTable, { store_uuid: store.uuid }))
    records.update(productTable, product, { is_onsale: false });
}
