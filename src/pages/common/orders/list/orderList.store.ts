/*
 * Keeps the order list with its tab and date filters, and opens an order when it is tapped. Paging
 * comes from `pagedList`, which gets its request arguments from the current state. A date handler
 * therefore commits its bound first and dispatches `refresh` after it.
 */
import type { PageProps } from '../../../../runtime/definePage';
import type { DarurVykProxy } from '../../../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../../../runtime/store';
import { changeTab, pagedList, pagedState, type PagedState, type Tab } from '../../behaviours';
import { openOrderDetail } from '../openOrderDetail';
import type { Order } from '../orderRecords';

interface OrderListState extends PagedState<Order> {
  tabs: Tab[];
  activeTab: string;
  /** The bounds of the day of ordering; empty while unset. */
  start_time: string;
  end_time: string;
}

/**
 * Apart from 'default', which stands for no filter, the tab ids are the order states sent to the
 * backend as they are.
 */
const initialState: OrderListState = {
  ...pagedState(10),
  tabs: [
    { id: 'default', name: '全部' },
    { id: 'topay', name: '待付款' },
    { id: 'tosend', name: '待发货' },
    { id: 'send', name: '已发货' },
    { id: 'success', name: '已完成' },
    { id: 'cancel', name: '已取消' },
  ],
  activeTab: 'default',
  start_time: '',
  end_time: '',
};

/**
 * Spreading false or an empty string adds no key, so an unset filter is left out of the request.
 * The last filter keeps to orders without a parent, so child orders get no row of their own.
 */
const filtersOf = ({ activeTab, start_time, end_time }: OrderListState) => ({
  ...(activeTab !== 'default' && { data__state: activeTab }),
  ...(start_time && { data__created__gte: start_time }),
  ...(end_time && { data__created__lte: end_time }),
  data__parent_order_uuid__isnull: true,
});

type PickedDay = BoundEvent<object, string>;

/** The member's orders, by state and dates; with a `type`, only those of that kind. */
export const orderListStore = (vyk: DarurVykProxy & { query: { state?: string } }, type?: string) =>
  defineStore(initialState, {
    ...pagedList<OrderListState>(vyk, {
      method: 'qororder_user.list',
      needsLogin: true,
      kwargs: (state) => ({
        aggs: {},
        filters: { ...filtersOf(state), ...(type && { data__type: type }) },
        order_by: [],
      }),
    }),

    // Lets a link open the list on a given tab, as `state=topay` does.
    onLoad: ({ commit }) => commit('setState', { 'state.activeTab': vyk.query.state || 'default' }),

    handleChangeTab: changeTab,

    chooseStartTime({ commit, dispatch }, { data: day }: PickedDay) {
      commit('setState', { 'state.start_time': `${day}T00:00:00.000` });
      return dispatch('refresh');
    },

    chooseEndTime({ commit, dispatch }, { data: day }: PickedDay) {
      // Runs to the last millisecond of the day, so picking the same day as start and end covers
      // all of it.
      commit('setState', { 'state.end_time': `${day}T23:59:59.999` });
      return dispatch('refresh');
    },

    reset({ commit, dispatch }) {
      // Clears both bounds but leaves the chosen tab in force.
      commit('setState', { 'state.start_time': '', 'state.end_time': '' });
      return dispatch('refresh');
    },

    clickItem: (_context, { context }: BoundEvent<{ eventData: Order }>) =>
      openOrderDetail(vyk, context.eventData, { redirectTo: false }),
  });

export type OrderListProps = PageProps<(vyk: DarurVykProxy) => ReturnType<typeof orderListStore>>;
