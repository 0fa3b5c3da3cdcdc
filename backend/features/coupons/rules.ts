/*
 * Keeps the states of activities and coupons in step with the clock, refuses incomplete models,
 * and describes what a coupon is bound to. Each `due` filter picks the rows whose time has come,
 * and its `run` writes the new state.
 */
import { wallClock } from '../../clock.ts';
import { defineRules, Refused, type Records } from '../../records/index.ts';
import { productTable } from '../mall/tables.ts';
import { merchantTable } from '../merchants/tables.ts';
import { couponActivityTable, couponModelTable, couponTable, type Coupon, type CouponActivity } from './tables.ts';

function phaseOf({ start_date, end_date }: CouponActivity['data']) {
  const now = wallClock();
  // The end is tested first and strictly, so an activity still runs at the very moment of its end
  // date.
  if (end_date < now) return 'success';
  return start_date <= now ? 'doing' : 'tostart';
}

export const activityRules = defineRules(couponActivityTable, {
  compute: ({ data }) => ({ state: phaseOf(data) }),
  settle: {
    // These comparisons must match those in `phaseOf`; otherwise a row could be due and yet be
    // given the state it already has.
    due: (now) => ({
      or: [
        { state: 'tostart', start_date: { lte: now } },
        { state: 'doing', end_date: { lt: now } },
      ],
    }),
    // Works the phase out afresh instead of stepping on, so an activity whose whole period has
    // passed goes from `tostart` straight to `success`.
    run: (activity, records) => records.update(couponActivityTable, activity, { state: phaseOf(activity.data) }),
  },
});

export const modelRules = defineRules(couponModelTable, {
  beforeWrite({ data }) {
    if (data.is_period && !data.end_date) throw new Refused('请填写有效期');
    // `isWithinWindow` takes missing times to mean any hour, so the limit would silently not
    // apply.
    if (data.is_useperiod && !(data.start_time && data.end_time)) throw new Refused('请填写每天的可用时段');
  },
});

/** The goods or the store to which a coupon is bound; empty for one that is not. */
function describeScope(records: Records, coupon: Coupon): string {
  const { include_type } = coupon.data;
  const bounds =
    include_type === 'select'
      ? records.relatedAll(coupon, 'item_uuids', productTable)
      : [records.related(coupon, 'store_uuid', merchantTable)];
  // A related row that isn't found drops out here, which leaves an unbound coupon with no names.
  const names = bounds.flatMap((bound) => bound?.data.name ?? []);
  return names.length > 0 ? `仅限${names.join('、')}` : '';
}

export const couponRules = defineRules(couponTable, {
  settle: {
    // A used coupon keeps its status past its end; if its order is cancelled, `returnCoupon`
    // compares the dates itself.
    due: (now) => ({ status: 'unused', end_date: { lt: now } }),
    run: (coupon, records) => records.update(couponTable, coupon, { status: 'expired' }),
  },
  derived: (coupon, { records }) => ({ _item_uuids_display: describeScope(records, coupon) }),
});
