/*
 * Pages through the user's feedback, filtered by the active tab, and opens one on a tap. pagedList
 * drives the loading, and the options given to it choose the first tab, build the arguments and
 * pass on the replies.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { changeTab, pagedList, pagedState, type PagedState, type Tab } from '../common/behaviours';
import { feedbackSource, type Feedback } from './records';

declare global {
  interface RouteParams {
    qorhelp_feedbacklist: { service_state: string };
  }
}

/**
 * Apart from 'default', the ids are also the values sent in the data__state filter.
 */
export const tabs: Tab[] = [
  { id: 'default', name: '全部' },
  { id: 'open', name: '已创建' },
  { id: 'doing', name: '处理中' },
  { id: 'done', name: '已处理' },
  { id: 'closed', name: '已关闭' },
];

interface FeedbackListState extends PagedState<Feedback> {
  activeTab: string;
}

const initialState: FeedbackListState = { ...pagedState(16), activeTab: 'default' };

export const feedbackListStore = (vyk: PageProxy<'qorhelp_feedbacklist'>) =>
  defineStore(initialState, {
    ...pagedList<FeedbackListState>(vyk, {
      method: feedbackSource.method,
      needsLogin: true,
      // The tab has to be set before the arguments are built, as they read it. Without
      // service_state it stays 'default'.
      before({ commit }) {
        if (vyk.query.service_state) commit('setState', { 'state.activeTab': vyk.query.service_state });
      },
      // The tab 'open' sends { data__state: 'open' }, and 'default' sends an empty filter.
      kwargs: ({ activeTab }) => ({
        aggs: {},
        filters: activeTab === 'default' ? {} : { data__state: activeTab },
        order_by: [],
      }),
      // Stored under the key that the detail store hands to takeLocal.
      onReply: (_context, { objects }) => vyk.setGlobalLocals(feedbackSource.local, objects),
    }),

    handleChangeTab: changeTab,

    clickItem: (_context, { context }: BoundEvent<{ eventData: Feedback }>) =>
      vyk.app.goToPappUrl('qorhelp_feedbackdetail', { uuid: context.eventData.uuid }),
  });

export type FeedbackListProps = PageProps<typeof feedbackListStore>;
