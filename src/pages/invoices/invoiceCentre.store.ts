/*
 * Holds the invoice list with its tab filter, and the merge mode in which several rows are picked
 * for one application. Loading and paging come from `pagedList`, which takes the filters as call
 * arguments and passes reply rows through `toRow`. In merge mode a tap flips a row's `is_active`;
 * `openpiaos` then leaves the flipped rows in the globals and opens the application page.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { onceAtATime, pagedList, pagedState, passesChecks, type PagedState } from '../common/behaviours';
import { toEntry } from '../common/records';
import { MERGED_ROWS, type InvoiceRow, type InvoiceState } from './invoice';

declare global {
  interface RouteParams {
    qorpiao_itemlist: { order_uuid: string };
  }
}

export const tabs: { id: InvoiceState | null; name: string }[] = [
  { id: null, name: '全部' },
  { id: 'toopen', name: '待开票' },
  { id: 'apply', name: '申请中' },
  { id: 'success', name: '已开票' },
  { id: 'refuse', name: '已拒绝' },
];

interface InvoiceCentreState extends PagedState<InvoiceRow> {
  activeTab: InvoiceState | null;
  /** Sent whole: null sets no condition. */
  filters: { data__order_uuid: string | null; data__state: InvoiceState | null };
  /** Merge mode. */
  openpiao: boolean;
}

const initialState: InvoiceCentreState = {
  ...pagedState(16),
  activeTab: null,
  filters: { data__order_uuid: null, data__state: null },
  openpiao: false,
};

/**
 * Compares by id, because a reload builds new row objects. A missing `is_active` counts as marked,
 * just as false does.
 */
const isMarked = (id: number) => (row: InvoiceRow) => row.id === id && !row.is_active;

export const invoiceCentreStore = (vyk: PageProxy<'qorpiao_itemlist'>) =>
  defineStore(initialState, {
    ...pagedList<InvoiceCentreState>(vyk, {
      method: 'qorpiao_item_web.list',
      needsLogin: true,
      // With `||` an empty `order_uuid` becomes null as well, so it sets no condition.
      before: ({ commit }) => commit('setState', { 'state.filters.data__order_uuid': vyk.query.order_uuid || null }),
      kwargs: ({ filters }) => ({ filters }),
      // The marks for merging outlast a reload, until their rows have been applied for.
      toRow: (row, { items }) => ({
        ...toEntry(row),
        is_active: row.data.state === 'toopen' && items.some(isMarked(row.id)) ? false : row.is_active,
      }),
    }),

    handleChangeTab({ commit, dispatch }, { context }: BoundEvent<{ eventData: (typeof tabs)[number] }>) {
      const { id } = context.eventData;
      // Tab and filter change in one commit ahead of the refresh, so the request already carries
      // the new state: `apply` sends `data__state: 'apply'`, the first tab sends null.
      commit('setState', { 'state.activeTab': id, 'state.filters.data__state': id });
      return dispatch('refresh');
    },

    // Leaving merge mode keeps the marks, so they are there again when it is next switched on.
    model: ({ state, commit }) => commit('setState', { 'state.openpiao': !state.openpiao }),

    goHreforselect: onceAtATime(async (store, { context }: BoundEvent<{ eventData: InvoiceRow }>) => {
      if (!(await vyk.app.wxLogin())) return;
      const { id, uuid, data } = context.eventData;
      if (!store.state.openpiao) {
        return vyk.app.goToPappUrl(data.state === 'toopen' ? 'qorpiao_apply' : 'qorpiao_itemdetail', { uuid });
      }
      // By id: merge mode draws only some of the rows.
      const toggle = (row: InvoiceRow) => (row.id === id ? { ...row, is_active: !row.is_active } : row);
      store.commit('setState', { 'state.items': store.state.items.map(toggle) });
    }),

    openpiaos({ state }) {
      // `filter` keeps the order of the list, whatever the order of the taps. With fewer than two
      // rows the action ends before the globals are touched.
      const selected = state.items.filter((row) => !row.is_active);
      if (!passesChecks(vyk, [[selected.length > 1, '请至少选择两张发票进行合并开票']])) return;
      // Set before the page opens, so that the rows are in place when it looks for them.
      vyk.setGlobalLocals(MERGED_ROWS, selected);
      vyk.app.goToPappUrl('qorpiao_apply');
    },
  });

export type InvoiceCentreProps = PageProps<typeof invoiceCentreStore>;
