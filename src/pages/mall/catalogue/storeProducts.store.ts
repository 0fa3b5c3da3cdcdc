/*
 * Lists the goods of one store with the shared catalogue actions, loading the store itself first.
 * A show runs `loadStoreProject`, then `loadCategorys`, then the product request, and each relies
 * on what the one before left in the state.
 */
import type { PageProps } from '../../../runtime/definePage';
import type { PageProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import { newestOnly, takeLocal } from '../../common/behaviours';
import { findStore, HANDED_STORES } from '../findStore';
import { catalogueActions, catalogueState, type CatalogueState } from './catalogue';

declare global {
  interface RouteParams {
    qorprod_storedetail: { uuid: string; category_uuid: string };
  }
}

type Load = 'loadStoreProject' | 'loadCategorys';
type Context = StoreContext<CatalogueState, Load>;

export const storeProductsStore = (vyk: PageProxy<'qorprod_storedetail'>) => {
  const catalogue = catalogueActions<Load>(vyk, {
    categoryFilter: 'data__store_product_category_uuid',
    searchDelay: 0,
    async before({ state, commit, dispatch }) {
      await dispatch('loadStoreProject');
      // Without a store no list request follows to end the waiting, so `isWaiting` is cleared
      // here, and false stops the load.
      if (state.storeObject) return dispatch('loadCategorys');
      commit('setState', { 'state.isWaiting': false });
      return false;
    },
  });

  return defineStore(catalogueState, {
    ...catalogue,

    // Must stand after the spread to replace the shared `refresh`. Sorts and category taps
    // dispatch it by name; without a store the request would carry no `data__store_uuid`.
    refresh: (context: Context) => (context.state.storeObject ? catalogue.refresh(context) : undefined),

    loadStoreProject: newestOnly(async ({ state, commit }: Context) => {
      const { uuid } = vyk.query;
      if (!uuid) return;
      const handed = takeLocal(vyk, HANDED_STORES)?.find((store) => store.uuid === uuid);
      // Clearing `activeFirstCategory` also makes `loadCategorys` fetch the new store's tree, as
      // it otherwise keeps an earlier choice.
      if (state.storeObject?.uuid !== uuid) {
        commit('setState', {
          'state.storeObject': null,
          'state.categoryTree': [],
          'state.activeFirstCategory': null,
          'state.items': [],
          'state.isWaiting': true,
        });
      }
      commit('setState', { 'state.storeObject': handed ?? (await findStore(vyk, uuid))[0] ?? null });
    }),

    gotoStoreList: () => vyk.app.goToPappUrl('qorstore_list'),
    gotoCouponList: ({ state }) => vyk.app.goToPappUrl('qorcoupon_list', { store_uuid: state.storeObject?.uuid }),
  });
};

export type StoreProductsProps = PageProps<typeof storeProductsStore>;
