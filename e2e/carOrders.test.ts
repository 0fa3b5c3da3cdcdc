import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { completeCarOrder, openCarOrder } from '../backend/features/carOrders/steps.ts';
import { reservationTable } from '../backend/features/carOrders/tables.ts';
import { templateTable } from '../backend/features/contracts/tables.ts';
import { submitSampleSale } from '../backend/features/selling/sampleSales.ts';
import { approveSale, listSale } from '../backend/features/selling/steps.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, MEMBER, NEWCOMER, pay, startApp, visible } from './app.ts';

const app = await startApp();
after(() => app.close());

test("a car goes from its seller's fee to its buyer's contract", async () => {
  const people = new People(app.backend);
  const { records } = people;
  const sale = approveSale(records, submitSampleSale(people, people.newcomer, 3).id, 599);

  const seller = await app.open(`/app_usedcar-payment_page?uuid=${sale.uuid}`, { as: NEWCOMER });
  await button(seller.page, '立即支付').click();
  await pay(seller.page);
  await visible(seller.page, '感谢您的支持').waitFor();
  const car = listSale(records, sale.id, { price: 88000 }).data.car_info_uuid!;

  const visitor = await app.open(`/app_usedcar-buy_car?car_uuid=${car}`, { as: MEMBER });
  await button(visitor.page, '确认预约').click();
  await visible(visitor.page, '取消预约').waitFor();
  const booking = records.find(reservationTable, { car_info_uuid: car })!;
  const order = openCarOrder(records, booking.id, { deposit: 500, adviser: people.staff.memberUuid });

  const buyer = await app.open('/app_usedcar-buy_car_order', { as: MEMBER });
  await button(buyer.page, '去支付').first().click();
  await visible(buyer.page, '余额支付').click();
  await button(buyer.page, '立即支付').click();
  await answer(buyer.page, '你确定使用余额支付此订单？');
  await answer(buyer.page, '付款成功，点击确定查看订单详情');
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
  await visible(owner.page, '立即填写').waitFor();

  const former = await app.open(`/app_usedcar-sale_car_order_detail?uuid=${sale.uuid}`, { as: NEWCOMER });
  await visible(former.page, '购买方').waitFor();
  assert.deepEqual(
    [seller, visitor, buyer, signer, owner, former].flatMap(({ problems }) => problems),
    [],
  );
});
