/*
 * Drives the checkout from the cart, from a direct purchase and from a flash sale up to the
 * payment page, and compares totals and stored data with what was chosen. The backend's clock is
 * moved to 14:00 before the app starts, and newPhone hands that time to a phone when it is more
 * than a second off the real one, so slots, delivery days and countdowns agree. The tests share
 * one app and the same member, hence the orders of one are still there for the next.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { clock, dayOf, days, later, toMillis } from '../backend/clock.ts';
import { activeSkusOf, type Sku } from '../backend/features/mall/skus.ts';
import { productTable } from '../backend/features/mall/tables.ts';
import { answer, button, field, MEMBER, startApp, visible } from './app.ts';
import { shipToNewAddress, submitOrder, usePoints } from './flows/shopping.ts';
import { logInByCode } from './logInByCode.ts';

// The middle of a flash sale's slot, so that none ends during the journey.
clock.set(toMillis(`${dayOf()}T14:00:00.000`));
const app = await startApp();
after(() => app.close());

const mark = (page: Page, name: string | RegExp) => page.getByRole('checkbox', { name }).filter({ visible: true });

test('from the cart to the payment page, with a new address, shipment, time, coupon, invoice title and points', async () => {
  const { page, problems } = await app.open('/app_usedcar-qorprod_detail', { as: MEMBER });
  await button(page, /购物车/)
    .first()
    .click();
  // Everything starts out ticked, so this unticks it, and the total falls to 0.00.
  await mark(page, '全选').click();
  await visible(page, /总计：.*0\.00/).waitFor();
  await button(page, '去结算').click();
  await answer(page, '至少选择一件商品才能结算');
  await button(page, '删除').first().click();
  await answer(page, '是否确认删除');
  await mark(page, /机油/).waitFor({ state: 'hidden' });
  await mark(page, /头枕/).click();
  await visible(page, /158\.00/).waitFor();
  // One more piece at 79.00: two make 158.00, three make 237.00.
  await button(page, '增加').last().click();
  await visible(page, /237\.00/).waitFor();
  await button(page, '去结算').click();

  await visible(page, '包邮').waitFor();
  await visible(page, '默认').click();
  await visible(page, /阿里地区/).click();
  await answer(page, '暂不配送到该地区');
  await shipToNewAddress(page);

  await visible(page, '标准快递').click();
  await page.getByRole('slider').first().press('ArrowDown');
  await button(page, '确定').click();
  await visible(page, '¥ 28.00').waitFor();
  await page.getByRole('switch', { name: '配送时间' }).click();
  await visible(page, '选择优惠券').click();
  await visible(page, '无门槛券').click();
  await visible(page, '-¥ 5.00').waitFor();
  await visible(page, '选择发票').click();
  await visible(page, /有限公司/).click();
  await usePoints(page, 150);
  // 237.00 for the goods and 28.00 for the shipment, less 5.00 for the coupon, makes 260.00; the
  // 150 points take off another 1.50.
  await submitOrder(page, '258.50');

  // Only the first order of the list is fetched, which has to be the one just submitted.
  const { objects } = await app.call(MEMBER, 'qororder_user.list', { limit: 1 });
  assert.partialDeepStrictEqual(objects[0].data, {
    is_receipt: true,
    credit: 150,
    delivery_start_datetime: `${dayOf(later(days(1)))}T06:00:00.000`,
  });
  assert.partialDeepStrictEqual(objects[0].data.addressbook_data.data, { name: '卓玛', detail: '北京中路12号' });
  assert.deepEqual(problems, []);
});

test('a checkout whose goods another phone has replaced shows those before it orders them', async () => {
  const { uuid, data } = app.backend.records.find(productTable, { name: { contains: '记忆棉护颈头枕' } })!;
  const [mine, other] = activeSkusOf(data);
  const buy = (sku: Sku) => app.call(MEMBER, 'qorprod_cart.buy_now', { uuid, sku, quantity: 1 });
  await buy(mine);
  const { page, problems } = await app.open('/app_usedcar-qorprod_checkout', { as: MEMBER });
  await visible(page, mine.description).waitFor();
  await field(page, /^请输入$/).fill('越野车');
  // This purchase replaces what is in the checkout while the open page still shows the first sku,
  // so the first submit must be refused, and the second goes through once the new goods have been
  // shown.
  await buy(other);
  await button(page, '提交订单').click();
  await answer(page, '订单内容已变化，请核对后重新提交');
  await visible(page, other.description).waitFor();
  await button(page, '提交订单').click();
  await button(page, '立即支付').waitFor();
  assert.deepEqual(problems, []);
});

test('from the home tab to a flash sale, bought at its price and found among the flash orders', async () => {
  const { page, problems } = await app.open('/');
  await visible(page, /秒杀/).click();
  await visible(page, '16:00').click();
  await visible(page, '未开抢').click();
  await page.waitForURL(/qorprod_detail/);
  await page.goBack();
  await visible(page, '抢购中').click();
  await visible(page, '抢').click();
  // From shortly after 14:00 to the slot's end at 16:00 there is one hour and some minutes left.
  const countdown = visible(page, /^01 : \d\d : \d\d$/);
  // Waits for a text other than the one just read, which proves that the countdown ticks.
  await countdown.filter({ hasNotText: (await countdown.textContent())! }).waitFor();

  await button(page, '立即抢购').click();
  await logInByCode(app, page, MEMBER);
  // The first tap led to the login, so the purchase has to be asked for again.
  await button(page, '立即抢购').click();
  await button(page, '确定').click();
  await answer(page, '请先选择可用的规格');
  await visible(page, '4L').click();
  await button(page, '确定').click();
  await visible(page, '运费').waitFor();
  const { cartData } = await app.call(MEMBER, 'qorkill_event_order.get_checkout_data', {});
  const { product_price, sku } = cartData.groupItems[0].cartitems[0].data;
  assert.ok(product_price < sku.config.price);
  // Prices are in cents. Below 19900 the shipment adds 1000, so 15800 comes to 168.00, while 19900
  // stays at 199.00.
  await submitOrder(page, ((product_price + (product_price < 19900 ? 1000 : 0)) / 100).toFixed(2));

  await page.goto(`${app.url}/app_usedcar-qoraccount_center`);
  await visible(page, '我的秒杀').click();
  await visible(page, /机油/).click();
  await page.waitForURL(/qorkill_orderdetail/);
  await visible(page, '订单自动取消').waitFor();
  await button(page, '取消订单').click();
  await answer(page, '是否确定取消订单');
  await answer(page, '订单取消成功');
  await button(page, '返回').last().click();
  // The new order has just been cancelled, so the receipt is confirmed on another one that is
  // already shipped.
  await page.getByRole('tab', { name: '已发货' }).click();
  await visible(page, /行车记录仪/).click();
  await visible(page, '展开全部').click();
  await visible(page, /快件已揽收/).waitFor();
  await button(page, '确认收货').click();
  await answer(page, '是否确认收货');
  await answer(page, '确认成功');
  await button(page, '查看发票').click();
  await page.waitForURL(/qorpiao_itemlist/);
  assert.deepEqual(problems, []);
});
