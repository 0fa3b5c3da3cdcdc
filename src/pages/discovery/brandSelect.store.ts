/*
 * Lets the user pick a brand and then opens the list page that the picker was opened for. The
 * target is worked out on load and kept in the state, where the tap handler reads it. Loading and
 * pull-to-refresh fetch the same two brand lists.
 */
import type { PageName } from '../../runtime/pageNames';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { pullRefresh, together } from '../common/behaviours';
import { brandLists, brandListsState, type BrandListsState } from '../common/brands/brandLists';
import { listOf, type PickerParams } from './listOf';

interface BrandSelectState extends BrandListsState {
  pageName: PageName;
  refresherTriggered: boolean;
}

declare global {
  interface RouteParams {
    brand_select: PickerParams;
  }
}

const initialState: BrandSelectState = { ...brandListsState, pageName: 'page2', refresherTriggered: false };

export const brandSelectStore = (vyk: PageProxy<'brand_select'>) =>
  defineStore(initialState, {
    ...brandLists(vyk),

    async onLoad({ commit, dispatch }) {
      // Committed before the first wait, so a tap during loading already finds its target.
      commit('setState', { 'state.pageName': listOf(vyk) });
      // Both dispatches start before `together` is called, so neither list waits for the other.
      await together(dispatch('查询热门品牌'), dispatch('查询所有品牌'));
    },

    topage({ state }, { context: { eventData2: brand_id } }: BoundEvent<{ eventData2?: string }>) {
      // The chosen brand travels two ways, as a shared value and as a parameter of the opened
      // page.
      vyk.setGlobalLocals('brand_id', brand_id);
      vyk.app.goToPappUrl(state.pageName, { brand_id }, { redirectTo: false });
    },

    handlePullRefresh: pullRefresh(({ dispatch }) => together(dispatch('查询热门品牌'), dispatch('查询所有品牌'))),
  });
