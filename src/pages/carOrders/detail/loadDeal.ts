import type { DarurVykProxy } from '../../../runtime/proxy';
import { findRecord } from '../../common/records';
import type { DealTable } from '../carOrder';

/** The record of a detail page, which says so and leaves when there is none. Without a uuid the page stays, blank. */
export async function loadDeal<Data>(vyk: DarurVykProxy, table: DealTable, uuid: string | undefined) {
  if (!uuid) return null;
  const deal = await findRecord<Data>(vyk, `${table}_admin.list`, { uuid });
  if (!deal) {
    vyk.showToast({ title: '加载错误', icon: 'none', duration: 1500 });
    vyk.navigateBack();
  }
  return deal;
}
