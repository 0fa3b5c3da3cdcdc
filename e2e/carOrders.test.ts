/*
 * Plays car orders from both sides: members pay, cancel and sign in the browser, and the company's
 * steps run straight on the backend's records. The first test carries one car through a sale, a
 * booking, an order and a contract, with later steps using the ids that earlier ones produced. The
 * other tests begin with openOwnOrder, which gives each of them a buyer and a car of its own, so
 * they can share one app without meeting each other's orders. They cover the ways to pay a deposit
 * and what follows a cancellation.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { orderCar } from '../backend/features/carOrders/sampleOrders.ts';
import { completeCarOrder, confirmDeposit, openCarOrder } from '../backend/features/carOrders/steps.ts';
import { carOrderTable, reservationTable } from '../backend/features/carOrders/tables.ts';
import { templateTable } from '../backend/features/contracts/tables.ts';
import { listedSampleSale, submitSampleSale } from '../backend/features/selling/sampleSales.ts';
import { approveSale, listSale } from '../backend/features/selling/steps.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, field, MEMBER, NEWCOMER, pay, pickFile, startApp, visible } from './app.ts';
import { payBy, payFromBalance } from './flows/shopping.ts';

const app = await startApp();
after(() => app.close());

test("a car goes from its seller's fee to its buyer's contract", async () => {
  const people = new People(app.backend);
  const { records } = people;
  const sale = approveSale(records, submitSampleSale(people, people.newcomer, 3).id, 599);

  const seller = await app.open('/app_usedcar-order_list', { as: NEWCOMER });
  await button(seller.page, '去支付').click();
  await button(seller.page, '立即支付').click();
  await pay(seller.page);
  await visible(seller.page, '感谢您的支持').waitFor();
  // Listing the sale gives the uuid of the car, which the booking and the contract page below
  // need, so the fee has to be paid first.
  const car = listSale(records, sale.id, { price: 88000 }).data.car_info_uuid!;

  const visitor = await app.open(`/app_usedcar-buy_car?car_uuid=${car}`, { as: MEMBER });
  await button(visitor.page, '确认预约').click();
  // The booking has to be stored before the records are searched for it; without this wait there
  // might be none to open an order on.
  await visible(visitor.page, '取消预约').waitFor();
  const booking = records.find(reservationTable, { car_info_uuid: car })!;
  const order = openCarOrder(records, booking.id, { deposit: 500, adviser: people.staff.memberUuid });

  const buyer = await app.open('/app_usedcar-buy_car_order', { as: MEMBER });
  await button(buyer.page, '去支付').first().click();
  await payFromBalance(buyer.page);
  await visible(buyer.page, '¥89,300').waitFor();
  completeCarOrder(records, order.id);

  const template = records.find(templateTable, { name: '二手车买卖合同' })!;
  const signer = await app.open(`/app_usedcar-qorsigned_contractsubmit?uuid=${template.uuid}&car_uuid=${car}`, {
    as: MEMBER,
  });
  await button(signer.page, '下一步').click();
  await signer.page.waitForURL(/contractwrite/);

  const owner = await app.open(`/app_usedcar-buy_car_order_detail?uuid=${order.uuid}`, { as: MEMBER });
  await button(owner.page, '查看合同').click();
  // The signer only went as far as the writing page, so the contract still waits to be filled in.
  await visible(owner.page, '立即填写').waitFor();

  const former = await app.open('/app_usedcar-order_list', { as: NEWCOMER });
  await button(former.page, '查看订单').click();
  await visible(former.page, '购买方').waitFor();
  assert.deepEqual(
    [seller, visitor, buyer, signer, owner, former].flatMap(({ problems }) => problems),
    [],
  );
});

/**
 * Counts over the whole file. The first buyer's number ends in 1001 and goes with sample sale 21;
 * a tenth buyer would make the number 12 digits long.
 */
let buyers = 0;

/** A new member with one unpaid order, at the list of their orders. */
async function openOwnOrder(deposit = 19.99) {
  const people = new People(app.backend);
  const buyer = people.signUp(`1390000100${(buyers += 1)}`);
  const car = listedSampleSale(people, people.newcomer, 20 + buyers).data.car_info_uuid!;
  const { id } = orderCar(people, buyer, car, deposit);
  const opened = await app.open('/app_usedcar-buy_car_order', { as: buyer.mobile });
  // stored reads the record anew at each call, and gives undefined once the order is deleted.
  return { ...opened, id, car, stored: () => people.records.get(carOrderTable, id)?.data };
}

async function payDepositBy(page: Page, method: string) {
  await button(page, '去支付').click();
  // This is the default deposit of openOwnOrder, so the helper doesn't fit an order opened with
  // another one.
  await visible(page, '¥ 19.99').waitFor();
  await payBy(page, method);
}

for (const [method, code] of [
  ['微信支付', 'WXPAY'],
  ['支付宝支付', 'ALIPAY'],
]) {
  test(`a deposit paid by ${code} ends on its result, and the list shows what is left`, async () => {
    const { page, problems, stored } = await openOwnOrder();
    await payDepositBy(page, method);
    await pay(page);
    await answer(page, '支付成功');
    await visible(page, '感谢您的支持').waitFor();
    await button(page, '查看订单').click();
    await visible(page, '待支付全款').waitFor();
    assert.deepEqual([stored()?.payment_code, problems], [code, []]);
  });
}

// Each key is the label of the payment method as well as a text the result page must show; its
// function answers what that method asks for.
for (const [method, announce] of Object.entries({
  async 货到付款(page: Page) {
    await answer(page, '你确定使用货到付款？');
    await answer(page, '操作成功');
  },
  async 银行转账(page: Page) {
    await answer(page, '请输入付款备注');
    await field(page, '请输入付款备注').fill('尾号 0216');
    await pickFile(page, visible(page, '点击上传'));
    // Waits for the picked file to appear in the form before it is sent.
    await page.getByLabel('长按删除').waitFor();
    await button(page, '立即支付').click();
    await answer(page, '付款凭证提交成功');
  },
})) {
  test(`a deposit by ${method} is paid only once the company has the money`, async () => {
    const { page, problems, id, stored } = await openOwnOrder();
    await payDepositBy(page, method);
    await announce(page);
    await visible(page, '交易流水号').waitFor();
    await visible(page, method).waitFor();
    // Still key_0 here: the member's part is over, but the list moves on to the full payment only
    // after confirmDeposit.
    assert.equal(stored()?.deposit_type, 'key_0');
    confirmDeposit(app.backend.records, id);
    await page.goBack();
    await visible(page, '待支付全款').waitFor();
    assert.deepEqual(problems, []);
  });
}

test('a deposit of 0 is settled by a dialog, and the list shows what is left', async () => {
  const { page, problems } = await openOwnOrder(0);
  // No method is chosen here: the button itself leads to the dialog.
  await button(page, '去支付').click();
  await answer(page, '0元订单无需支付');
  await visible(page, '待支付全款').waitFor();
  assert.deepEqual(problems, []);
});

test('a buyer cancels and deletes an order, books its car again, and cancels and deletes the booking', async () => {
  const { page, problems, car, stored } = await openOwnOrder();
  await button(page, '取消订单').click();
  await answer(page, '是否确定取消？');
  await button(page, '删除订单').click();
  await answer(page, '是否确定删除？');
  await visible(page, '删除成功').waitFor();
  assert.equal(stored(), undefined);

  // With the order cancelled and deleted, the same car has to be open to booking again.
  await page.goto(`${app.url}/app_usedcar-car_detail?car_uuid=${car}`);
  await button(page, '立即订购').click();
  await field(page, '请输入您的姓名').fill('卓玛');
  await button(page, '确认预约').click();
  await button(page, '取消预约').click();
  await button(page, '删除记录').click();
  await visible(page, '已删除').waitFor();
  await button(page, '删除记录').waitFor({ state: 'hidden' });
  assert.deepEqual(problems, []);
});
