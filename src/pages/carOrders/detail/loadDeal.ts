import type { DarurVykProxy } from '../../../runtime/proxy';
import { findByUuid, type DealTable } from '../findByUuid';

/** The record of a detail page, which says so and leaves when there is none. Without a uuid the page stays, blank. */
export async function loadDeal<Data>(vyk: DarurVykProxy, table: DealTable, uuid: string | undefined) {
  const deal = await findByUuid<Data>(vyk, table, uuid, 1);
  if (deal === undefined) throw new Error(`The list of ${table} was refused.`);
  if (uuid && !deal) {
    vyk.showToast({ title: '加载错误', icon: 'none', duration: 1500 });
    vyk.navigateBack();
  }
  return deal;
}
