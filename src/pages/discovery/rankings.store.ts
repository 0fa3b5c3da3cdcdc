import type { DarurVykProxy } from '../../runtime/proxy';
import type { Actions } from '../../runtime/store';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import type { Car, CarData } from '../common/records/records';
import { together } from '../common/behaviours/running';

/** A model by its sales, with the car that was sold last. */
export interface SalesEntry {
  id: number;
  sales_count?: number;
  /** A car's fields without their `data` around them. */
  latest_sold_car?: CarData;
}

export interface PopularCar extends Car {
  browseCount?: number;
  collectCount?: number;
}

export interface RankingsState {
  /** Both rankings have answered, or failed. */
  isReady: boolean;
  tab: 'key_0' | 'key_1';
  salesData: SalesEntry[] | null;
  hotData: PopularCar[] | null;
  refresherTriggered: boolean;
}

export function rankingsStore(vyk: DarurVykProxy): { actions: Actions<RankingsState> } {
  async function loadRanking(method: string) {
    const ranking: unknown = await vyk.app.run(method, {});
    return Array.isArray(ranking) ? ranking : [];
  }

  return {
    actions: {
      onCreateState: ({ state }) =>
        Object.assign(state, {
          isReady: false,
          tab: 'key_0',
          salesData: null,
          hotData: null,
          refresherTriggered: false,
        } satisfies RankingsState),

      async onLoad({ commit, dispatch }) {
        await dispatch('refresh');
        commit('setState', { 'state.isReady': true });
      },

      refresh: ({ dispatch }) => together(dispatch('销量榜单'), dispatch('人气榜单')),

      async 销量榜单({ commit }) {
        commit('setState', { 'state.salesData': await loadRanking('car_sales_ranking') });
      },

      async 人气榜单({ commit }) {
        commit('setState', { 'state.hotData': await loadRanking('car_hot_ranking') });
      },

      handlePullRefresh: pullRefresh(({ dispatch }) => dispatch('refresh')),

      topage(_context, { context: { eventData: page, eventData2: car_uuid, eventData3: brand_id } = {} }) {
        if (brand_id) vyk.setGlobalLocals('brand_id', brand_id);
        vyk.app.goToPappUrl(
          page,
          { ...(car_uuid ? { car_uuid } : {}), ...(brand_id ? { brand_id } : {}) },
          { redirectTo: false },
        );
      },
    },
  };
}
