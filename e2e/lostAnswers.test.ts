/*
 * Runs pages against a backend that has done its work but whose reply is lost or late, and checks
 * how often the work took effect. loseAnswer and holdAnswer pick a request by its action parameter
 * and pass it on, then drop the reply or keep it until letGo. Both have to be installed before the
 * click that sends the request, and each handles one request, so a repetition goes through
 * normally. Effects are read through app.call, apart from the page, and mostly compared with a
 * count taken beforehand, because the tests share one app.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { answer, button, field, MEMBER, NEWCOMER, startApp, visible } from './app.ts';
import { eventually } from './eventually.ts';

const PROMOTER = '13800001701';
const FRIEND = '13800000155';

const app = await startApp();
after(() => app.close());

/** The backend does what it is asked to, once, and its answer never arrives. */
const loseAnswer = (page: Page, method: string) =>
  page.route(
    ({ searchParams }) => searchParams.get('action') === method,
    async (route) => {
      // Sends the request and waits for the reply, so the backend has finished before the page
      // sees a failure. Aborting without this would test a request that never arrived.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

/** The backend does what it is asked to, and its answer is on its way until it is let go. */
async function holdAnswer(page: Page, method: string) {
  // The first promise tells the test that the backend has answered; the second keeps that answer
  // from the page until the test allows it.
  const [isAsked, isLetGo] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  await page.route(
    ({ searchParams }) => searchParams.get('action') === method,
    async (route) => {
      // Fetched before isAsked resolves: whoever awaits arrived can rely on the backend having
      // done its part.
      const response = await route.fetch();
      isAsked.resolve();
      await isLetGo.promise;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  return { arrived: isAsked.promise, letGo: isLetGo.resolve };
}

test('an order whose answer is lost is found again, and leads to its payment', async () => {
  const { page } = await app.open('/app_usedcar-qorprod_cart', { as: MEMBER });
  await button(page, '去结算').click();
  await field(page, /^请输入$/).fill('越野车');
  await loseAnswer(page, 'qorprod_order.submit');
  await button(page, '提交订单').click();
  await button(page, '立即支付').waitFor();
  // Asks for a single order and expects its uuid in the address, which ties the payment page to
  // the order whose reply was lost.
  const { objects } = await app.call(MEMBER, 'qororder_user.list', { limit: 1 });
  assert.match(page.url(), new RegExp(objects[0].uuid));
});

test('a withdrawal whose answer is lost is made once when asked for again, and another like it is another', async () => {
  const withdrawals = async () => (await app.call(PROMOTER, 'qorpsp_withdraw_user.list', {})).meta.total_count;
  const before = await withdrawals();
  const { page } = await app.open('/app_usedcar-qorpsp_withdraw', { as: PROMOTER });
  const fillIn = async () => {
    await field(page, '请输入提现金额').fill('20');
    await field(page, '请输入申请说明').fill('提现');
  };
  // The same values are used in both rounds, so the amount and the note can't tell a repetition
  // from a new withdrawal.
  await fillIn();
  await loseAnswer(page, 'qorpsp_withdraw_user.apply');
  await button(page, '申请提现').click();
  await answer(page, '网络错误，请先确认是否已成功，再重试');
  // Pressed again on the same form after the error. The total rises by one over both attempts, as
  // the first had already been carried out.
  await button(page, '申请提现').click();
  await answer(page, '申请提交成功');
  await page.waitForURL(/qorpsp_withdrawlist/);
  assert.equal(await withdrawals(), before + 1);

  // A freshly opened form with the same content counts as a new request, which brings the total to
  // two more than before.
  await page.goto(`${app.url}/app_usedcar-qorpsp_withdraw`);
  await fillIn();
  await button(page, '申请提现').click();
  await answer(page, '申请提交成功');
  assert.equal(await withdrawals(), before + 2);
});

test('points are given once when the same gift is sent again before its answer, and again after it', async () => {
  const { page } = await app.open('/app_usedcar-qorcredit_history', { as: MEMBER });
  const gifts = async () => (await app.call(FRIEND, 'qorcredit_user.list', {})).meta.total_count;
  const before = await gifts();
  async function give() {
    await field(page, '请输入手机号').fill(FRIEND);
    await field(page, /^请输入$/).fill('3');
    await button(page, '赠送积分').click();
    await answer(page, '是否确认赠送积分');
  }
  const { arrived, letGo } = await holdAnswer(page, 'qorcredit_user.send_to_siteuser');
  await button(page, '赠送好友').click();
  await give();
  // Without this wait, going back could come before the backend has handled the first gift.
  await arrived;
  await page.goBack();
  await button(page, '赠送好友').click();
  await give();
  // This is the second request's answer, since the first is still held. The total has nevertheless
  // risen by one, so both were taken as the same gift.
  await visible(page, '赠送成功').waitFor();
  assert.equal(await gifts(), before + 1);

  // An answer has now arrived, so the same number and points make a new gift. give() ends at the
  // confirmation, which is why the total is awaited with eventually.
  await give();
  await eventually(gifts, before + 2);
  // Releases the first answer after the counting, so that it can't influence the result and its
  // route handler doesn't stay pending.
  letGo();
});

test('goods that go into the cart again before the first answer are two', async () => {
  const buyer = '13900001502';
  const { page } = await app.open('/app_usedcar-qorprod_list', { as: buyer });
  async function add() {
    await visible(page, '格桑 发动机空气滤芯').click();
    await button(page, '加入购物车').click();
    await button(page, '确定').click();
  }
  const { arrived, letGo } = await holdAnswer(page, 'qorprod_cart.add');
  await add();
  await arrived;
  await page.goBack();
  await add();
  await visible(page, '已加入购物车').waitFor();
  const { cartData } = await app.call(buyer, 'qorprod_cart.get_cart_data', {});
  // One piece costs 4900 and both additions count, so the cart comes to 9800. Unlike the repeated
  // gift, adding the same goods again is a wish for more. The sum also relies on this buyer's cart
  // being empty at the start.
  assert.equal(cartData.totalPrice, 2 * 4900);
  letGo();
});

test('an order that does not arrive can be tried again, and one of another member tells why not', async () => {
  const { objects } = await app.call(MEMBER, 'qororder_user.list', { limit: 1 });
  const path = `/app_usedcar-qororder_orderdetail?uuid=${objects[0].uuid}`;
  const { page } = await app.open('/', { as: MEMBER });
  // Spent on the first load, so 点击重试 sends a request that gets its answer.
  await loseAnswer(page, 'qororder_user.detail');
  await page.goto(app.url + path);
  await button(page, '点击重试').click();
  await visible(page, objects[0].data.order_id).waitFor();

  // The same address opened by another member: here the backend does answer, and its reason is
  // shown instead of a retry.
  const { page: another } = await app.open(path, { as: NEWCOMER });
  await answer(another, '加载错误！');
  await visible(another, '记录不存在或已被删除').waitFor();
});
