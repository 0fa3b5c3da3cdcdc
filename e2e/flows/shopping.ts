import type { Page } from 'playwright-core';
import { answer, button, field, pay, visible } from '../steps.ts';
import { goFrom, tap } from './moving.ts';

/** From the home menu, by the mall's search. */
export async function findProduct(page: Page, name: string): Promise<void> {
  await goFrom(page, '首页', '车品商城', '搜索关键词');
  await field(page, '搜索产品').fill(name);
  await button(page, '搜索').click();
  await visible(page, /^共搜索到/).waitFor();
  await button(page, name).last().click();
  await button(page, '立即购买').waitFor();
}

/** From a product without choices to its checkout. */
export async function buyNow(page: Page): Promise<void> {
  await button(page, '立即购买').click();
  await button(page, '确定').click();
}

/** In the address book; answers the new entry's line. */
export async function addAddress(page: Page): Promise<string> {
  await button(page, '新增地址').click();
  await field(page, '长按粘贴地址文字到这里自动识别').fill('卓玛 13912345678 拉萨市城关区北京中路12号');
  await visible(page, '西藏自治区拉萨市城关区').waitFor();
  await button(page, '保存').click();
  return '西藏自治区 拉萨市 城关区 北京中路12号';
}

/** In a checkout that has no address. */
export async function shipToNewAddress(page: Page): Promise<void> {
  await tap(page, '选择收货地址');
  await tap(page, await addAddress(page));
}

export async function usePoints(page: Page, points: number): Promise<void> {
  await tap(page, '去使用');
  await field(page, '请输入积分').fill(String(points));
  await button(page, '确定').click();
  await visible(page, `抵扣${points / 100}元`).waitFor();
}

/** Submits, and sees the payment page ask for the amount that the checkout has shown. */
export async function submitOrder(page: Page, amount: string): Promise<void> {
  await visible(page, new RegExp(amount)).waitFor();
  await field(page, /^请输入$/).fill('越野车');
  await button(page, '提交订单').click();
  await button(page, '立即支付').waitFor();
  await visible(page, new RegExp(amount)).waitFor();
}

export async function payBy(page: Page, method: string): Promise<void> {
  await tap(page, method);
  await button(page, '立即支付').click();
}

/** Ends on the result page. */
export async function payByWechat(page: Page): Promise<void> {
  await payBy(page, '微信支付');
  await pay(page);
  await answer(page, '支付成功');
}

/** Ends on the order's detail. */
export async function payFromBalance(page: Page): Promise<void> {
  await payBy(page, '余额支付');
  await answer(page, '你确定使用余额支付此订单？');
  await answer(page, '付款成功，点击确定查看订单详情');
}

/** On the top-up page: the offer of 100 yuan with a gift of 5, up to its payment page. */
export async function orderTopUp(page: Page): Promise<void> {
  await tap(page, '赠送5元');
  await button(page, '立即充值').click();
  await answer(page, '是否确定充值 100 元(赠送 5 元)？');
  await button(page, '立即支付').waitFor();
}
