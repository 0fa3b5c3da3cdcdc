/*
 * Keeps the typed word, the search history and the category shortcuts of the product search page.
 * Loading starts two requests together: the history from page storage and the shortcuts from
 * `loadCategories`. A confirmed word goes into the state first, then into storage, and then to the
 * results page as `query`. `clickItem` opens the same page but leaves the history as it is.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type EventData } from '../../runtime/store';
import { goToHref } from '../common/account/goToHref';
import { isConfirmed, together } from '../common/behaviours';
import { loadCategories, toShortcut } from './categories';

export const HISTORY_KEY = 'search:history:qorprod_search';

interface SearchedWord {
  /** When it was first searched. */
  id: number;
  name: string;
}

declare global {
  interface PageStorage {
    [HISTORY_KEY]: SearchedWord[];
  }
}

interface ProductSearchState {
  value: string;
  /** Oldest first. */
  history: SearchedWord[];
  categoryTree: { id: string; name: string }[];
}

const initialState: ProductSearchState = { value: '', history: [], categoryTree: [] };

export const productSearchStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    onLoad: ({ dispatch }) => together(dispatch('loadHistory'), dispatch('loadCategorys')),

    async loadHistory({ commit }) {
      const stored = await vyk.getStorage(HISTORY_KEY);
      // `clearHistory` leaves null in storage, so whatever is not an array counts as an empty
      // history.
      commit('setState', { 'state.history': Array.isArray(stored) ? stored : [] });
    },

    async loadCategorys({ commit }) {
      commit('setState', { 'state.categoryTree': (await loadCategories(vyk)).map(toShortcut) });
    },

    handleChange: ({ commit }, { data }: BoundEvent<EventData, { detail: { value: string } }>) =>
      commit('setState', { 'state.value': data.detail.value }),

    async handleConfirm({ state, commit }) {
      const query = state.value.trim();
      // A value of blanks alone trims to nothing and is neither kept nor searched for.
      if (!query) return;
      // A word searched again keeps its old place and `id`. Names are compared exactly, so "Oil"
      // and "oil" make two entries.
      if (!state.history.some(({ name }) => name === query)) {
        commit('setState', { 'state.history': [...state.history, { id: Date.now(), name: query }] });
      }
      // Reads the list back from the state, so the commit has to come first.
      await vyk.setStorage(HISTORY_KEY, state.history);
      vyk.app.goToPappUrl('qorprod_searchresult', { query });
    },

    clickItem: (_context, { context: { eventData: word } }: BoundEvent<{ eventData: SearchedWord }>) =>
      vyk.app.goToPappUrl('qorprod_searchresult', { query: word.name }, { redirectTo: true }),

    async clearHistory({ commit }) {
      if (!(await isConfirmed(vyk, { content: '是否清除搜索历史记录？', confirmText: '确定删除' }))) return;
      await vyk.setStorage(HISTORY_KEY, null);
      commit('setState', { 'state.history': [] });
    },

    goToHref: goToHref(vyk),
  });

export type ProductSearchProps = PageProps<typeof productSearchStore>;
