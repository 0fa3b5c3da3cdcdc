/*
 * Registers the claim page, which joins the store to the activity list inside a page frame.
 */
import { definePage } from '../../runtime/definePage';
import { Page } from '../common/views';
import { ActivityList } from './ActivityList';
import { claimCouponsStore } from './claimCoupons.store';
import { look } from './look';

export default definePage({
  slug: 'app_usedcar-qorcoupon_list',
  title: '领取优惠券',
  workflowStoreOptionsFactory: claimCouponsStore,
  // The frame does not scroll, because the list does so itself and loads more when its own end is
  // reached.
  Layout: ({ state, on }) => (
    <Page title="领取优惠券" {...look} scrolls={false}>
      <ActivityList state={state} on={on} />
    </Page>
  ),
});
