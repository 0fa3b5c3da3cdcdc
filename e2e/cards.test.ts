/*
 * Walks two members through the card pages: one without a card gets the free one and buys two
 * others, and one whose card has expired renews it. Both use buy, which expects a page with offers
 * and ends on the page beneath them, so the checks after it read what the payment changed there.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { dayOf, days, later } from '../backend/clock.ts';
import { answer, button, MEMBER, NEWCOMER, pay, startApp, visible } from './app.ts';
import { goBack } from './flows/moving.ts';

const app = await startApp();
after(() => app.close());

/** Buys the first period on offer, pays it, and goes back to the page beneath the offer. */
async function buy(page: Page, question: string) {
  await button(page, '购买').first().click();
  await answer(page, question);
  await button(page, '立即支付').click();
  await pay(page);
  await answer(page, '微信支付成功');
  // The result page has to be there before going back, or the step would leave some other page.
  await page.waitForURL(/qororder_afterpay/);
  await button(page, '查看订单').waitFor();
  await page.goBack();
}

/**
 * Matches only the start, so a time may follow the date; endAfter(30) expects the day 30 days from
 * now.
 */
const endAfter = (count: number) => new RegExp(`^${dayOf(later(days(count)))}`);

test('a new member applies for the free card, and buys the paid one and a benefit card', async () => {
  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: NEWCOMER });
  await visible(page, '会员卡').click();
  await visible(page, '立即申请，开启会员之旅').click();
  await visible(page, '4 项权益').click();
  await answer(page, '一对一陪同看车');
  await button(page, '立即申请').click();
  await answer(page, '是否确定领取免费会员卡');
  await visible(page, '青铜会员尊享特权').waitFor();
  await goBack(page);
  await visible(page, '您已拥有1项权益').waitFor();

  await visible(page, '立即购买').click();
  await buy(page, '是否确认购买');
  await visible(page, 'SVIP 1').waitFor();
  await visible(page, endAfter(30)).waitFor();

  await visible(page, '购买权益卡享受更多权益').click();
  await buy(page, '是否确定购买权益卡');
  await visible(page, '洗美卡').click();
  await visible(page, '洗美卡尊享特权').waitFor();
  assert.deepEqual(problems, []);
});

test('a member reads the growth history, and renews the expired card', async () => {
  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: MEMBER });
  await visible(page, '成长值').click();
  await visible(page, '+20.00').waitFor();
  await goBack(page);

  await visible(page, '会员卡').click();
  await visible(page, 'SVIP 1').click();
  await button(page, '去续费').click();
  await buy(page, '是否确认续费');
  // The renewed period runs 30 days from today, not from the day the old one expired.
  await visible(page, endAfter(30)).waitFor();
  assert.equal(await button(page, '去续费').count(), 0);
  assert.deepEqual(problems, []);
});
