/*
 * Runs claiming, giving, checking and spending against a backend filled with the sample data, so
 * names, amounts and ages here must agree with `sampleModels`, `sampleActivities` and
 * `seedCoupons`. Claims and gifts go through the public methods, while checks and spending call
 * the functions directly. Several tests claim the same one-per-member coupon as the newcomer, so
 * each test has to start from the seeded state.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days } from '../../clock.ts';
import type { Person } from '../../sample/person.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { checkCoupon, returnCoupon, spendCoupon } from './spend.ts';
import { couponActivityTable, couponModelTable, couponTable, type CouponModel } from './tables.ts';

const { records, guest, member, newcomer, staff, backend } = openTestBackend();

const claimOf = (activity: string, model: string) => ({
  coupon_activity_uuid: records.find(couponActivityTable, { name: activity })!.uuid,
  coupon_model_uuid: records.find(couponModelTable, { name: model })!.uuid,
});
const claim = (person: Person, kwargs: object) => person.attempt('qorcoupon_item_web.get_coupon_item', kwargs);
const give = (person: Person, coupon_item_uuid: string, mobile: string) =>
  person.attempt('qorcoupon_item_web.send_to_siteuser', { mobile, coupon_item_uuid }).message;
/**
 * Finds a coupon that the member holds now; the status matters because the member has claimed some
 * models more than once.
 */
const held = (name: string, status: 'unused' | 'used' | 'expired' = 'unused') =>
  records.find(couponTable, { siteuser_id: member.siteuserId, name, status })!.uuid;

test('`can_get` and the claim follow one rule, for a guest too', () => {
  const cases = [
    ['新人专享', '新人礼券', undefined],
    ['雪域会员日', '会员日礼券', undefined],
    ['格桑会员日', '会员日大额券', '请在商家会员日领取'],
    ['商城满减节', '大额券', '优惠券已领完'],
    ['省钱券包', '商城满减券', '付费活动暂不支持在线领取'],
    ['自驾出行季', '商城满减券', '活动尚未开始'],
    ['换季养护', '换季养护券', '活动已结束'],
    ['新人专享', '商城满减券', '该活动没有这张优惠券'],
  ] as const;
  for (const [activity, model, message] of cases) {
    const kwargs = claimOf(activity, model);
    // The guest looks before the newcomer claims, so the claim can't change the listed verdict.
    const [{ data }] = guest.run('qorcoupon_activity_web.get_activity_list', {
      uuid: kwargs.coupon_activity_uuid,
    }).objects;
    const listed = data.coupon_model_uuids__manytomany.find(
      ({ uuid }: CouponModel) => uuid === kwargs.coupon_model_uuid,
    );
    // A model outside the activity isn't listed at all, and that too must read as not claimable.
    assert.equal(Boolean(listed?.can_get), !message, activity);
    assert.equal(claim(newcomer, kwargs).message, message, activity);
  }
});

test('a gift moves once and makes no room for another claim; each refusal has its message', () => {
  const kwargs = claimOf('新人专享', '新人礼券');
  const { uuid } = claim(newcomer, kwargs).object;
  assert.equal(give(newcomer, uuid, '13911112222'), '该手机号尚未注册');
  assert.equal(give(newcomer, uuid, newcomer.mobile), '不能赠送给自己');
  assert.equal(give(newcomer, uuid, member.mobile), undefined);
  // The newcomer no longer holds the coupon, so a second gift has to fail; the wording is left
  // open.
  assert.ok(give(newcomer, uuid, staff.mobile));
  assert.equal(claim(newcomer, kwargs).message, '已达到领取上限');
  assert.equal(give(member, uuid, staff.mobile), '好友赠送的优惠券不能再转赠');
  assert.equal(give(member, held('无门槛券', 'used'), staff.mobile), '优惠券已使用');
  // Switched off last, since `giveCoupon` looks at this setting first and would hide the other
  // refusals.
  backend.content.configs.qorcoupon_allow_share = false;
  assert.equal(give(member, held('无门槛券'), staff.mobile), '暂未开放优惠券赠送');
});

test('a coupon is checked against the lines that it covers', () => {
  const verdict = (uuid: string, total: number, siteuserId = member.siteuserId) => {
    // A coupon bound to chosen goods gets a line with one of them; for the rest the item doesn't
    // matter.
    const item_uuid = records.get(couponTable, uuid)!.data.item_uuids[0] ?? 'any';
    const lines = [{ item_uuid, store_uuid: null, quantity: 2, total }];
    const { obstacle, reduction } = checkCoupon(records, uuid, { siteuserId, item_type: 'qorprod', lines });
    return obstacle ?? reduction;
  };
  // The seed gives the member no coupon of this model, so `held` would find none without this
  // claim.
  claim(member, claimOf('新人专享', '快充一口价'));
  // Totals are in fen, for two units. 29900 just meets the minimum of 299 yuan; 300 caps a
  // reduction of 500; 26801 at 85% rounds to 22781, which leaves 4020 off; 11800 makes 5900 a
  // unit, less the fixed 1990.
  const cases = [
    ['商城满减券', 29900, 3000],
    ['商城满减券', 29899, '满299元可用'],
    ['无门槛券', 300, 300],
    ['机油折扣券', 26801, 4020],
    ['快充一口价', 11800, 3910],
    ['雪域店铺券', 50000, '没有适用该优惠券的商品'],
    ['保养抵扣券', 50000, '优惠券不适用于此类商品'],
    ['午间特惠券', 5000, 800],
  ] as const;
  for (const [name, total, expected] of cases) assert.equal(verdict(held(name), total), expected, name);
  assert.equal(verdict(held('无门槛券'), 900, newcomer.siteuserId), '优惠券不存在');
  clock.stopAt('2026-12-30T14:01');
  assert.equal(verdict(held('午间特惠券'), 5000), '仅限每天的11:00至14:00可用');
});

test('a coupon is spent once, comes back, and expires by the clock', () => {
  const { uuid } = claim(newcomer, claimOf('新人专享', '新人礼券')).object;
  const count = (status: string) => newcomer.run('qorcoupon_item_web.list', { status }).objects.length;
  spendCoupon(records, uuid);
  assert.throws(() => spendCoupon(records, uuid), /已使用/);
  returnCoupon(records, uuid);
  // The coupon lasts 90 days: after 89 it is still unused, and two more days take it past its end.
  clock.advance(days(89));
  assert.equal(count('unused'), 1);
  clock.advance(days(2));
  assert.deepEqual([count('unused'), count('expired')], [0, 1]);
});
