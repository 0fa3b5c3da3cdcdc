/*
 * Loads the invoice named by the route into `item` and serves the actions of the page that shows
 * it. `load` runs through `pageLoad` with `ready` as its flag; applying and opening the order then
 * read the committed item, while a download takes its file from the event.
 */
import { settings } from '../../config/settings';
import { copyText } from '../../platform/clipboard';
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { existing, loadState, onceAtATime, pageLoad, type LoadState } from '../common/behaviours';
import { recordOf, type RecordReply } from '../common/records';
import type { Invoice, InvoiceData, InvoiceFile } from './invoice';

declare global {
  interface RouteParams {
    qorpiao_itemdetail: { uuid: string };
  }
}

interface InvoiceDetailState extends LoadState {
  ready: boolean;
  item: Invoice | null;
}

const initialState: InvoiceDetailState = { ...loadState, ready: false, item: null };

export const invoiceDetailStore = (vyk: PageProxy<'qorpiao_itemdetail'>) =>
  defineStore(initialState, {
    ...pageLoad<InvoiceDetailState>(vyk, {
      flag: 'ready',
      async load({ commit }) {
        // An empty uuid falls back to the sample invoice too, not just a missing one.
        const uuid = vyk.query.uuid || settings.sampleInvoice;
        const reply = await vyk.app.run<RecordReply<InvoiceData>>('qorpiao_item_admin.get_item_detail', { uuid });
        commit('setState', { 'state.item': existing(recordOf(reply)) });
      },
    }),

    gotoApply: ({ state }) => vyk.app.goToPappUrl('qorpiao_apply', { uuid: state.item?.uuid }),

    orderdetail({ state }) {
      // Without an item, or with a null `order_uuid`, the tap does nothing.
      const uuid = state.item?.data.order_uuid;
      if (uuid) vyk.app.goToPappUrl('qororder_orderdetail', { uuid });
    },

    back: () => vyk.navigateBack(),

    download: onceAtATime(async (_, { context }: BoundEvent<{ eventData: InvoiceFile }>) => {
      const url = context.eventData.data?.url;
      // A missing or empty url skips the copy and ends in the same failure message as a copy that
      // did not work.
      const isCopied = url && (await copyText(url));
      vyk.showToast({ title: isCopied ? '已成功复制链接,请于浏览器打开' : '复制失败', icon: 'none', duration: 1500 });
    }),
  });

export type InvoiceDetailProps = PageProps<typeof invoiceDetailStore>;
