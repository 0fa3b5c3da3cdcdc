/*
 * Runs the coupon stores on a simulated page, without drawing anything. Each test gives replies by
 * backend method, shows the page and fires actions, then checks the requests sent, the messages
 * said or the resulting state. Most expectations compare whole lists of requests, so a call too
 * many fails as surely as a missing one.
 */
import { settings } from '../../config/settings';
import { makeRecords, openPage, settle } from '../common/testing';
import { claimCouponsStore } from './claimCoupons.store';
import { giveCouponStore } from './giveCoupon.store';
import { hotActivitiesStore } from './hotActivities.store';
import { memberDayStore } from './memberDay.store';
import { myCouponsStore } from './myCoupons.store';
import { pickCouponStore } from './pickCoupon.store';

const record = (uuid: string, data = {}) => ({ id: 1, uuid, data });
const listOf = (...objects: object[]) => ({ objects, meta: { offset: 0 } });

test('claimable models come first, and a claim names their activity', async () => {
  // The claimable model stands second in the reply, so finding it at index 0 below proves the
  // sorting.
  const models = [record('gone'), { ...record('open'), can_get: true }];
  // The claim is answered with an error, which lets the same run check the failure message as
  // well.
  const page = openPage(claimCouponsStore, {
    replies: {
      'qorcoupon_activity_web.get_activity_list': listOf(record('spring', { coupon_model_uuids__manytomany: models })),
      'qorcoupon_item_web.get_coupon_item': { status: 'error' },
    },
  });
  await page.show();
  await page.fire('clickItem', page.state.items[0].data.coupon_model_uuids__manytomany?.[0]);
  expect(page.kwargsOf('qorcoupon_item_web.get_coupon_item')).toEqual([
    { coupon_model_uuid: 'open', coupon_activity_uuid: 'spring' },
  ]);
  expect(page.said).toContain('提示: 领取失败');
});

test('a double tap claims one coupon; another coupon, and the same one again at leisure, are claimed too', async () => {
  // The fake clock has to be in place before the first tap, so that the claim's 300 ms wait is
  // under the test's control.
  jest.useFakeTimers();
  const page = openPage(claimCouponsStore);
  const [one, other] = makeRecords(2);
  const tap = async (model: object) => {
    // Not awaited, because the action cannot finish until the fake clock is moved on; `settle`
    // lets the work that needs no clock go ahead.
    void page.fire('clickItem', model);
    await settle();
  };
  // No fake time passes between these taps. The second on `one` is swallowed, while `other` goes
  // through because the lock is per row.
  for (const model of [one, one, other]) await tap(model);
  // Exactly the length of the double-tap wait, after which `one` can be claimed again.
  await jest.advanceTimersByTimeAsync(300);
  await tap(one);
  const claimed = page.kwargsOf('qorcoupon_item_web.get_coupon_item').map(({ coupon_model_uuid }) => coupon_model_uuid);
  expect(claimed).toEqual([one.uuid, other.uuid, one.uuid]);
  jest.useRealTimers();
});

// Without a store uuid there is one message about the missing parameter. With one, the failing
// lookup brings two messages, and their order is checked too.
test.each([
  [{}, ['提示: 暂无商家参数']],
  [{ store_uuid: 'gone' }, ['提示: 操作错误(action120)', '提示: 商家信息查询失败']],
])('the member day of %j has no store', async (query, said) => {
  const page = openPage(memberDayStore, { query, replies: { 'qorstore_web.detail': { status: 'error' } } });
  await page.show();
  expect(page.said).toEqual(said);
});

test('the picker sends no paging, and hands the row back', async () => {
  const method = 'qorcoupon_item_web.checkout_coupon_item_list';
  const coupon = record('mine', { _canuse: true });
  const page = openPage(pickCouponStore, { query: { item_type: 'qorprod' }, replies: { [method]: listOf(coupon) } });
  await page.show();
  await page.fire('clickItem', page.state.items[0]);
  // The comparison covers the whole request, so a `limit` or `offset` with a value would fail it.
  expect(page.kwargsOf(method)).toEqual([{ item_type: 'qorprod' }]);
  // The chosen row travels through storage, under the key `qorcoupon_item`, and not through the
  // query of the page returned to.
  expect(page.storage).toEqual({ qorcoupon_item: coupon });
  expect(page.opened).toEqual(['back']);
});

test('the gift page never asks with an empty uuid', async () => {
  const page = openPage(giveCouponStore, {
    query: { uuid: '' },
    replies: { 'qorcoupon_item_web.list': listOf(), 'qoruser_member_web.get_create_member': {} },
  });
  await page.show();
  // The empty uuid in the query gives way to the configured sample coupon. `toMatchObject` leaves
  // the request's other fields, such as its limit and status, unchecked.
  expect(page.kwargsOf('qorcoupon_item_web.list')).toMatchObject([{ filters: { uuid: settings.sampleCoupon } }]);
  expect(page.said).toEqual(['提示: 优惠券不存在']);
});

// The replies are functions, so the rejected promise comes into being only when the store asks for
// it. A failed configuration must count as gifts not allowed and still let the list load.
test.each([
  ['allows gifts', () => ({ qorcoupon_allow_share: true }), true],
  ['fails', () => Promise.reject(new Error('offline')), false],
])('my coupons are listed with their actions when the configuration %s', async (_, configs, allowShare) => {
  const page = openPage(myCouponsStore, {
    replies: { 'qorcoupon_item_web.list': listOf(record('mine')), 'qorconf_group.get_configs': configs },
  });
  // Checked before the first show, so that the later `true` is known to come from loading, even
  // where the configuration fails.
  expect(page.state.isConfigSettled).toBe(false);
  await page.show();
  expect(page.state).toMatchObject({ items: [{ uuid: 'mine' }], isConfigSettled: true, allowShare });
});

test('hot activities are asked for at the first show and by a category, not by typing or coming back', async () => {
  const method = 'qorcoupon_activity_web.list';
  const page = openPage(hotActivitiesStore, { replies: { [method]: listOf(record('spring')) } });
  await page.show();
  // Typing only stores the text at this point. It reaches the backend with the category tap two
  // steps on.
  await page.fire('handleSearchChange', undefined, { detail: { value: '春' } });
  await page.show();
  await page.fire('clickCategory', { id: 'qorsvc' });
  // Two requests in all: one from the first show with an empty name, and one from the category
  // with the typed 春. Neither the typing nor the second show adds another.
  expect(page.kwargsOf(method).map(({ filters }) => filters)).toEqual([
    { data__name__icontains: '', data__item_type: null },
    { data__name__icontains: '春', data__item_type: 'qorsvc', data__include_type__in: ['qor', 'select'] },
  ]);
});
