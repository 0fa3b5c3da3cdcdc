/*
 * Follows a commission from its beginning to its withdrawal, with two people in separate pages.
 * The promoter applies and shares a link, the friend joins through it and buys, and the promoter
 * watches the commission go from pending to paid out. Approval, shipping and receipt are done by
 * backend functions on the same records. The steps build on each other, so none can be moved or
 * left out by itself.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { days } from '../backend/clock.ts';
import { productTable } from '../backend/features/mall/tables.ts';
import { shipOrder } from '../backend/features/orders/company.ts';
import { confirmReceipt } from '../backend/features/orders/progress.ts';
import { orderTable } from '../backend/features/orders/tables.ts';
import { approvePromoter } from '../backend/features/promoters/promoter.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, field, pay, startApp, visible } from './app.ts';
import { logInByCode } from './logInByCode.ts';
import { passTime } from './passTime.ts';

const app = await startApp();
after(() => app.close());

const PROMOTER = '13900001701';
const FRIEND = '13900001702';

/** As a new member, who has no address yet. */
async function buy(page: Page, uuid: string) {
  await page.goto(`${app.url}/app_usedcar-qorprod_detail?uuid=${uuid}`);
  await button(page, '立即购买').click();
  await button(page, '确定').click();
  await visible(page, '选择收货地址').click();
  await button(page, '新增地址').click();
  await field(page, '长按粘贴地址文字到这里自动识别').fill('卓玛 13912345678 拉萨市城关区北京中路12号');
  // The pasted text is taken apart into name, number and region. Saving before the region appears
  // could store an incomplete address.
  await visible(page, /^西藏自治区拉萨市城关区$/).waitFor();
  await button(page, '保存').click();
  await visible(page, '西藏自治区 拉萨市 城关区 北京中路12号').click();
  // The freight depends on the address; either result shows that it has been worked out.
  await visible(page, /^(包邮|¥ 10\.00)$/).waitFor();
  await field(page, /^请输入$/).fill('越野车');
  await button(page, '提交订单').click();
  await button(page, '立即支付').click();
  await pay(page);
  await visible(page, '支付成功').waitFor();
}

test('a user becomes a promoter, invites a friend, earns on their order and withdraws it', async () => {
  const { records } = app.backend;
  const people = new People(app.backend);
  const { page, problems } = await app.open('/', { as: PROMOTER });
  await visible(page, '我的').click();
  await visible(page, '申请分销').click();
  await button(page, '申请成为分销员').click();
  await answer(page, '字段 所在城市 必须填写');
  await page.getByLabel('真实姓名').fill('扎西');
  await page.getByLabel('所在城市').fill('拉萨');
  await button(page, '申请成为分销员').click();
  await answer(page, '申请成功');
  await visible(page, '您的分销申请审核中，请耐心等待').waitFor();

  // Approval happens behind the page's back, hence the reload.
  approvePromoter(records, people.person(PROMOTER).siteuserId);
  await page.reload();
  await button(page, '前往分销中心').click();
  // Listening starts before the tap, or the request could be over before anyone waits for it. The
  // download below is handled likewise.
  const code = page.waitForRequest(/qrcode\.png/);
  await visible(page, '邀请好友').click();
  // The invitation is the text of the QR code, carried in the "data" parameter of the picture's
  // address.
  const link = new URL(new URL((await code).url()).searchParams.get('data')!);
  const download = page.waitForEvent('download');
  await button(page, '保存到相册').click();
  assert.match((await download).suggestedFilename(), /\.png$/);

  // Path, query and hash are all kept, so that whatever marks the inviter reaches the friend's
  // page.
  const friend = await app.open(link.pathname + link.search + link.hash);
  await logInByCode(app, friend.page, FRIEND);
  await visible(friend.page, '我的').waitFor();

  const pump = records.find(productTable, { name: '雪域 无线数显充气泵' })!;
  // The share has to be set before the friend buys. The pump costs a member 152.10, and ten
  // percent of that is the 15.21 expected below.
  records.update(productTable, pump, { is_pshop: true, pshop_percent: 10 });
  await buy(friend.page, pump.uuid);
  const order = records.find(orderTable, { siteuser_id: people.person(FRIEND).siteuserId })!;

  await page.goBack();
  await visible(page, '有15.21元订单未完成，佣金未发放').waitFor();
  await visible(page, '查看客户').click();
  await visible(page, '用户1702').waitFor();
  await page.goBack();

  // Until the goods are received the commission is shown as not paid out.
  shipOrder(records, order);
  confirmReceipt(records, order);
  await visible(page, '查看订单').click();
  await visible(page, '下级下单：用户1702').waitFor();
  await visible(page, '已发放').waitFor();
  await page.goBack();

  // The withdrawal is made 16 days after the receipt. The friend's page is left behind, as it
  // isn't used again.
  await passTime(days(16), page);
  await visible(page, '我要提现').click();
  await field(page, '请输入提现金额').fill('15.21');
  await field(page, '请输入支付宝账号').fill('zhaxi@example.com');
  await field(page, '请输入支付宝名称').fill('扎西');
  await field(page, '请输入申请说明').fill('第一笔佣金');
  await button(page, '申请提现').click();
  await answer(page, '申请提交成功，请等待管理员处理');
  await visible(page, '申请说明：第一笔佣金').waitFor();
  // The whole commission was asked for, and the balance is empty as soon as the request is made,
  // before anyone decides on it.
  assert.equal(people.person(PROMOTER).balance, 0);
  assert.deepEqual([...problems, ...friend.problems], []);
});
