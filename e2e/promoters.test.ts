import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { days } from '../backend/clock.ts';
import { productTable } from '../backend/features/mall/tables.ts';
import { shipOrder } from '../backend/features/orders/company.ts';
import { confirmReceipt } from '../backend/features/orders/progress.ts';
import { goodsLine, payOnline, placeOrder } from '../backend/features/orders/sampleOrders.ts';
import { approvePromoter } from '../backend/features/promoters/promoter.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, field, startApp, visible } from './app.ts';
import { logInByCode } from './logInByCode.ts';
import { passTime } from './passTime.ts';

const app = await startApp();
after(() => app.close());

const PROMOTER = '13900001701';
const FRIEND = '13900001702';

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

  approvePromoter(records, people.person(PROMOTER).siteuserId);
  await page.reload();
  await button(page, '前往分销中心').click();
  const code = page.waitForRequest(/qrcode\.png/);
  await visible(page, '邀请好友').click();
  const link = new URL(new URL((await code).url()).searchParams.get('data')!);
  const download = page.waitForEvent('download');
  await button(page, '保存到相册').click();
  assert.match((await download).suggestedFilename(), /\.png$/);

  const friend = await app.open(link.pathname + link.search + link.hash);
  await logInByCode(app, friend.page, FRIEND);
  await visible(friend.page, '我的').waitFor();

  const line = goodsLine(records, '玻璃水');
  records.update(productTable, records.get(productTable, line.product_uuid)!, { is_pshop: true, pshop_percent: 10 });
  const order = placeOrder(records, people.person(FRIEND), [{ ...line, product_price: 12_500 }]);
  payOnline(records, order);

  await page.goBack();
  await visible(page, '有12.5元订单未完成，佣金未发放').waitFor();
  await visible(page, '查看客户').click();
  await visible(page, '用户1702').waitFor();
  await page.goBack();

  shipOrder(records, order);
  confirmReceipt(records, order);
  await visible(page, '查看订单').click();
  await visible(page, '下级下单：用户1702').waitFor();
  await visible(page, '已发放').waitFor();
  await page.goBack();

  await passTime(days(16), page);
  await visible(page, '我要提现').click();
  await field(page, '请输入提现金额').fill('12.5');
  await field(page, '请输入支付宝账号').fill('zhaxi@example.com');
  await field(page, '请输入支付宝名称').fill('扎西');
  await field(page, '请输入申请说明').fill('第一笔佣金');
  await button(page, '申请提现').click();
  await answer(page, '申请提交成功，请等待管理员处理');
  await visible(page, '申请说明：第一笔佣金').waitFor();
  assert.equal(people.person(PROMOTER).balance, 0);
  assert.deepEqual([...problems, ...friend.problems], []);
});
