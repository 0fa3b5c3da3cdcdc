/*
 * Feeds the merchant directory, a paged list narrowed by a typed name and a chosen category. Both
 * live in the state, and `kwargs` builds the list request from them, so an action has to change
 * the state before it refreshes. The category strip is loaded beside the list, and a tap on a
 * store opens a page picked by its features.
 */
import type { PageProps } from '../../runtime/definePage';
import { unlistedPage } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { pagedList, pagedState, searchAsTyped, type PagedState } from '../common/behaviours';
import type { MerchantCategoryData, Merchant } from '../common/products/merchant';
import { listRecords } from '../common/records';

interface StripEntry {
  uuid: string | null;
  data: MerchantCategoryData;
}

interface DirectoryState extends PagedState<Merchant> {
  categoryTree: StripEntry[];
  activeFirstCategory: StripEntry;
  filters: { data__name__icontains?: string };
}

/**
 * The null `uuid` is what stands for "no category filter".
 */
const all: StripEntry = { uuid: null, data: { name: '全部' } };
/** With "全部" they fill two rows. */
const MOST_CATEGORIES = 9;

const initialState: DirectoryState = {
  ...pagedState(16),
  categoryTree: [],
  activeFirstCategory: all,
  filters: { data__name__icontains: '' },
};

/**
 * A store gets a special page only if it has exactly one feature: `['qorprod']` opens
 * `qorprod_storedetail`. With no feature, several, or a single other one it falls to
 * `qorstore_storecenter`.
 */
function pageOf({ data: { features } }: Merchant) {
  const kind = features?.length === 1 && features[0];
  if (kind === 'qorprod') return 'qorprod_storedetail';
  return kind === 'qorsvc' ? unlistedPage('qorsvc_storedetail') : 'qorstore_storecenter';
}

export const directoryStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<DirectoryState, 'loadCategorys'>(vyk, {
      method: 'qorstore_web.list',
      // Spreading a null `uuid` adds nothing, so 全部 sends no category key at all.
      kwargs: ({ filters, activeFirstCategory: { uuid } }) => ({
        aggs: {},
        filters: {
          data__name__icontains: filters.data__name__icontains ?? '',
          ...(uuid && { data__category_uuid: uuid }),
        },
        order_by: ['-data__is_recommend', '-id'],
      }),
      beside: ({ dispatch }) => dispatch('loadCategorys'),
    }),

    async loadCategorys({ commit }) {
      // Twelve categories, for example, are cut to nine, and 全部 in front makes ten entries.
      const categories = await listRecords<MerchantCategoryData>(vyk, 'qorstore_category_admin.get_category_tree', {});
      commit('setState', { 'state.categoryTree': [all, ...categories.slice(0, MOST_CATEGORIES)] });
    },

    handleSearchChange: searchAsTyped('data__name__icontains'),

    clickCategory(
      { commit, dispatch }: StoreContext<DirectoryState, 'refresh'>,
      { context }: BoundEvent<{ eventData: StripEntry }>,
    ) {
      // Has to precede the refresh, or the request would still carry the previous category.
      commit('setState', { 'state.activeFirstCategory': context.eventData });
      return dispatch('refresh');
    },

    clickItem: (_context, { context: { eventData: store } }: BoundEvent<{ eventData: Merchant }>) =>
      vyk.app.goToPappUrl(pageOf(store), { uuid: store.uuid }, { redirectTo: false }),
  });

export type DirectoryProps = PageProps<typeof directoryStore>;

declare global {
  interface RouteParams {
    /** The directory sends it; the panel shows the user's own store all the same. */
    qorstore_storecenter: { uuid?: string };
  }
}
