/*
 * Follows a member's flash-sale orders in the browser: paying the rest of one, receiving a parcel,
 * and filtering by date. Each test first places its order directly in the backend's records,
 * brings it to the needed state there, and only then opens the page, which so finds it ready. The
 * app and its records are shared, so orders of earlier tests remain for later ones.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { shipOrder } from '../backend/features/orders/company.ts';
import type { NewOrder } from '../backend/features/orders/createOrder.ts';
import { trackParcel } from '../backend/features/orders/parcels.ts';
import { payOnline, placeOrder } from '../backend/features/orders/sampleOrders.ts';
import { expressTable } from '../backend/features/orders/tables.ts';
import { copyOfTitle, titleSchema } from '../backend/features/invoices/titles.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, MEMBER, pay, startApp, visible } from './app.ts';

const app = await startApp();
after(() => app.close());

const { records } = app.backend;
const { member } = new People(app.backend);

/**
 * Prices are in hundredths of a yuan. `more` is spread last and could replace the type as well.
 */
const order = (product_name: string, product_price: number, more: Partial<NewOrder> = {}) =>
  placeOrder(records, member, [{ product_name, product_price, product_quantity: 1 }], { type: 'qorkill', ...more });

async function openTab(name: string) {
  const opened = await app.open('/app_usedcar-qorkill_myseckill', { as: MEMBER });
  await opened.page.getByRole('tab', { name }).click();
  return opened;
}

test('a member pays the rest of a flash-sale order that the balance has paid in part', async () => {
  // Costs 12300 more than the balance, so the rest is ¥ 123.00 whatever the member owns.
  const { uuid } = order('抢到的轮毂', member.balance + 12300);
  // Spends the balance before the page opens, so that the browser meets an order already paid in
  // part.
  member.run('qororder_user.submit_money_wxpay_pay', { uuid });
  const { page, problems } = await openTab('待付款');
  await visible(page, '查看详情').click();
  await visible(page, '订单自动取消').waitFor();
  await button(page, '立即付款').click();
  await visible(page, '¥ 123.00').waitFor();
  await button(page, '立即支付').click();
  await pay(page);
  await answer(page, '支付成功');
  await button(page, '查看订单').click();
  await page.getByRole('heading', { name: '待发货' }).filter({ visible: true }).waitFor();
  // The order's own uuid in the address shows that the button leads to this order and not just to
  // some flash-sale order.
  assert.match(page.url(), new RegExp(`qorkill_orderdetail.*${uuid}`));
  assert.deepEqual(problems, []);
});

test('a member follows a flash-sale parcel, confirms it, and goes on to its invoice and to after-sales', async () => {
  // The title itself is never stored, hence the null keys; the order gets a copy of it.
  const title = { id: null, uuid: null, data: titleSchema.parse({ type: 'person', name: '林小满' }) };
  const made = order('抢到的坐垫', 5900, { receipt_data: copyOfTitle(title) });
  // Paid first, then shipped, then tracked: each step builds on the state that the one before has
  // left.
  payOnline(records, made);
  const parcel = shipOrder(records, made, { express_uuid: records.find(expressTable, {})!.uuid, express_no: '7001' })!;
  // The earlier station is the one looked for after unfolding the list, so a single one would not
  // do.
  for (const station of ['快件已揽收', '快件派送中']) trackParcel(records, parcel, station);

  const { page, problems } = await openTab('已发货');
  await visible(page, '抢到的坐垫').click();
  await button(page, '展开全部').click();
  await visible(page, '快件已揽收').waitFor();
  await button(page, '确认收货').click();
  await answer(page, '是否确认收货？');
  await answer(page, '确认成功！');
  await visible(page, '售后截止时间').waitFor();
  await visible(page, made.data.order_id).click();
  // Copying is expected to fail in this browser, and the message shows that the tap on the number
  // was heard.
  await visible(page, '复制失败').waitFor();

  await button(page, '查看发票').click();
  await page.waitForURL(new RegExp(`qorpiao_itemlist.*${made.uuid}`));
  await page.goBack();
  await button(page, '售后').click();
  await page.waitForURL(/qororder_refundapply/);
  assert.deepEqual(problems, []);
});

test('from the account centre a member narrows the flash-sale orders to those of today, and resets that', async () => {
  order('今天抢到的香薰', 1900);
  const { page, problems } = await app.open('/app_usedcar-qoraccount_center', { as: MEMBER });
  await visible(page, '我的秒杀').click();
  const older = page.getByText(/行车记录仪/);
  await older.waitFor();
  await visible(page, '选择开始时间').click();
  // The picker is confirmed as it opens, so its preset start must leave out the older order and
  // keep the one just placed.
  await button(page, '确定').click();
  // The new order may be on the page before the filter works, so the older one's going is awaited
  // first.
  await older.waitFor({ state: 'hidden' });
  await visible(page, '今天抢到的香薰').waitFor();
  await button(page, '重置').click();
  await older.waitFor();
  assert.deepEqual(problems, []);
});
