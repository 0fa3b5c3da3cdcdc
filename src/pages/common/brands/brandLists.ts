import type { Filters } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { createLetterGroups, createLetterState, type LetterState } from '../letters/letterGroups';
import { listRecords } from '../records/listRecords';
import { listKwargs } from '../records/records';

export interface Brand {
  brand_id?: string;
  brand_name?: string;
  brand_logo?: string;
  first_letter?: string;
}

interface BrandGroup {
  letter: string;
  items: Brand[];
}

export interface BrandListsState extends LetterState {
  /** Null until they are known, as are the groups. */
  hotItem: Brand[] | null;
  brandItem: BrandGroup[] | null;
}

export const brandListsState: BrandListsState = { ...createLetterState(), hotItem: null, brandItem: null };

const UNSORTED = '#';

/** Groups stand where their letter first comes in the list; those of digits stand before all others. */
export function groupByLetter(brands: Brand[]): BrandGroup[] {
  // Without a prototype, so that no letter meets what other objects inherit.
  const groups: Record<string, Brand[]> = Object.create(null);
  for (const brand of brands) (groups[brand.first_letter || UNSORTED] ??= []).push(brand);
  return Object.entries(groups).map(([letter, items]) => ({ letter, items }));
}

/** The actions behind a `BrandList`: the popular brands, and all brands by their letters. */
export function brandLists(vyk: DarurVykProxy) {
  const groups = createLetterGroups<BrandListsState, BrandGroup>(({ commit }, shown) =>
    commit('setState', { 'state.brandItem': shown }),
  );

  async function loadBrands(limit: number, filters: Filters): Promise<Brand[]> {
    const kwargs = listKwargs({ limit, filters, order_by: ['data__brand_id_num__float'] });
    const brands = await listRecords<Brand>(vyk, 'brand_admin.list', kwargs);
    // Nobody could tell what a brand without a name stands for.
    return brands.flatMap(({ data }) => (data.brand_name ? [data] : []));
  }

  return {
    async 查询热门品牌({ commit }: StoreContext<BrandListsState>) {
      commit('setState', { 'state.hotItem': await loadBrands(10, { data__popular: true }) });
    },

    查询所有品牌: (context: StoreContext<BrandListsState>) =>
      groups.load(context, async () => groupByLetter(await loadBrands(999, {}))),

    toggleLetter: groups.toggleLetter,
  };
}
