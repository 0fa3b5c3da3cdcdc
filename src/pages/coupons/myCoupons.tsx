/*
 * Shows the user's coupons under three status tabs and gives the unused ones an action button.
 * Whether that button gives the coupon away or uses it depends on the setting in the store and on
 * where the coupon came from.
 */
import { definePage } from '../../runtime/definePage';
import type { Coupon } from '../common/coupons/coupon';
import { AccentTabs, Page } from '../common/views';
import { look } from './look';
import { myCouponsStore, type MyCouponsProps } from './myCoupons.store';
import { OwnCouponList } from './OwnCouponList';

function MyCouponsScreen({ state, on }: MyCouponsProps) {
  const isActive = state.activeTab === 'unused';
  // On the other two tabs, or before the setting is settled, spreading `false` below adds neither
  // caption nor handler.
  const offersAction = isActive && state.isConfigSettled;
  // With sharing allowed, a coupon whose `source_type` is "share" still gets 使用, not 赠送.
  const actionOf = (coupon: Coupon) =>
    state.allowShare && coupon.data.source_type !== 'share'
      ? { caption: '赠送', onCaptionClick: on('View19:onClick:clickItem:', { eventData: coupon }) }
      : { caption: '使用', onCaptionClick: on('View49:onClick:gotoUse:') };
  // `on` returns a handler, which is called at once because the id is known only at the tap.
  const changeTab = (id: string) => on('View48:onClick:handleChangeTab:', { eventData: { id } })();

  return (
    <Page
      title="我的优惠券"
      {...look}
      scrolls={false}
      top={<AccentTabs tabs={state.tabs} value={state.activeTab} onChange={changeTab} />}
    >
      <OwnCouponList
        list={state}
        cardOf={(coupon) => ({
          isActive,
          extra: coupon.data._item_uuids_display,
          ...(offersAction && actionOf(coupon)),
        })}
        empty="暂无优惠券"
        onRefresh={on('ScrollView1:onRefresherRefresh:handlePullRefresh:')}
        onEnd={on('ScrollView1:onScrollToLower:handleScrollToLower:')}
        onRetry={on('PagedList:onRetry:retry:')}
      />
    </Page>
  );
}

export default definePage({
  slug: 'app_usedcar-qorcoupon_mycoupon',
  title: '我的优惠券',
  workflowStoreOptionsFactory: myCouponsStore,
  Layout: MyCouponsScreen,
});
