/*
 * Feeds a paged list of refund requests, narrowed by the chosen tab. A click opens the detail by
 * the request's order line rather than its own uuid, because the detail page looks requests up
 * that way.
 */
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { changeTab, pagedList, pagedState, type PagedState, type Tab } from '../common/behaviours';
import type { Refund } from './refundRecords';

interface RefundListState extends PagedState<Refund> {
  tabs: Tab[];
  activeTab: string;
}

const initialState: RefundListState = {
  ...pagedState(10),
  tabs: [
    { id: 'default', name: '全部' },
    { id: 'open', name: '处理中' },
    { id: 'done', name: '已处理' },
    { id: 'closed', name: '已拒绝' },
  ],
  activeTab: 'default',
};

export const refundListStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<RefundListState>(vyk, {
      method: 'qororder_refund_web.list',
      needsLogin: true,
      // Tab ids double as filter values: 'open' sends { data__state: 'open' }, while 'default' is
      // no state and sends an empty filter.
      kwargs: ({ activeTab }) => ({ filters: activeTab === 'default' ? {} : { data__state: activeTab } }),
    }),

    handleChangeTab: changeTab,

    clickItem: (_context, { context: { eventData } }: BoundEvent<{ eventData: Refund }>) =>
      vyk.app.goToPappUrl('qororder_refunddetail', { orderitem_uuid: eventData.data.orderitem_uuid }),
  });
