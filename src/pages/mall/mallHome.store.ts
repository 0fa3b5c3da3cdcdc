import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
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
  // The page loads once, and not at every show.
  const { onShow: onLoad, ...list } = pagedList<MallHomeState, 'loadImages', Product>(vyk, {
    method: PRODUCT_LIST,
    kwargs: () => ({ filters: {}, order_by: [] }),
    toRow: toListedProduct,
    beside: ({ dispatch }) => dispatch('loadImages'),
  });

  return defineStore(initialState, {
    ...list,
    onLoad,

    async loadImages({ commit }) {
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
