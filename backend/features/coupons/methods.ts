/*
 * Exposes coupons to clients: listing activities, claiming, listing one's own coupons, choosing
 * one at checkout and giving one away. The handlers look up rows and take the member from the
 * caller, never from the arguments, then leave the decisions to `claim.ts`, `give.ts` and
 * `spend.ts`. Refusals thrown there pass through here uncaught.
 */
import { z } from 'zod';
import { arg, forAll, forMembers, listArgs, pageOf, type MethodContext, type Methods } from '../../methods/index.ts';
import { refuse } from '../../records/index.ts';
import { claimCoupon, obstacleToClaim } from './claim.ts';
import { giveCoupon } from './give.ts';
import { lastBasketOf, obstacleToUse, verdictOn } from './spend.ts';
import { couponActivityTable, couponModelTable, couponTable, type Coupon, type CouponActivity } from './tables.ts';
import { itemTypes } from './terms.ts';

/** A model may stand in two activities with two verdicts, so each gets a copy of its own. */
function withVerdicts(activity: CouponActivity, { records, caller }: MethodContext) {
  // Spreads each row into a new object, so `can_get` never lands on the stored model. A guest has
  // no `siteuser`, and the id is then undefined.
  const models = records.relatedAll(activity, 'coupon_model_uuids', couponModelTable).map((model) => ({
    ...model,
    can_get: !obstacleToClaim(records, { activity, model, siteuserId: caller.siteuser?.id }),
  }));
  return { ...activity, data: { ...activity.data, coupon_model_uuids__manytomany: models } };
}

/** The running activities; or the one that `uuid` names, whatever its state. */
const listActivities = (is_memberday: boolean) =>
  forAll({ ...listArgs, uuid: arg.uuid }, ({ uuid, ...kwargs }, context) => {
    // With a `uuid`, the ordinary list finds member-day activities too, while the member-day list
    // still insists on its flag.
    const named = is_memberday ? { uuid, is_memberday } : { uuid };
    const page = context.generic.list(couponActivityTable, kwargs, uuid ? named : { state: 'doing', is_memberday });
    // Verdicts are worked out for the rows of this page alone.
    return { ...page, objects: page.objects.map((activity) => withVerdicts(activity, context)) };
  });

export const methods = {
  'qorcoupon_activity_web.get_activity_list': listActivities(false),
  'qorcoupon_activity_web.get_memberday_activity_list': listActivities(true),

  'qorcoupon_coupon.get_qor_item_type': forAll({}, () => Object.entries(itemTypes).map(([id, name]) => ({ id, name }))),

  'qorcoupon_item_web.get_coupon_item': forMembers(
    { coupon_model_uuid: arg.uuid, coupon_activity_uuid: arg.uuid },
    (kwargs, { records, caller }) => {
      const activity = records.get(couponActivityTable, kwargs.coupon_activity_uuid);
      const model = records.get(couponModelTable, kwargs.coupon_model_uuid);
      // When both are missing, the activity is the one reported. Whether the two belong together
      // is checked in `obstacleToClaim`.
      if (!activity || !model) return refuse(activity ? '优惠券不存在' : '活动不存在');
      return { status: 'success', object: claimCoupon(records, { activity, model, siteuserId: caller.siteuser.id }) };
    },
  ),

  'qorcoupon_item_web.list': forMembers(
    { ...listArgs, status: arg.optional(z.enum(['unused', 'used', 'expired'])) },
    ({ status, ...kwargs }, { generic, caller }) =>
      generic.list(couponTable, kwargs, { siteuser_id: caller.siteuser.id, ...(status && { status }) }),
  ),

  /** Never paged. `_canuse` is only advice: the checkout checks the coupon itself. */
  'qorcoupon_item_web.checkout_coupon_item_list': forMembers(
    { item_type: arg.text },
    ({ item_type }, { records, caller }) => {
      // The hook answers with a list whose entries may be null; the basket of the requested item
      // type is taken.
      const basket = lastBasketOf.call(records, caller.siteuser.id).find((known) => known?.item_type === item_type);
      // With a basket, the covered lines and the minimum spend count too. Without one, only type,
      // status and daily window are judged, so a coupon with an unmet minimum still shows as
      // usable.
      const canUse = (coupon: Coupon) =>
        !(basket ? verdictOn(coupon, basket).obstacle : obstacleToUse(coupon, item_type));
      const coupons = records
        .all(couponTable, { siteuser_id: caller.siteuser.id, status: 'unused' }, { order: ['end_date', 'id'] })
        .map((coupon) => ({ ...coupon, data: { ...coupon.data, _canuse: canUse(coupon) } }));
      // Usable coupons go first. The sort is stable, so within each group the order by end date
      // from the query remains.
      return pageOf(coupons.sort((one, other) => Number(other.data._canuse) - Number(one.data._canuse)));
    },
  ),

  'qorcoupon_item_web.send_to_siteuser': forMembers(
    { mobile: arg.text, coupon_item_uuid: arg.uuid },
    ({ mobile, coupon_item_uuid }, { records, generic, accounts }) => {
      // `generic.own` looks the coupon up as the caller's before the gift is considered; a mobile
      // without an account is left for `giveCoupon` to refuse.
      giveCoupon(records, generic.own(couponTable, coupon_item_uuid), accounts.find(mobile));
      return { status: 'success' };
    },
  ),
} satisfies Methods;
