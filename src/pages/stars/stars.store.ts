/*
 * Keeps the member's starred items as a paged list, narrowed by the type of the active tab. The
 * tabs are loaded by a step handed to the shared list behaviour as `before`, since the arguments
 * of the list request depend on which tab is active. A tap on an item either opens its link or
 * says that it can't be opened.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { grantedRows, pagedList, type PagedState, pagedState, type Tab } from '../common/behaviours';
import type { DataRecord, Related } from '../common/records';

/** A product or a store that the member keeps. */
export type Star = DataRecord<{
  name?: string;
  vykhref?: string;
  _item_type?: string;
  item_uuid__toone?: Related<{ name?: string; image?: string; price?: number; vykhref?: string }>;
}>;

interface StarsState extends PagedState<Star> {
  tabs: Tab[];
  activeTab: Tab['id'];
}

const initialState: StarsState = { ...pagedState(16), tabs: [], activeTab: '' };

/**
 * The star's own link wins, then that of the linked item. `||` lets an empty string fall through
 * too. The result may be empty, so callers test it.
 */
export const hrefOf = ({ data }: Star) => data.vykhref || data.item_uuid__toone?.data?.vykhref;

export const starsStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<StarsState, 'loadTabs'>(vyk, {
      method: 'qorstar_star_web.list',
      // With no active tab the filter is empty and stars of every type are asked for.
      kwargs: ({ activeTab }) => ({ aggs: {}, filters: activeTab ? { data__item_type: activeTab } : {}, order_by: [] }),
      before: ({ dispatch }) => dispatch('loadTabs'),
    }),

    // A tab that is already active stays so on a reload. Otherwise the first one is taken, or ''
    // when there are none.
    async loadTabs({ state, commit }) {
      const tabs = grantedRows(await vyk.app.run<Tab[]>('qorstar_star_web.list_tabs', { filters: {} }));
      commit('setState', { 'state.tabs': tabs, 'state.activeTab': state.activeTab || (tabs[0]?.id ?? '') });
    },

    clickItem(_context, { context: { eventData: star } }: BoundEvent<{ eventData: Star }>) {
      const href = hrefOf(star);
      if (href) vyk.goToHref(href);
      else vyk.showToast({ title: '此收藏不可访问', icon: 'none', duration: 1500 });
    },
  });

export type StarsProps = PageProps<typeof starsStore>;
