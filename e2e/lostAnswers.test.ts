import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { answer, button, field, MEMBER, NEWCOMER, startApp, visible } from './app.ts';

const PROMOTER = '13800001701';

const app = await startApp();
after(() => app.close());

/** The backend does what it is asked to, once, and its answer never arrives. */
const loseAnswer = (page: Page, method: string) =>
  page.route(
    ({ searchParams }) => searchParams.get('action') === method,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

test('an order whose answer is lost is found again, and leads to its payment', async () => {
  const { page } = await app.open('/app_usedcar-qorprod_cart', { as: MEMBER });
  await button(page, '去结算').click();
  await field(page, /^请输入$/).fill('越野车');
  await loseAnswer(page, 'qorprod_order.submit');
  await button(page, '提交订单').click();
  await button(page, '立即支付').waitFor();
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
  await fillIn();
  await loseAnswer(page, 'qorpsp_withdraw_user.apply');
  await button(page, '申请提现').click();
  await answer(page, '网络错误，请先确认是否已成功，再重试');
  await button(page, '申请提现').click();
  await answer(page, '申请提交成功');
  await page.waitForURL(/qorpsp_withdrawlist/);
  assert.equal(await withdrawals(), before + 1);

  await page.goto(`${app.url}/app_usedcar-qorpsp_withdraw`);
  await fillIn();
  await button(page, '申请提现').click();
  await answer(page, '申请提交成功');
  assert.equal(await withdrawals(), before + 2);
});

test('an order that does not arrive can be tried again, and one of another member tells why not', async () => {
  const { objects } = await app.call(MEMBER, 'qororder_user.list', { limit: 1 });
  const path = `/app_usedcar-qororder_orderdetail?uuid=${objects[0].uuid}`;
  const { page } = await app.open('/', { as: MEMBER });
  await loseAnswer(page, 'qororder_user.detail');
  await page.goto(app.url + path);
  await button(page, '点击重试').click();
  await visible(page, objects[0].data.order_id).waitFor();

  const { page: another } = await app.open(path, { as: NEWCOMER });
  await answer(another, '加载错误！');
  await visible(another, '记录不存在或已被删除').waitFor();
});
