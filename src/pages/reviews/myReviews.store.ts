/*
 * Keeps the order lines behind two tabs, one for lines still to be reviewed and one for reviewed
 * lines. pagedList supplies the paging actions and sends the active tab's id as the type to fetch.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { changeTab, pagedList, pagedState, type PagedState } from '../common/behaviours';
import type { OrderLine } from './records';

/**
 * The ids go to the server as they stand, so changing one here changes the request.
 */
export const tabs = [
  { id: 'toreview', name: '待评价' },
  { id: 'reviewed', name: '已评价' },
];

interface MyReviewsState extends PagedState<OrderLine> {
  activeTab: string;
}

const initialState: MyReviewsState = { ...pagedState(10), activeTab: 'toreview' };

export const myReviewsStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pagedList<MyReviewsState>(vyk, {
      method: 'qorreview_web.list_review',
      needsLogin: true,
      kwargs: ({ activeTab }) => ({ type: activeTab }),
    }),
    handleChangeTab: changeTab,

    // The line's own _type decides, not the open tab. A line that is neither 'toreview' nor has a
    // _review ignores the tap.
    clickItem(_, { context: { eventData: line } }: BoundEvent<{ eventData: OrderLine }>) {
      if (line._type === 'toreview') {
        vyk.app.goToPappUrl('qorreview_create', { item_type: 'qororder_orderitem', item_uuid: line.uuid });
      } else if (line._review) {
        vyk.app.goToPappUrl('qorreview_detail', { uuid: line._review.uuid });
      }
    },
  });

export type MyReviewsProps = PageProps<typeof myReviewsStore>;
