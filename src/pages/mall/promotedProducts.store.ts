/*
 * Feeds the list of promoted products and its category tabs. `pagedList` gets the method, the
 * arguments and the row mapping from here, and loads the tabs through its `beside` hook. The
 * picked category lives in `filters`, from which the arguments of a request are made.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { pagedList, pagedState, type PagedState } from '../common/behaviours';
import type { Product } from '../common/products/product';
import { loadCategories, toShortcut } from './categories';
import { openProduct, PRODUCT_LIST, toListedProduct, type ListedProduct } from './listedProduct';

interface PromotedProductsState extends PagedState<ListedProduct> {
  categoryTree: { id: string | null; name: string }[];
  /**
   * A null category means no choice of one. The literal type `true` keeps the other filter from
   * being switched off.
   */
  filters: { data__category_uuid: string | null; data__is_pshop: true };
}

const initialState: PromotedProductsState = {
  ...pagedState(16),
  categoryTree: [],
  filters: { data__category_uuid: null, data__is_pshop: true },
};

export const promotedProductsStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<PromotedProductsState, 'loadCategorys', Product>(vyk, {
      method: PRODUCT_LIST,
      // Copies the filters, so the request shares no object with the state.
      kwargs: ({ filters }) => ({ filters: { ...filters }, order_by: [] }),
      toRow: toListedProduct,
      beside: ({ dispatch }) => dispatch('loadCategorys'),
    }),

    async loadCategorys({ commit }) {
      const categories = await loadCategories(vyk);
      // The tab put in front has a null id, equal to the filter's first value, so it is the
      // current one until another is picked.
      commit('setState', { 'state.categoryTree': [{ id: null, name: '全部' }, ...categories.map(toShortcut)] });
    },

    clickItem: openProduct(vyk),
  });

export type PromotedProductsProps = PageProps<typeof promotedProductsStore>;
