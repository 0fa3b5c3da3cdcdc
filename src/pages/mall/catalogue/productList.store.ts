/*
 * Builds the store of the mall-wide product list from the shared catalogue actions, and adds the
 * mall configuration and the way to the image search. The categories load before the goods,
 * because the product request filters by the active category; the configuration loads beside them.
 */
import type { PageProps } from '../../../runtime/definePage';
import type { PageProxy } from '../../../runtime/proxy';
import { granted } from '../../../runtime/refusal';
import { defineStore } from '../../../runtime/store';
import { MALL_CONFIG, type MallConfig } from '../mallConfig';
import { catalogueActions, catalogueState, type CatalogueState } from './catalogue';

declare global {
  interface RouteParams {
    qorprod_list: { category_uuid: string };
  }
}

/**
 * `config` stays null until `getConfig` has an answer, so whoever reads it must allow for null.
 */
const initialState: CatalogueState & { config: MallConfig | null } = { ...catalogueState, config: null };

export const productListStore = (vyk: PageProxy<'qorprod_list'>) =>
  defineStore(initialState, {
    ...catalogueActions<'loadCategorys' | 'getConfig'>(vyk, {
      categoryFilter: 'data__category_uuid',
      searchDelay: 500,
      before: ({ dispatch }) => dispatch('loadCategorys'),
      beside: ({ dispatch }) => dispatch('getConfig'),
    }),

    async getConfig({ commit }) {
      commit('setState', { 'state.config': granted(await vyk.app.run<MallConfig>(MALL_CONFIG, {})) });
    },

    imageSearch: (_context, { data: image }: { data: string }) => vyk.app.goToPappUrl('qorprod_imagesearch', { image }),
  });

export type ProductListProps = PageProps<typeof productListStore>;
