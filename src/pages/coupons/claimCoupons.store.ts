/*
 * Holds the state and actions of the page for claiming coupons: a paged list of activities
 * narrowed by the page's query, and the claim itself. Each row passes through `toActivityRow`,
 * which writes into the models the activity uuid that `claimCoupon` later sends, so neither works
 * without the other.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { pagedList, pagedState, type PagedState } from '../common/behaviours';
import type { Activity } from './activity';
import { ACTIVITIES_A_PAGE, claimCoupon, toActivityRow } from './claiming';

declare global {
  interface RouteParams {
    /** The home tab sends the last two with every link. */
    qorcoupon_list: { uuid: string; store_uuid: string; car_uuid: string; page_name: string };
  }
}

export const claimCouponsStore = (vyk: PageProxy<'qorcoupon_list'>) =>
  defineStore(pagedState<Activity>(ACTIVITIES_A_PAGE), {
    ...pagedList<PagedState<Activity>>(vyk, {
      method: 'qorcoupon_activity_web.get_activity_list',
      kwargs() {
        const { uuid, store_uuid } = vyk.query;
        // An empty `uuid` is left out of the request, whereas `filters` is sent even without a
        // store, as an empty object.
        return {
          aggs: {},
          ...(uuid && { uuid }),
          filters: store_uuid ? { data__store_uuid: store_uuid } : {},
          order_by: [],
        };
      },
      toRow: (activity) => toActivityRow(activity, { claimableFirst: true }),
    }),
    clickItem: claimCoupon(vyk),
  });

export type ClaimCouponsProps = PageProps<typeof claimCouponsStore>;
