/*
 * Runs the mall's home: a paged list of products with the banners loaded beside it. The page
 * remembers whom it was loaded for, and a later show loads again only if that has changed. Banners
 * come from the mall's configuration, products from the shared list method.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { granted, pagedList, type PagedState, pagedState } from '../common/behaviours';
import type { Product } from '../common/products/product';
import type { MediaItem } from '../common/records';
import { openProduct, PRODUCT_LIST, toListedProduct, type ListedProduct } from './listedProduct';
import { MALL_CONFIG, type MallConfig } from './mallConfig';

interface MallHomeState extends PagedState<ListedProduct> {
  /** The banners. */
  images: MediaItem[];
}

const initialState: MallHomeState = { ...pagedState(16), images: [] };

export const mallHomeStore = (vyk: DarurVykProxy) => {
  /** Whom the prices are for. */
  let buyer: unknown;
  const list = pagedList<MallHomeState, 'loadImages', Product>(vyk, {
    method: PRODUCT_LIST,
    kwargs: () => ({ filters: {}, order_by: [] }),
    toRow: toListedProduct,
    beside: ({ dispatch }) => dispatch('loadImages'),
  });

  // Notes the buyer before the list loads, so another show for the same person finds the ids equal
  // and does nothing. It calls the onShow of the list itself, which the store below replaces with
  // its own.
  function onLoad(context: StoreContext<MallHomeState, 'loadImages'>) {
    buyer = vyk.getLoginSiteuserId();
    return list.onShow(context);
  }

  // The list is spread first, so that the onShow written after it wins. With the order turned
  // round, the list would load at every show.
  return defineStore(initialState, {
    ...list,
    onLoad,
    // The page loads once, and not at every show; but whoever logs in has prices of their own.
    onShow: (context) => (vyk.getLoginSiteuserId() === buyer ? undefined : onLoad(context)),

    async loadImages({ commit }) {
      // Missing data, or images that are null, give an empty array, so the banners have a list to
      // draw in any case.
      const config = granted(await vyk.app.run<MallConfig>(MALL_CONFIG, {}));
      commit('setState', { 'state.images': config.data?.vykapp_images ?? [] });
    },

    clickItem: openProduct(vyk),
    gotoList: () => vyk.app.goToPappUrl('qorprod_list'),
    gotoSearch: () => vyk.app.goToPappUrl('qorprod_search'),
    gotoCenter: () => vyk.app.goToPappUrl('page5'),
  });
};

export type MallHomeProps = PageProps<typeof mallHomeStore>;
