/*
 * Follows one commission from a promoter's application to the payout, with two phones on one
 * backend. The promoter's and the friend's steps run in the pages, while the company's steps
 * (approving, shipping, paying out) are calls on the backend's records in between. The order is
 * fixed, since each part builds on what the part before left behind: the friend's order needs the
 * promoter's link, and the withdrawal needs the commission that this order earned.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { days } from '../../backend/clock.ts';
import { productTable } from '../../backend/features/mall/tables.ts';
import { shipOrder } from '../../backend/features/orders/company.ts';
import { orderTable } from '../../backend/features/orders/tables.ts';
import { approvePromoter } from '../../backend/features/promoters/promoter.ts';
import { withdrawalTable } from '../../backend/features/promoters/tables.ts';
import { payWithdrawal } from '../../backend/features/promoters/withdrawals.ts';
import { People } from '../../backend/sample/people.ts';
import { answer, button, field, startApp } from '../app.ts';
import { goBack, goFrom, see, tap } from '../flows/moving.ts';
import { confirmReceipt } from '../flows/orders.ts';
import { buyNow, findProduct, payByWechat, shipToNewAddress, submitOrder } from '../flows/shopping.ts';
import { seeStanding } from '../flows/standing.ts';
import { logInByCode } from '../logInByCode.ts';
import { passTime } from '../passTime.ts';

const app = await startApp();
after(() => app.close());

const PROMOTER = '13900001701';
const FRIEND = '13900001702';
const PRODUCT = '雪域 双缸快充充气泵';

test("a promoter's link brings a friend who buys; the commission arrives and is withdrawn", async () => {
  const people = new People(app.backend);
  const { records } = people;
  records.update(productTable, records.find(productTable, { name: PRODUCT })!, { is_pshop: true, pshop_percent: 10 });

  const { page, problems } = await app.open('/', { as: PROMOTER });
  // Points and own orders stay at 0 throughout, so the friend's purchase must not count as the
  // promoter's.
  const seeBalance = (balance: string) => seeStanding(page, { balance, points: 0, orders: [0, 0, 0] });
  await goFrom(page, '我的', '申请分销');
  // Sent with the form still empty, to see that a missing city is refused.
  await button(page, '申请成为分销员').click();
  await answer(page, '字段 所在城市 必须填写');
  await page.getByLabel('真实姓名').fill('扎西');
  await page.getByLabel('所在城市').fill('拉萨');
  await button(page, '申请成为分销员').click();
  await answer(page, '申请成功');
  await see(page, '您的分销申请审核中，请耐心等待');

  const { siteuserId: promoter } = people.person(PROMOTER);
  approvePromoter(records, promoter);
  await goFrom(page, '我的');
  await button(page, '申请分销').waitFor({ state: 'hidden' });
  await button(page, '分销中心').click();
  await see(page, '查看客户');
  // Listening starts before the tap, as the request could otherwise be gone before anyone waits
  // for it. The link is read from the data parameter of the QR picture's address.
  const [code] = await Promise.all([page.waitForRequest(/qrcode\.png/), tap(page, '邀请好友')]);
  const link = new URL(new URL(code.url()).searchParams.get('data')!);
  const [poster] = await Promise.all([page.waitForEvent('download'), button(page, '保存到相册').click()]);
  assert.match(poster.suggestedFilename(), /\.png$/);

  // No number is given, so the friend starts logged out. The origin is dropped because open() puts
  // the server's own before the path.
  const { page: friend, problems: friendProblems } = await app.open(link.pathname + link.search + link.hash);
  await logInByCode(app, friend, FRIEND);
  await see(friend, '我的');
  await findProduct(friend, PRODUCT);
  await buyNow(friend);
  await shipToNewAddress(friend);
  await see(friend, '包邮');
  await submitOrder(friend, '233.10');
  await payByWechat(friend);
  await see(friend, '感谢您的支持');

  await goBack(page);
  // 25.9 is 10 percent of 259.00, not of the 233.10 the friend pays, which would give 23.31.
  await see(page, '有25.9元佣金未发放，订单未完成');
  await tap(page, '查看客户');
  await see(page, '用户1702');
  await seeBalance('0.00');

  shipOrder(records, records.find(orderTable, { siteuser_id: people.person(FRIEND).siteuserId })!);
  await goFrom(friend, '我的', '待收货', PRODUCT);
  await confirmReceipt(friend);
  await goFrom(page, '我的', '查看订单');
  await see(page, '下级下单：用户1702');
  // A confirmed receipt alone doesn't release the commission.
  await seeBalance('0.00');

  // It arrives once the friend can't return the goods any more.
  await passTime(days(16), page);
  await goFrom(page, '我的', '查看订单');
  await see(page, '下级下单：用户1702', '已发放');
  await seeBalance('25.90');
  await goFrom(page, '我的', '余额提现');
  await field(page, '请输入提现金额').fill('25.90');
  await field(page, '请输入支付宝账号').fill('zhaxi@example.com');
  await field(page, '请输入支付宝名称').fill('扎西');
  await field(page, '请输入申请说明').fill('第一笔佣金');
  await button(page, '申请提现').click();
  await answer(page, '申请提交成功，请等待管理员处理');
  await see(page, '申请说明：第一笔佣金', /处理中/);
  // The amount leaves the balance with the request, before the company has paid it.
  await seeBalance('0.00');

  payWithdrawal(records, records.find(withdrawalTable, { siteuser_id: promoter })!, '已转入支付宝');
  await tap(page, '余额');
  await see(page, '+¥ 25.90', '-¥ 25.90');
  await goFrom(page, '我的', '余额提现', /提现记录/);
  await see(page, '申请说明：第一笔佣金', /已转入支付宝/);
  assert.deepEqual([...problems, ...friendProblems], []);
});
