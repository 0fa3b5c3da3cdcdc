/*
 * Follows a member's points from check-in to gift, then opens what the member has kept. Both tests
 * share one app. Points are compared with the number read at the start, so the first test doesn't
 * depend on how many the sample member has.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { People } from '../backend/sample/people.ts';
import { answer, button, field, MEMBER, NEWCOMER, startApp, visible } from './app.ts';

const app = await startApp();
after(() => app.close());

test('a member checks in, makes up a day, claims a reward and gives points to a friend', async () => {
  const before = new People(app.backend).member.points;
  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: MEMBER });
  // Takes the change since the start, not since the last step: 5, then 5 − 10 = −5, then 15, and 0
  // after 15 are given away.
  const seePoints = (change: number) => visible(page, String(before + change)).waitFor();
  await visible(page, '积分').click();
  await button(page, '立即签到').click();
  // Two pages have a button with this caption. Waiting for the calendar's word keeps the second
  // tap from landing on the first page.
  await visible(page, '今天').waitFor();
  await button(page, '立即签到').click();
  await seePoints(5);

  await button(page, '立即补签').click();
  await visible(page, /^消耗10积分/).click();
  await answer(page, '是否确定消耗10积分');
  await seePoints(5 - 10);
  // The day just made up completes the three in a row that earn this reward.
  await button(page, '领取').first().click();
  await answer(page, '是否确定领取20积分?');
  await seePoints(5 - 10 + 20);
  await button(page, '领取').first().waitFor({ state: 'hidden' });
  await visible(page, '签到记录').click();
  await visible(page, '获得5积分（连续签到3天奖励20积分）').waitFor();

  await button(page, '返回').click();
  for (const amount of ['+20', '-10', '+5']) await visible(page, amount).waitFor();
  await button(page, '赠送好友').click();
  await field(page, '请输入手机号').fill(NEWCOMER);
  // The pattern is anchored because the phone number's field begins with the same words.
  await field(page, /^请输入$/).fill('15');
  await button(page, '赠送积分').click();
  await answer(page, '是否确认赠送积分');
  await seePoints(0);

  const friend = await app.open('/app_usedcar-qorcredit_history', { as: NEWCOMER });
  await visible(friend.page, '+15').waitFor();
  assert.deepEqual([...problems, ...friend.problems], []);
});

test('kept goods and stores stand under their tabs, and open', async () => {
  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: MEMBER });
  await visible(page, '我的收藏').click();
  await visible(page, /^¥/).click();
  await page.waitForURL(/qorprod_detail\?uuid=/);
  await page.goBack();
  await visible(page, '店铺').click();
  await visible(page, /^收藏于/).click();
  await page.waitForURL(/qorstore_detail\?uuid=/);
  assert.deepEqual(problems, []);
});
