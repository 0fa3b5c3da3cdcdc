/*
 * Hands a member's coupon to another site user and tells them by message. Every refusal is thrown
 * before the first write, so a refused gift changes nothing.
 */
import { Refused, type Records, type Siteuser } from '../../records/index.ts';
import { configOf } from '../configs/configOf.ts';
import { sendMessage } from '../messages/sendMessage.ts';
import { obstacleInStatus } from './spend.ts';
import { couponTable, type Coupon } from './tables.ts';

/** Moves a coupon to a friend, who can't pass it on. */
export function giveCoupon(records: Records, coupon: Coupon, friend: Siteuser | null): void {
  if (!configOf(records, 'qorcoupon_allow_share')) throw new Refused('暂未开放优惠券赠送');
  const obstacle = obstacleInStatus(coupon);
  if (obstacle) throw new Refused(obstacle);
  if (coupon.data.source_type === 'share') throw new Refused('好友赠送的优惠券不能再转赠');
  if (!friend) throw new Refused('该手机号尚未注册');
  // Must follow the null check, as it reads the friend's id.
  if (friend.id === coupon.data.siteuser_id) throw new Refused('不能赠送给自己');

  // `claimer_id` is left alone, so the claim still counts for the giver; `share` is the mark that
  // stops a second gift.
  records.update(couponTable, coupon, { siteuser_id: friend.id, source_type: 'share' });
  sendMessage(records, friend.id, {
    message_type: 'activity',
    name: '收到一张优惠券',
    description: `好友送给您一张“${coupon.data.summary}”，已放入我的优惠券。`,
    vykhref: 'app_usedcar-qorcoupon_mycoupon',
  });
}
