/*
 * Feeds the search results with a paged product list filtered by the route's `query`. `before`
 * puts the word into the state, `kwargs` reads it from there for the request, and `onReply` keeps
 * the total that comes with the reply. The screen shows that same word and total.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { pagedList, pagedState, pullRefresh, type PagedState } from '../common/behaviours';
import type { Product } from '../common/products/product';
import { openProduct, PRODUCT_LIST, toListedProduct, type ListedProduct } from './listedProduct';

declare global {
  interface RouteParams {
    qorprod_searchresult: { query: string };
  }
}

interface SearchResultsState extends PagedState<ListedProduct> {
  total_count: number;
  searchWord: string | null;
}

const initialState: SearchResultsState = { ...pagedState(10), total_count: 0, searchWord: null };

export const searchResultsStore = (vyk: PageProxy<'qorprod_searchresult'>) => {
  const list = pagedList<SearchResultsState, never, Product>(vyk, {
    method: PRODUCT_LIST,
    // Relies on `before` having committed the word, as `searchWord` starts out null.
    kwargs: ({ searchWord }) => ({ filters: { data__name__icontains: searchWord }, order_by: [] }),
    toRow: toListedProduct,
    // A missing or empty `query` falls back to a fixed word, so the filter is not left without
    // one.
    before: ({ commit }) => commit('setState', { 'state.searchWord': vyk.query.query || '测试' }),
    // A reply without `meta` or without a total counts as 0.
    onReply: ({ commit }, { meta }) => commit('setState', { 'state.total_count': meta?.total_count ?? 0 }),
  });

  // The spread comes first, so the `handlePullRefresh` after it wins over one that `list` may
  // bring. `list` is a constant of its own because that handler needs its `refresh`.
  return defineStore(initialState, {
    ...list,
    handlePullRefresh: pullRefresh(list.refresh, { pause: 0 }),
    clickItem: openProduct(vyk),
    goBack: () => vyk.navigateBack(),
  });
};

export type SearchResultsProps = PageProps<typeof searchResultsStore>;
