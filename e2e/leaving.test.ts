/*
 * Checks what the back key leaves behind when a dialog, a login or a slow reply is under way. The
 * tests share one app, and reach into its backend to place an order and read its state.
 * holdAnswers delays a request so that a test can leave the page first and let the reply in
 * afterwards. Checks that something is absent come after a visible sign that the page has settled,
 * because countOf doesn't wait.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { Order } from '../backend/features/orders/order.ts';
import { placeOrder } from '../backend/features/orders/sampleOrders.ts';
import { orderTable } from '../backend/features/orders/tables.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, MEMBER, startApp } from './app.ts';
import { logInByCode } from './logInByCode.ts';
import { see, tap } from './flows/moving.ts';

const app = await startApp();
after(() => app.close());

const { records } = app.backend;
const { member } = new People(app.backend);

/** Holds back what an address answers; the function that it returns lets the answers through. */
async function holdAnswers(page: Page, address: RegExp) {
  // One promise serves as the gate for matching requests on this page. Once it is resolved it
  // stays so, and later requests pass at once: the first test pays a second time without
  // installing anything new.
  const held = Promise.withResolvers<void>();
  // Listening starts before the caller clicks, so a request that is sent quickly isn't missed.
  const asked = page.waitForRequest(address);
  await page.route(address, (route) => held.promise.then(() => route.continue()));
  return async () => {
    await asked;
    // Has to be set up before the gate opens, or the reply could pass unnoticed and the wait would
    // run into its timeout.
    const answered = page.waitForResponse(address);
    held.resolve();
    await answered;
    // What the reply leads to would be there by now.
    await page.waitForTimeout(500);
  };
}

const countOf = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).count();
/**
 * Looks the order up again by uuid, since the object that placeOrder returned needn't follow later
 * changes.
 */
const stateOf = ({ uuid }: Order) => records.get(orderTable, uuid)!.data.state;

test('the back key takes a question with it, and what a slow backend answers then opens nothing', async () => {
  const order = placeOrder(records, member, [
    { product_name: '慢网下的坐垫', product_price: 5000, product_quantity: 1 },
  ]);
  const { page, problems } = await app.open('/', { as: MEMBER });
  await tap(page, '我的', '待付款', '慢网下的坐垫');
  await button(page, '取消订单').click();
  await see(page, '是否确定取消订单？');
  await page.goBack();
  await see(page, '时间筛选');
  // The list is already showing here, so a question that had outlived its page would be counted.
  assert.equal(await countOf(page, '是否确定取消订单？'), 0);

  await tap(page, '慢网下的坐垫');
  await button(page, '立即付款').click();
  await tap(page, '余额支付');
  const release = await holdAnswers(page, /action=qororder_order\.get_payment_data/);
  await button(page, '立即支付').click();
  // Leaves while the payment data is still held back. The reply that comes after release() must
  // neither ask about the balance nor pay, so the order stays 'topay'.
  await page.goBack();
  await see(page, '取消订单');
  await release();
  assert.equal(await countOf(page, '你确定使用余额支付此订单？'), 0);
  assert.equal(stateOf(order), 'topay');

  await button(page, '立即付款').click();
  await tap(page, '余额支付');
  await button(page, '立即支付').click();
  await answer(page, '你确定使用余额支付此订单？');
  await answer(page, '付款成功');
  await see(page, '待发货');
  assert.deepEqual(problems, []);
});

test('a page that asks for the login each time keeps its own step for the back key', async () => {
  const { page } = await app.open();
  // The first visit goes back from the login to the home page; the second stays on the login and
  // goes through it. The single step back at the end must then lead from the page that asked
  // straight to the home page.
  for (let visit = 0; visit < 2; visit += 1) {
    await tap(page, '浏览记录');
    await see(page, '欢迎登录');
    if (visit === 0) await page.goBack();
    if (visit === 0) await see(page, '限时促销车辆');
  }
  await logInByCode(app, page, '13900000077');
  await page.waitForURL(/app_usedcar-/);
  await page.goBack();
  await see(page, '限时促销车辆');
});

test('from the search to a tab, and back to where the search began', async () => {
  const { page } = await app.open();
  await button(page, '条件搜索').click();
  await tap(page, '平台热搜榜');
  await button(page, '搜索').last().click();
  await see(page, '筛选');
  // One step back is enough, though two search steps lay between the home page and the results.
  await page.goBack();
  await see(page, '限时促销车辆');
});

test('a login that is answered once the user has gone back shows on the page in front', async () => {
  const { page } = await app.open('/?tab=app_usedcar-page5');
  await button(page, '买车订单').click();
  await see(page, '欢迎登录');
  const release = await holdAnswers(page, /login_by_token/);
  // Not awaited, because the login can't finish while its answer is held. The catch keeps a
  // failure of this abandoned run from ending the test process as an unhandled rejection.
  void logInByCode(app, page, MEMBER).catch(() => {});
  // Going back before the request is out would test an interrupted login rather than a late
  // answer.
  await page.waitForRequest(/login_by_token/);
  await page.goBack();
  // Seen before the release, this shows that the name below comes from the late answer and not
  // from an earlier state.
  await see(page, '未登录');
  await release();
  await see(page, '林小满');
});
