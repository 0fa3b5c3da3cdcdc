/*
 * Loads the user's coupons for a checkout and hands the tapped one back under `PICKED_COUPON`.
 * Rows come from a single call, without page arguments, and a tap leads straight to the hand-back.
 */
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { handBack, onceAtATime, pagedList, pagedState, type PagedState } from '../common/behaviours';
import { PICKED_COUPON, type Coupon } from '../common/coupons/coupon';
import { toEntry } from '../common/records';

declare global {
  interface RouteParams {
    qorcoupon_select: { item_type: string };
  }
}

export const pickCouponStore = (vyk: PageProxy<'qorcoupon_select'>) =>
  defineStore(pagedState<Coupon>(16), {
    ...pagedList<PagedState<Coupon>>(vyk, {
      // The method takes no paging.
      method() {
        // An empty or absent `item_type` sends an empty object, so no type is named in the
        // request.
        const { item_type } = vyk.query;
        return vyk.app.run('qorcoupon_item_web.checkout_coupon_item_list', item_type ? { item_type } : {});
      },
      toRow: toEntry,
      needsLogin: true,
    }),
    clickItem: onceAtATime((_, { context }: BoundEvent<{ eventData: Coupon }>) =>
      handBack(vyk, PICKED_COUPON, context.eventData),
    ),
  });
