import { wallClock } from '../../clock.ts';
import { defineHook } from '../../hook.ts';
import { Refused, type Records } from '../../records/index.ts';
import { sum } from '../../sum.ts';
import { shareOut } from '../mall/priceCart.ts';
import { covers, isForType, type Item } from './scope.ts';
import { couponTable, type Coupon } from './tables.ts';
import type { ItemType } from './terms.ts';

export interface BasketLine extends Item {
  quantity: number;
  /** What the whole line costs after promotions, in fen. */
  total: number;
}

interface Basket {
  siteuserId: number;
  item_type: ItemType;
  lines: BasketLine[];
}

/** The basket that a site user priced last, which the checkouts know and the coupon picker is not told. */
export const lastBasketOf = defineHook<number, Basket | null>();

/** What a coupon takes off a basket, and off each of its lines, in fen; or nothing, and why. */
type CouponVerdict =
  | { coupon: Coupon; reduction: number; shares: number[]; obstacle: null }
  | { coupon: null; reduction: 0; shares: []; obstacle: string };

const statusObstacles = { unused: null, used: '优惠券已使用', expired: '优惠券已过期' };

export const obstacleInStatus = ({ data }: Coupon) => statusObstacles[data.status];

/** Both ends count, to the minute. A window that ends before it starts runs over midnight. */
function isWithinWindow({ is_useperiod, start_time, end_time }: Coupon['data']): boolean {
  if (!is_useperiod || !start_time || !end_time) return true;
  const now = wallClock().slice(11, 16);
  const [hasStarted, isNotOver] = [start_time <= now, now <= end_time];
  return start_time <= end_time ? hasStarted && isNotOver : hasStarted || isNotOver;
}

/** All that can be told against a coupon without knowing the basket. Without an item type, any will do. */
export function obstacleToUse(coupon: Coupon, itemType: string | undefined): string | null {
  const { data } = coupon;
  if (itemType && !isForType(data, itemType)) return '优惠券不适用于此类商品';
  return (
    obstacleInStatus(coupon) ?? (isWithinWindow(data) ? null : `仅限每天的${data.start_time}至${data.end_time}可用`)
  );
}

const unitPriceOf = ({ total, quantity }: BasketLine) => Math.floor(total / quantity);

/** The lines that the coupon lowers. A fixed price buys one unit, the dearest; not the whole basket. */
function linesFor({ data }: Coupon, lines: BasketLine[]): BasketLine[] {
  const covered = lines.filter((line) => covers(data, line));
  if (data.reward_type !== 'fixed') return covered;
  return covered.toSorted((one, other) => unitPriceOf(other) - unitPriceOf(one)).slice(0, 1);
}

function reductionOf(terms: Coupon['data'], lines: BasketLine[], spent: number): number {
  if (terms.reward_type === 'reduce') return Math.min(terms.reduce_price, spent);
  if (terms.reward_type === 'discount')
    return spent - Math.round((spent * Math.round(terms.discount_value * 100)) / 1000);
  return unitPriceOf(lines[0]) - terms.fixed_price;
}

const refused = (obstacle: string): CouponVerdict => ({ coupon: null, reduction: 0, shares: [], obstacle });

/** Checks a coupon against a basket and works out its reduction. Only the lines that it covers count. Writes nothing. */
export function checkCoupon(records: Records, uuid: string, basket: Basket): CouponVerdict {
  const coupon = records.find(couponTable, { uuid, siteuser_id: basket.siteuserId });
  return coupon ? verdictOn(coupon, basket) : refused('优惠券不存在');
}

/** The same for a coupon that is known to be the buyer's. */
export function verdictOn(coupon: Coupon, basket: Basket): CouponVerdict {
  const obstacle = obstacleToUse(coupon, basket.item_type);
  if (obstacle) return refused(obstacle);

  const { data } = coupon;
  const lines = linesFor(coupon, basket.lines);
  if (lines.length === 0) return refused('没有适用该优惠券的商品');
  const spent = sum(lines.map(({ total }) => total));
  if (data.reward_type !== 'fixed' && spent < data.min_price) return refused(`满${data.min_price / 100}元可用`);
  const reduction = reductionOf(data, lines, spent);
  if (reduction <= 0) return refused('商品价格已低于券后价');
  const weights = basket.lines.map((line) => (lines.includes(line) ? line.total : 0));
  return { coupon, reduction, shares: shareOut(reduction, weights), obstacle: null };
}

/** For the transaction that makes the order, after `checkCoupon`. */
export function spendCoupon(records: Records, uuid: string): void {
  const coupon = records.get(couponTable, uuid);
  if (!coupon) throw new Refused('优惠券不存在');
  const obstacle = obstacleInStatus(coupon);
  if (obstacle) throw new Refused(obstacle);
  records.update(couponTable, coupon, { status: 'used', used_date: wallClock() });
}

/** For an order that was cancelled; one without a coupon passes null. The coupon's time has run on meanwhile. */
export function returnCoupon(records: Records, uuid: string | null): void {
  const coupon = records.find(couponTable, { uuid, status: 'used' });
  if (!coupon) return;
  const status = coupon.data.end_date < wallClock() ? 'expired' : 'unused';
  records.update(couponTable, coupon, { status, used_date: null });
}
