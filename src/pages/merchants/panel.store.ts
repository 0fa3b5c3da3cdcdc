/*
 * Loads the user's own store for the merchant panel and switches it between open and paused. Both
 * paths end in `loadItem`, so what the page shows comes from a fresh reply and not from a local
 * guess. Without a store the item stays null and an alert tells the user that the page is for
 * merchants.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { isGranted, loadState, onceAtATime, pageLoad, write, type LoadState } from '../common/behaviours';
import type { Merchant, MerchantData } from '../common/products/merchant';
import { recordOf, type RecordReply } from '../common/records';

interface PanelState extends LoadState {
  ready: boolean;
  item: Merchant | null;
}

const initialState: PanelState = { ...loadState, ready: false, item: null };

export const panelStore = (vyk: DarurVykProxy) => {
  async function loadItem({ commit }: StoreContext<PanelState>) {
    const reply = await vyk.app.run<RecordReply<MerchantData>>('qorstore_store_admin.get_store_info', {});
    isGranted(vyk, reply, '操作错误(action6)');
    const item = recordOf(reply);
    commit('setState', { 'state.item': item });
    if (!item) vyk.alert('提示', '仅限商家查看该页面');
  }

  return defineStore(initialState, {
    ...pageLoad<PanelState>(vyk, { flag: 'ready', needsLogin: true, load: loadItem }),

    changeState: onceAtATime(async (context: StoreContext<PanelState>) => {
      // There is nothing to switch without a store, so no request goes out.
      const { item } = context.state;
      if (!item) return;
      // The target state: "open" becomes "pause", and anything else, a missing state included,
      // becomes "open".
      const state = item.data.state === 'open' ? 'pause' : 'open';
      await write(vyk, {
        send: () => vyk.app.run('qorstore_web.change_state', { state }),
        fallback: '操作错误(action12)',
        success: state === 'open' ? '开始营业了，加油哦' : '辛苦了，请好好休息一下吧~',
        // Reading the record again also renews `_state_display`, which the page shows beside the
        // button.
        reload: () => loadItem(context),
      });
    }),

    changeInfo: () => vyk.app.goToPappUrl('qorstore_apply', {}, { redirectTo: false }),
  });
};

export type PanelProps = PageProps<typeof panelStore>;
