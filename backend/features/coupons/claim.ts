/*
 * Decides whether a coupon can be claimed now, and hands one out. The activity list asks
 * `obstacleToClaim` for a message or null, and `claimCoupon` asks it again before it writes
 * anything, then lowers the stock and creates a coupon with its own copy of the model's terms. The
 * first obstacle found is the one reported.
 */
import { days, later, wallClock } from '../../clock.ts';
import { Refused, type Records } from '../../records/index.ts';
import { isMemberDay } from '../merchants/memberDay.ts';
import { merchantTable } from '../merchants/tables.ts';
import { couponModelTable, couponTable, type Coupon, type CouponActivity, type CouponModel } from './tables.ts';
import { termFields } from './terms.ts';

interface Claim {
  activity: CouponActivity;
  model: CouponModel;
  /** A guest has none, and is judged as a member who has claimed nothing. */
  siteuserId?: number;
}

function obstacleInActivity(records: Records, activity: CouponActivity): string | null {
  const { state, price, is_memberday } = activity.data;
  if (state !== 'doing') return state === 'tostart' ? '活动尚未开始' : '活动已结束';
  if (price > 0) return '付费活动暂不支持在线领取';
  if (!is_memberday) return null;
  const store = records.related(activity, 'store_uuid', merchantTable);
  // A member-day activity whose store is not found is refused as well.
  return store && isMemberDay(store) ? null : '请在商家会员日领取';
}

/** Why a coupon can't be claimed now. The one rule behind both `can_get` and the claim itself. */
export function obstacleToClaim(records: Records, { activity, model, siteuserId }: Claim): string | null {
  const { is_period, end_date, stock, limit_per_member } = model.data;
  if (!activity.data.coupon_model_uuids.includes(model.uuid)) return '该活动没有这张优惠券';
  const obstacle = obstacleInActivity(records, activity);
  if (obstacle) return obstacle;
  if (is_period && (end_date ?? '') < wallClock()) return '优惠券已过期';
  if (stock < 1) return '优惠券已领完';
  // Read once for all the activities of a list.
  const claims = records.forBatch(activity, `claims of ${siteuserId}`, () =>
    Map.groupBy(records.all(couponTable, { claimer_id: siteuserId }), ({ data }) => data.coupon_model_uuid),
  );
  // Claims are grouped by `claimer_id`, not by holder. With a limit of 1, a first claim passes as
  // 0 < 1 and a second fails as 1 < 1.
  return (claims.get(model.uuid)?.length ?? 0) < limit_per_member ? null : '已达到领取上限';
}

type Terms = Pick<CouponModel['data'], keyof typeof termFields>;

/**
 * Keeps just the fields that `termFields` names, which the model and coupon tables share.
 */
const termsOf = ({ data }: CouponModel) =>
  Object.fromEntries(Object.entries(data).filter(([name]) => name in termFields)) as Terms;

export function claimCoupon(records: Records, claim: Required<Claim>): Coupon {
  const obstacle = obstacleToClaim(records, claim);
  if (obstacle) throw new Refused(obstacle);

  const { model, siteuserId } = claim;
  const terms = termsOf(model);
  records.update(couponModelTable, model, { stock: model.data.stock - 1 });
  // `end_date` comes after the spread so that it replaces the copied one: a model with a period
  // passes on its own end, another counts its `days` from now.
  return records.create(couponTable, {
    ...terms,
    end_date: (terms.is_period && terms.end_date) || later(days(terms.days)),
    coupon_model_uuid: model.uuid,
    siteuser_id: siteuserId,
    claimer_id: siteuserId,
  });
}
