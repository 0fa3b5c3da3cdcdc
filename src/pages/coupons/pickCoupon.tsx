/*
 * Lets the user choose one of their coupons and sends the tapped coupon to the store's
 * `clickItem`. It shares its list component with the user's own coupon page and differs in what it
 * puts on a card.
 */
import { definePage } from '../../runtime/definePage';
import { Page } from '../common/views';
import { look } from './look';
import { OwnCouponList } from './OwnCouponList';
import { pickCouponStore } from './pickCoupon.store';

export default definePage({
  slug: 'app_usedcar-qorcoupon_select',
  title: '选择优惠券',
  template: 803621,
  workflowStoreOptionsFactory: pickCouponStore,
  // `_canuse` sets the active look and the caption together; a missing flag counts as 不可用.
  Layout: ({ state, on }) => (
    <Page title="选择优惠券" {...look} scrolls={false}>
      <OwnCouponList
        list={state}
        cardOf={(coupon) => ({
          isActive: Boolean(coupon.data._canuse),
          caption: coupon.data._canuse ? '使用' : '不可用',
          onClick: on('View16:onClick:clickItem:', { eventData: coupon }),
        })}
        empty="暂无可选择的优惠券"
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  ),
});
