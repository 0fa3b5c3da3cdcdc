/*
 * Takes one newcomer through the whole shop, and after nearly every step compares balance, points
 * and order counts with what that step should have changed. The expected figures live in one
 * running record, so a side effect nobody asked for fails at the step that caused it. Shipping,
 * agreeing to the return and receiving it are done on the backend's records in the company's
 * place. The amounts build on each other, so a changed price, coupon or point value shifts the
 * later ones too.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { agreeToRefund, receiveReturn } from '../../backend/features/afterSales/company.ts';
import { refundTable } from '../../backend/features/afterSales/tables.ts';
import { shipOrder } from '../../backend/features/orders/company.ts';
import { expressTable, orderTable } from '../../backend/features/orders/tables.ts';
import { changePoints } from '../../backend/payments/index.ts';
import { People } from '../../backend/sample/people.ts';
import { button, field, NEWCOMER, scrollTo, startApp, visible } from '../app.ts';
import { eventually } from '../eventually.ts';
import { goFrom, see, tap } from '../flows/moving.ts';
import { askForReturn, confirmReceipt, seeState, sendBack, writeReview } from '../flows/orders.ts';
import {
  findProduct,
  orderTopUp,
  payByWechat,
  payFromBalance,
  shipToNewAddress,
  submitOrder,
  usePoints,
} from '../flows/shopping.ts';
import { seeStanding, type Standing } from '../flows/standing.ts';

const app = await startApp();
after(() => app.close());

const KEPT = '冰川 极寒玻璃水 -40℃ 2L';
const RETURNED = '清岚 无骨静音雨刷 一对装';
const COUPON = '无门槛券';
const TITLE = '青稞工坊';
const REVIEW = '零下二十度也没有结冰。';

/**
 * Waits for the confirmation, so that the next product or the cart isn't opened before this one
 * was added.
 */
async function putIntoCart(page: Page, product: string) {
  await findProduct(page, product);
  await button(page, '加入购物车').click();
  await button(page, '确定').click();
  await visible(page, '已加入购物车').waitFor();
}

/** The control with this caption in the row that shows `text`. */
function beside(page: Page, text: string, caption: string) {
  const control = page.getByText(caption, { exact: true });
  // Every div around the row matches as well. Outer ones come first in document order, so the last
  // match is the innermost that holds both the text and the control.
  return page.locator('div').filter({ hasText: text, has: control, visible: true }).last().locator(control);
}

test('a member tops up, buys, reviews, returns and asks for the invoice, and their figures agree all along', async () => {
  const { records, newcomer } = new People(app.backend);
  const { siteuserId: siteuser_id } = newcomer;
  // These 500 points are the starting figure of the standing below, and the first entry in the
  // history of points at the end.
  changePoints(records, siteuser_id, { type: 'system', credit: 500, remark: '新会员礼' });
  const { page, problems } = await app.open('/', { as: NEWCOMER });

  // The three order counts are those to be paid, to be sent and to be received, in this order.
  let standing: Standing = { balance: '0.00', points: 500, orders: [0, 0, 0] };
  /** After each step: what it has changed is shown, and all else is as it was. */
  const seeChanged = (changes: Partial<Standing> = {}) => seeStanding(page, (standing = { ...standing, ...changes }));
  await seeChanged();

  await goFrom(page, '首页', '余额充值');
  await orderTopUp(page);
  await payByWechat(page);
  await see(page, '已完成', '￥100.00');
  // Paying 100.00 adds 105.00, as the top-up carries a bonus of 5.00.
  await seeChanged({ balance: '105.00' });

  await goFrom(page, '我的', '领券中心');
  await scrollTo(page, '无门槛券');
  await beside(page, '无门槛券', '领取').click();
  await see(page, '领取成功');
  await goFrom(page, '我的', '我的优惠券');
  await see(page, COUPON);
  await seeChanged();

  await putIntoCart(page, KEPT);
  await putIntoCart(page, RETURNED);
  await button(page, /^\d*\s*购物车/).click();
  await button(page, '去结算').click();
  await shipToNewAddress(page);
  await tap(page, '选择优惠券', COUPON);
  await see(page, '-¥ 5.00');
  await tap(page, '选择发票', '新增发票抬头');
  await field(page, '填写发票抬头').fill(TITLE);
  await button(page, '保存发票').click();
  await tap(page, TITLE);
  // A hundred points are worth 1.00, so these take 2.00 off and leave 300 of the 500.
  await usePoints(page, 200);
  // 19.90 + 41.65 + 10.00 for the freight - 5.00 - 2.00
  await submitOrder(page, '64.55');
  await seeChanged({ points: 300, orders: [1, 0, 0] });
  await goFrom(page, '我的', '我的优惠券');
  // The coupon is used up by submitting the order, before anything is paid.
  await see(page, '暂无优惠券');

  await goFrom(page, '我的', '待付款', '查看详情');
  await button(page, '立即付款').click();
  await payFromBalance(page);
  await seeState(page, '待发货');
  // 105.00 less 64.55 leaves 40.45, and the order moves from the first count to the second.
  await seeChanged({ balance: '40.45', orders: [0, 1, 0] });

  const order = records.find(orderTable, { siteuser_id, type: 'product' })!;
  shipOrder(records, order, { express_uuid: records.find(expressTable, {})!.uuid, express_no: '7100200300400' });
  await seeChanged({ orders: [0, 0, 1] });

  await goFrom(page, '我的', '待收货', '查看详情');
  await confirmReceipt(page);
  // An order that only awaits its review is in none of the three counts.
  await seeChanged({ orders: [0, 0, 0] });

  await goFrom(page, '我的', '待评价');
  await beside(page, KEPT, '去评价').click();
  await writeReview(page, REVIEW);
  await page.getByRole('tab', { name: '已评价' }).click();
  await tap(page, '查看评价');
  await see(page, REVIEW, KEPT);
  await seeChanged();

  await tap(page, '查看全部', '共2件');
  await beside(page, RETURNED, '售后').click();
  await askForReturn(page, '尺寸不合适');
  await see(page, RETURNED);
  await seeChanged();

  // The agreed refund is kept, as receiving the goods needs it. Until then neither balance nor
  // points may move.
  const refund = agreeToRefund(records, records.find(refundTable, { siteuser_id })!, '请寄回商品');
  await goFrom(page, '我的', '退款/售后', RETURNED);
  await sendBack(page);
  await seeChanged();

  // 41.65, less its share of the coupon: 36.92 of it was paid in money, and 1.35 in points.
  receiveReturn(records, refund, '已收到退货');
  await goFrom(page, '我的', '退款/售后', RETURNED);
  await see(page, /已收到退货/);
  // Of goods worth 61.55 this product bears 3.38 of the coupon, which leaves 38.27: 36.92 in money
  // and 135 points. So 40.45 becomes 77.37, and 300 points become 435.
  await seeChanged({ balance: '77.37', points: 435 });

  // The amount to invoice is 64.55 less 36.92, so 27.63.
  await tap(page, '查看全部', '共2件', '查看发票');
  // What was paid, less the refund.
  await see(page, '¥ 27.63');
  await button(page, '申请开票').click();
  await tap(page, '选择已有发票抬头', TITLE);
  // The chosen title reaches the field a moment later; applying before that would send the form
  // without it.
  await eventually(() => field(page, '填写发票抬头').inputValue(), TITLE);
  await button(page, '申请开票').click();
  await button(page, '查看详细').click();
  await see(page, '已申请', TITLE);
  await seeChanged();

  await tap(page, '余额');
  // The entries add up to the balance seen last: 105.00 - 64.55 + 36.92 = 77.37. The points below
  // do likewise: 500 - 200 + 135 = 435.
  await see(page, '+¥ 105.00', '-¥ 64.55', '+¥ 36.92');
  await goFrom(page, '首页', '个人中心', '积分');
  await see(page, '+500', '-200', '+135');
  assert.deepEqual(problems, []);
});
