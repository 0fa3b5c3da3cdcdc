/*
 * Keeps the state and handlers of a paged activity list that a search text and a category can
 * narrow. The shared paged list does the loading, and the categories are fetched beside it.
 * Handlers write the filters into the state and the request reads them from there, so a filter has
 * to be committed before a refresh is dispatched.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import { grantedRows, pagedList, type PagedState, pagedState, pullRefresh, whileLoading } from '../common/behaviours';
import type { PageReply } from '../common/records';
import type { Activity } from './activity';

interface Category {
  id: string | null;
  name: string;
}

interface HotActivitiesState extends PagedState<Activity> {
  filters: { data__name__icontains: string; data__item_type: string | null };
  typeTree: Category[];
}

const ALL: Category = { id: null, name: '全部' };

const initialState: HotActivitiesState = {
  ...pagedState(10),
  filters: { data__name__icontains: '', data__item_type: null },
  typeTree: [ALL],
};

export function hotActivitiesStore(vyk: DarurVykProxy) {
  const list = pagedList<HotActivitiesState, 'loadCategorys'>(vyk, {
    method: (kwargs) =>
      whileLoading(vyk, () => vyk.app.run<PageReply<Activity>>('qorcoupon_activity_web.list', kwargs)),
    // With ALL the type is null, and spreading `false` adds nothing. With an id,
    // `data__include_type__in` goes along with it.
    kwargs: ({ filters }) => ({
      filters: { ...filters, ...(filters.data__item_type !== null && { data__include_type__in: ['qor', 'select'] }) },
    }),
    beside: ({ dispatch }) => dispatch('loadCategorys'),
  });

  return defineStore(initialState, {
    ...list,
    // Once the list is ready, showing the page again leaves rows and filters as they are.
    onShow: (context) => (context.state.ready ? undefined : list.onShow(context)),
    handlePullRefresh: pullRefresh(list.loadItems),

    async loadCategorys({ commit }) {
      const categories = grantedRows(await vyk.app.run<Category[]>('qorcoupon_coupon.get_qor_item_type', {}));
      // The commit replaces the whole tree, so ALL has to be put in front again.
      commit('setState', { 'state.typeTree': [ALL, ...categories.map(({ id, name }) => ({ id, name }))] });
    },

    // Typing changes the state without loading; the search starts with a separate `refresh`.
    handleSearchChange({ commit }, { data }: BoundEvent<object, InputEvent>) {
      commit('setState', { 'state.filters.data__name__icontains': data.detail.value });
    },

    clickCategory({ commit, dispatch }, { context }: BoundEvent<{ eventData: Category }>) {
      commit('setState', { 'state.filters.data__item_type': context.eventData.id });
      return dispatch('refresh');
    },

    clickItem: (_, { context }: BoundEvent<{ eventData: Activity }>) =>
      vyk.app.goToPappUrl('qorcoupon_list', { uuid: context.eventData.uuid }),
  });
}

export type HotActivitiesProps = PageProps<typeof hotActivitiesStore>;
