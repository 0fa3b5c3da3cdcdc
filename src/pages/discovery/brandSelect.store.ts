import type { PageProps } from '../../runtime/definePage';
import type { PageName } from '../../runtime/pageNames';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import { listKwargs, rowsOf, type ListReply } from '../common/records/records';
import { together } from '../common/behaviours/running';
import { createLetterGroups, createLetterState, type LetterState } from './letterGroups';
import { listOf, type PickerParams } from './listOf';

export interface Brand {
  brand_id?: string;
  brand_name?: string;
  brand_logo?: string;
  first_letter?: string;
}

export interface BrandGroup {
  letter: string;
  items: Brand[];
}

export interface BrandSelectState extends LetterState {
  /** Null until they are known, as are the groups. */
  hotItem: Brand[] | null;
  brandItem: BrandGroup[] | null;
  pageName: PageName;
  refresherTriggered: boolean;
}

const UNSORTED = '#';

/** Groups stand where their letter first comes in the list; those of digits stand before all others. */
export function groupByLetter(brands: Brand[]): BrandGroup[] {
  const groups: Record<string, Brand[]> = {};
  for (const brand of brands) (groups[brand.first_letter || UNSORTED] ??= []).push(brand);
  return Object.entries(groups).map(([letter, items]) => ({ letter, items }));
}

declare global {
  interface RouteParams {
    brand_select: PickerParams;
  }
}

const initialState: BrandSelectState = {
  ...createLetterState(),
  hotItem: null,
  brandItem: null,
  pageName: 'page2',
  refresherTriggered: false,
};

export function brandSelectStore(vyk: PageProxy<'brand_select'>) {
  const groups = createLetterGroups<BrandSelectState, BrandGroup>(({ commit }, shown) =>
    commit('setState', { 'state.brandItem': shown }),
  );

  async function loadBrands(limit: number, filters: object): Promise<Brand[]> {
    const reply: ListReply<Brand> = await vyk.app.run(
      'brand_admin.list',
      listKwargs({ limit, filters, order_by: ['data__brand_id_num__float'] }),
    );
    return rowsOf(reply).map(({ data }) => data);
  }

  return defineStore(initialState, {
    async onLoad({ commit, dispatch }) {
      commit('setState', { 'state.pageName': listOf(vyk) });
      await together(dispatch('查询热门品牌'), dispatch('查询所有品牌'));
    },

    async 查询热门品牌({ commit }) {
      commit('setState', { 'state.hotItem': await loadBrands(10, { data__popular: true }) });
    },

    async 查询所有品牌(context) {
      await groups.load(context, async () => groupByLetter(await loadBrands(999, {})));
    },

    toggleLetter: groups.toggleLetter,

    topage({ state }, { context: { eventData2: brand_id } }: BoundEvent<{ eventData2?: string }>) {
      vyk.setGlobalLocals('brand_id', brand_id);
      vyk.app.goToPappUrl(state.pageName, { brand_id }, { redirectTo: false });
    },

    handlePullRefresh: pullRefresh(({ dispatch }) => together(dispatch('查询热门品牌'), dispatch('查询所有品牌'))),
  });
}

export type BrandSelectProps = PageProps<typeof brandSelectStore>;
