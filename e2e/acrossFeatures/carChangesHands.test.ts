/*
 * Follows one car from its seller to its buyer, each in a browser page with a login of their own.
 * What the company does in between, such as approving, listing, handing over and paying out, is
 * called directly on the backend's records, as no page here does it. The steps depend on each
 * other: the pages create the sale and the reservation that the company's calls then look up, and
 * those calls unlock what the pages show next.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { completeCarOrder, openCarOrder } from '../../backend/features/carOrders/steps.ts';
import { reservationTable } from '../../backend/features/carOrders/tables.ts';
import { approveSale, listSale, payOut } from '../../backend/features/selling/steps.ts';
import { saleTable } from '../../backend/features/selling/tables.ts';
import { People } from '../../backend/sample/people.ts';
import { button, field, startApp, visible } from '../app.ts';
import { signUp } from '../flows/account.ts';
import { goBack, goFrom, openTab, pressBackKey, see } from '../flows/moving.ts';
import { addCarPhoto, describeCar, fillInBankAccount } from '../flows/selling.ts';
import { payByWechat } from '../flows/shopping.ts';
import { fillInContract, signContract, signingPage } from '../flows/signing.ts';

const app = await startApp();
after(() => app.close());

const SELLER = '13900002001';
const BUYER = '13900002002';
const CAR = { brand: '霁川', series: '晴岚', mileage: '42000' };
/**
 * The listing price of 87600 as pages show it, in units of ten thousand.
 */
const PRICE = '售价：¥ 8.76万元';

/** Follows the message that asks for it, and signs a contract with the company. */
async function signAsAsked(page: Page, message: RegExp, template: string, signer: [name: string, mobile: string]) {
  await goFrom(page, '首页', '个人中心', /^消息\(\d+\)$/, message);
  await field(page, '请输入合同名称搜索').fill(template);
  await button(page, '搜索').click();
  // Waits until no second template is listed, which means that the search has taken effect.
  // Otherwise the click below could start a contract from another template.
  await button(page, '发起签署').nth(1).waitFor({ state: 'hidden' });
  await see(page, template);
  await button(page, '发起签署').click();
  await button(page, '下一步').click();
  await fillInContract(page, ...signer);
  await signContract(page);
  await pressBackKey(page);
}

/**
 * Looks inside the signing page for the finished state, the car and the given texts. The first
 * match is enough, since a contract may repeat a name.
 */
async function seeSignedContract(page: Page, ...texts: string[]) {
  for (const text of ['签署完成', CAR.series, ...texts]) await signingPage(page).getByText(text).first().waitFor();
}

test('a new user sells a car and a second buys it; both see the completed order and their contract', async () => {
  const { records, staff } = new People(app.backend);
  const { page: seller, problems } = await app.open('/', { isLocated: true });
  await openTab(seller, '卖车');
  await signUp(app, seller, SELLER);

  await button(seller, '先估价 再卖车').click();
  await describeCar(seller, CAR);
  await see(seller, '以旧换新');
  await see(seller, CAR.series);
  // The same button again, now that the car is described: this time the form must already hold the
  // mileage typed before.
  await button(seller, '先估价 再卖车').click();
  await see(seller, `${CAR.mileage}公里`);
  await addCarPhoto(seller);
  await fillInBankAccount(seller);
  await button(seller, '立即提交').click();
  await see(seller, '未上架');

  // Sorted by falling id, so the first is the sale that was just submitted and not one from the
  // sample data. The fee of 599 is what the seller is then asked to pay.
  const sale = approveSale(records, records.find(saleTable, {}, ['-id'])!.id, 599);
  await goFrom(seller, '我的', '卖车订单');
  await see(seller, '待支付服务费');
  await button(seller, '去支付').click();
  await see(seller, '¥ 599.00');
  await payByWechat(seller);
  await see(seller, '感谢您的支持');

  // Listing puts the car on sale and gives it the id by which the buyer's reservation is found
  // later.
  const { car_info_uuid } = listSale(records, sale.id, { price: 87600 }).data;
  await goFrom(seller, '我的', '卖车订单');
  await see(seller, '在售中');

  const { page: buyer, problems: buyerProblems } = await app.open();
  await goFrom(buyer, '买车', PRICE);
  await button(buyer, '立即订购').click();
  // A guest who orders is sent to sign up first, and has to press the button again afterwards.
  await signUp(app, buyer, BUYER);
  await button(buyer, '立即订购').click();
  await field(buyer, '请输入您的姓名').fill('卓玛');
  await button(buyer, '确认预约').click();
  await button(buyer, '取消预约').waitFor();

  // Exists only once the page offers to cancel the reservation, which is why that button is
  // awaited first.
  const viewing = records.find(reservationTable, { car_info_uuid })!;
  const order = openCarOrder(records, viewing.id, { deposit: 500, adviser: staff.memberUuid });
  await goFrom(buyer, '我的', '买车订单');
  await button(buyer, '去支付').click();
  await see(buyer, '¥ 500.00');
  await payByWechat(buyer);
  await see(buyer, '感谢您的支持');
  await button(buyer, '查看订单').click();
  await see(buyer, '待支付全款');

  completeCarOrder(records, order.id);
  payOut(records, sale.id);
  await openTab(buyer, '买车');
  // Some price must show before the sold car's is checked to be gone, because a list that is still
  // loading shows none and would pass.
  await see(buyer, /^售价/);
  await visible(buyer, PRICE).waitFor({ state: 'hidden' });

  await signAsAsked(buyer, /车辆已交付/, '二手车买卖合同', ['卓玛', BUYER]);
  await goFrom(buyer, '我的', '买车订单', '查看订单');
  await see(buyer, '已完成', '¥88,900');
  await button(buyer, '查看合同').click();
  await button(buyer, /二手车买卖合同.*已完成.*查看合同/).click();
  // Stands in both contracts, but the parties change places: 甲方 answers for earlier debts in the
  // buyer's contract, 乙方 in the seller's.
  const damage = '如发现检测报告之外的重大事故、火烧或泡水';
  await seeSignedContract(buyer, '卓玛', '交付前发生的违章与债务由甲方承担', `交车后${damage}，乙方有权退车`);

  await goFrom(seller, '我的', '卖车订单', '查看订单');
  await see(seller, '已售出', '已打款', '购买方', /2002/);
  await goBack(seller);
  await signAsAsked(seller, /车辆已售出/, '车辆寄售协议', ['桑吉', SELLER]);
  await goFrom(seller, '首页', '个人中心', /^消息/, /《车辆寄售协议》已签署完成/);
  await seeSignedContract(seller, '桑吉', '交付前发生的违章与债务由乙方承担', `交车后 7 天内，${damage}，甲方有权退车`);
  assert.deepEqual([...problems, ...buyerProblems], []);
});
