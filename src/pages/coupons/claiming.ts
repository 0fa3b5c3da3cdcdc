/*
 * Prepares activities for display and claims a coupon from them. `toActivityRow` writes the
 * activity's uuid into its models and `claimCoupon` reads it back from the tapped one, so a claim
 * needs a model out of such a row. The store that takes in the action must also have a `loadItems`
 * action for the reload.
 */
import type { DarurVykProxy } from '../../runtime/proxy';
import type { BoundEvent, StoreContext } from '../../runtime/store';
import { oncePerRow, wait, write } from '../common/behaviours';
import type { Activity, CouponModel } from './activity';

export const ACTIVITIES_A_PAGE = 8;

/** Each model learns its activity, which the claim must name. */
export function toActivityRow({ id, uuid, data }: Activity, { claimableFirst = false } = {}): Activity {
  // Null entries and models without data are dropped. The rest are copied, so the incoming record
  // is not altered.
  const models = (data.coupon_model_uuids__manytomany ?? [])
    .filter((model) => model?.data)
    .map((model) => ({ ...model, data: { ...model.data, _coupon_activity_uuid: uuid } }));
  // Both groups keep their own order: of a, b and c with only c claimable, the result is c, a, b.
  const ordered = claimableFirst
    ? [...models.filter(({ can_get }) => can_get), ...models.filter(({ can_get }) => !can_get)]
    : models;
  // The count is taken after the filter, so three entries of which one is null count as 2.
  return { id, uuid, data: { ...data, coupon_model_uuids__manytomany: ordered, _total_count: models.length } };
}

/** In milliseconds. Some coupons can be had again, but not by the second half of a double tap. */
const DOUBLE_TAP = 300;

/** The action `clickItem`. */
export const claimCoupon = (vyk: DarurVykProxy) =>
  oncePerRow(
    async (
      { dispatch }: StoreContext<object, 'loadItems'>,
      { context: { eventData: model } }: BoundEvent<{ eventData: CouponModel }>,
    ) => {
      // Without a login nothing is sent, and no message is given here.
      if (!(await vyk.app.wxLogin())) return;
      const claim = write(vyk, {
        loading: { title: '领取中...' },
        send: () =>
          vyk.app.run('qorcoupon_item_web.get_coupon_item', {
            coupon_model_uuid: model.uuid,
            coupon_activity_uuid: model.data._coupon_activity_uuid,
          }),
        fallback: '领取失败',
        success: '领取成功',
        reload: () => dispatch('loadItems'),
      });
      // The wait runs beside the claim, not after it, and sets the least time the row stays
      // locked. A claim that takes 50 ms holds it for 300, one that takes 900 ms holds it for 900.
      await Promise.all([claim, wait(DOUBLE_TAP)]);
    },
  );
