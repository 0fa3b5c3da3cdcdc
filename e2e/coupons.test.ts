/*
 * Plays coupon stories in a browser: claiming and giving away, claiming as a guest who must log in
 * first, and claiming on a member day. All share one app and its records, so a claim made in one
 * test stays for the next; the first two use phone numbers of their own.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { merchantTable } from '../backend/features/merchants/tables.ts';
import { answer, button, field, MEMBER, startApp, visible } from './app.ts';
import { logInByCode } from './logInByCode.ts';

const app = await startApp();
after(() => app.close());

test('a member searches an activity, claims a coupon and gives it to a friend', async () => {
  const as = '13900001501';
  const hot = await app.open('/app_usedcar-qorcoupon_qor', { as });
  await field(hot.page, '搜索活动名称').fill('购车');
  await button(hot.page, '搜索').click();
  // Waits until the search has narrowed the list, so that the tap doesn't land on a list about to
  // be redrawn.
  await visible(hot.page, '新人专享').waitFor({ state: 'hidden' });
  await visible(hot.page, '购车补贴').click();
  await button(hot.page, '领取').click();
  await visible(hot.page, '不可领').waitFor();

  const { page, problems } = await app.open('/app_usedcar-qorcoupon_mycoupon', { as });
  await button(page, '赠送').click();
  await field(page, '请输入手机号').fill(MEMBER);
  await button(page, '赠送优惠券给好友').click();
  await answer(page, '是否确认赠送优惠券？');
  await visible(page, '暂无优惠券').waitFor();
  // Asks the backend as the receiving member; the gift has to come first among their unused
  // coupons.
  const { objects } = await app.call(MEMBER, 'qorcoupon_item_web.list', { status: 'unused' });
  assert.deepEqual([objects[0].data.summary, objects[0].data.source_type], ['购车抵扣券', 'share']);
  assert.deepEqual([...hot.problems, ...problems], []);
});

test('a guest is led to the login by a claim, claims, and finds the coupon', async () => {
  const { page, problems } = await app.open();
  await visible(page, '领券中心').click();
  // The anchors keep out longer labels such as 领取成功.
  await button(page, /^领取$/)
    .first()
    .click();
  await logInByCode(app, page, '13900001503');
  // The first tap led to the login, so the claim is made again.
  await button(page, /^领取$/)
    .first()
    .click();
  await visible(page, '领取成功').waitFor();
  await button(page, '返回').click();
  await visible(page, /^我的$/).click();
  await visible(page, '我的优惠券').click();
  await visible(page, '新人礼券').waitFor();
  assert.deepEqual(problems, []);
});

test('coupons of a member day are claimed on that day alone', async () => {
  const open = (member_day_type: 'week' | 'month') => {
    const store = app.backend.records.find(merchantTable, { member_day_type });
    return app.open(`/app_usedcar-qorcoupon_memberday_list?store_uuid=${store?.uuid}`, { as: MEMBER });
  };
  const { page } = await open('week');
  await button(page, /^领取$/)
    .first()
    .click();
  await visible(page, '不可领').waitFor();
  const other = await open('month');
  await visible(other.page, /^商家会员日：每月\d+号$/).waitFor();
  // A count doesn't wait, and would be zero on an undrawn page too; the line awaited above shows
  // that the store is there.
  assert.equal(await button(other.page, /^领取$/).count(), 0);
});
