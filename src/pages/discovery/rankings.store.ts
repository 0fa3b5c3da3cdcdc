/*
 * Loads a ranking by sales and one by popularity side by side, each into a field of its own, so
 * that either can be shown when the other fails. The first load and a pull to refresh share one
 * action; only the first load also marks the page as ready. Links lead to a list of one brand's
 * cars or to a single car, depending on which ids they carry.
 */
import type { PageProps } from '../../runtime/definePage';
import type { MethodName } from '../../runtime/backendNames';
import type { PageName } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { grantedRows } from '../../runtime/refusal';
import { defineStore, type BoundEvent } from '../../runtime/store';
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

/**
 * The counts stand beside the car's "data", not in it.
 */
export interface PopularCar extends Car {
  browseCount?: number;
  collectCount?: number;
}

interface RankingsState {
  /** Both rankings have answered, or failed. */
  isReady: boolean;
  tab: 'key_0' | 'key_1';
  /**
   * Null until a load succeeds. A failed refresh keeps the rows from before.
   */
  salesData: SalesEntry[] | null;
  hotData: PopularCar[] | null;
  refresherTriggered: boolean;
}

type RankingLink = BoundEvent<{ eventData: PageName; eventData2?: string; eventData3?: string }>;

const initialState: RankingsState = {
  isReady: false,
  tab: 'key_0',
  salesData: null,
  hotData: null,
  refresherTriggered: false,
};

export function rankingsStore(vyk: DarurVykProxy) {
  // The entry type is the caller's word for what the method returns; nothing checks it at run
  // time.
  const loadRanking = async <Entry>(method: MethodName): Promise<Entry[]> =>
    grantedRows(await vyk.app.run<Entry[]>(method, {}));

  return defineStore(initialState, {
    async onLoad({ commit, dispatch }) {
      await dispatch('refresh');
      // Reached even when a ranking fails, so the page doesn't wait for ever.
      commit('setState', { 'state.isReady': true });
    },

    refresh: ({ dispatch }) => together(dispatch('销量榜单'), dispatch('人气榜单')),

    async 销量榜单({ commit }) {
      commit('setState', { 'state.salesData': await loadRanking<SalesEntry>('car_sales_ranking') });
    },

    async 人气榜单({ commit }) {
      commit('setState', { 'state.hotData': await loadRanking<PopularCar>('car_hot_ranking') });
    },

    handlePullRefresh: pullRefresh(({ dispatch }) => dispatch('refresh')),

    topage(_context, { context: { eventData: page, eventData2: car_uuid, eventData3: brand_id } }: RankingLink) {
      // A link without a brand leaves the remembered one alone.
      if (brand_id) vyk.setGlobalLocals('brand_id', brand_id);
      // Ids that are missing or empty stay out of the parameters: a brand link opens page2 with
      // brand_id=101 and no car_uuid.
      vyk.app.goToPappUrl(
        page,
        { ...(car_uuid ? { car_uuid } : {}), ...(brand_id ? { brand_id } : {}) },
        { redirectTo: false },
      );
    },
  });
}

export type RankingsProps = PageProps<typeof rankingsStore>;
