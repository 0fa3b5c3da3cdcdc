/*
 * Follows wallet money through the app: a top-up that is paid, one that is cancelled, and the
 * pay-later popup. The tests share one running app, and the two top-ups use different accounts, so
 * the orders of one do not turn up in the other's lists.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { answer, button, field, NEWCOMER, pay, startApp, visible } from './app.ts';
import { orderTopUp } from './flows/shopping.ts';

const app = await startApp();
after(() => app.close());

test('from the home menu a member tops up with a gift, and finds it in the wallet', async () => {
  const { page, problems } = await app.open('/', { as: NEWCOMER });
  await visible(page, '余额充值').click();
  await orderTopUp(page);
  // A top-up must not be payable from the balance it is meant to fill.
  assert.equal(await visible(page, '余额支付').count(), 0);
  await button(page, '立即支付').click();
  await pay(page);
  await answer(page, '微信支付成功');
  await page.waitForURL(/qororder_afterpay/);
  await button(page, '查看订单').click();
  await page.waitForURL(/qorcharge_orderdetail/);
  await visible(page, '已完成').waitFor();

  await page.goto(`${app.url}/app_usedcar-qoraccount_center`);
  await visible(page, '105.00').click();
  // The balance and its ledger entry both show 105.00, the sum with the gift included.
  await visible(page, '+¥ 105.00').waitFor();
  await button(page, '我要提现').click();
  await page.waitForURL(/qorpsp_withdraw/);
  assert.deepEqual(problems, []);
});

test('a typed amount is ordered, left unpaid and cancelled', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorcharge_charge', { as: '13800000149' });
  // In floating point 0.29 * 100 is 28.999999999999996, so cutting it to whole cents would lose
  // one. The question and the order's title must both still say 0.29.
  await field(page, '请输入充值金额').fill('0.29');
  assert.equal(await visible(page, '当前选择').count(), 0);
  await button(page, '立即充值').click();
  await answer(page, '是否确定充值 0.29');
  await button(page, '立即支付').waitFor();

  // Leaving the payment page without paying is what leaves the order open to be cancelled.
  await page.goto(`${app.url}/app_usedcar-qororder_orderlist`);
  await visible(page, '余额充值 0.29 元').click();
  await button(page, '取消订单').click();
  await answer(page, '是否确定取消订单');
  // A second dialog follows the question; answer waits for each to go before the test moves on.
  await answer(page, '订单取消成功');
  await button(page, '立即付款').waitFor({ state: 'hidden' });
  assert.match(page.url(), /qorcharge_orderdetail/);
  assert.deepEqual(problems, []);
});

test('the pay-later popup steps before it shows', async () => {
  const { page } = await app.open('/app_usedcar-qorwxscore_apply');
  // The order counts: each tap needs the screen the step before it left. The same button is
  // pressed twice, and leads to a refusal the first time round and to a pass the second.
  for (const [tap, shown] of [
    ['立即开通', '已下单'],
    ['完成', '综合评估未通过，暂无法使用服务'],
    ['我知道了', '服务介绍'],
    ['立即开通', '你的微信支付分已达标'],
  ]) {
    await button(page, tap).click();
    await visible(page, shown).waitFor();
  }
});
