/*
 * Takes a member through paying, cancelling, receiving and returning orders. The page does the
 * member's part, while orders are placed and the company's decisions made by calling backend
 * functions on the records of the same app. After such a call the page has to be left and entered
 * again, or opened afterwards, to show the new state. The app, its records and the member are
 * shared, so money spent in one step is missing in the next.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { agreeToRefund, rejectRefund } from '../backend/features/afterSales/company.ts';
import { refundTable } from '../backend/features/afterSales/tables.ts';
import { acceptTransfer, shipOrder } from '../backend/features/orders/company.ts';
import { linesOf, type Order } from '../backend/features/orders/order.ts';
import { payOnline, placeOrder } from '../backend/features/orders/sampleOrders.ts';
import { expressTable, orderTable } from '../backend/features/orders/tables.ts';
import { People } from '../backend/sample/people.ts';
import { answer, button, field, MEMBER, pay, pickFile, startApp, visible } from './app.ts';
import { goBack } from './flows/moving.ts';
import { askForReturn, confirmReceipt, seeState, sendBack } from './flows/orders.ts';
import { payBy, payByWechat, payFromBalance } from './flows/shopping.ts';

const app = await startApp();
after(() => app.close());

const { records } = app.backend;
const { member } = new People(app.backend);

/**
 * The price is in hundredths, so the default of 5000 is ¥ 50.00. Names must differ between orders,
 * because openPayment finds an order in the list by its product's name.
 */
const order = (product_name: string, product_price = 5000) =>
  placeOrder(records, member, [{ product_name, product_price, product_quantity: 1 }]);

/**
 * Looks the order up anew at each call, so an assertion sees the state that the page's actions
 * have left behind.
 */
const stored = ({ uuid }: Order) => records.get(orderTable, uuid)!.data;

async function openPayment(page: Page, { data }: Order) {
  await visible(page, data.product_name).click();
  await button(page, '立即付款').click();
}

/** A payment leaves its detail above the one from which it began. */
async function backToList(page: Page, steps = 2) {
  for (let step = 0; step < steps; step += 1) await goBack(page);
  await visible(page, '时间筛选').waitFor();
}

test('from "我的" a member pays by each method, and cancels an order', async () => {
  // Names and orders are matched by position. The combined order is priced from the balance before
  // anything is spent: with a balance of B it costs B + 20000.
  const [dropped, byBoth, byBank, byCash, byBalance, byAlipay, byWechat] = [
    order('不要了的坐垫'),
    order('组合支付的轮毂', member.balance + 20000),
    order('转账的记录仪'),
    order('到付的蓄电池'),
    order('余额付的雨刷'),
    order('支付宝付的机油'),
    order('微信付的脚垫'),
  ];
  const { page, problems } = await app.open('/', { as: MEMBER });
  await visible(page, '我的').click();
  await visible(page, '待付款').click();

  await openPayment(page, byWechat);
  await payByWechat(page);
  await visible(page, '感谢您的支持').waitFor();
  await button(page, '查看订单').click();
  await seeState(page, '待发货');
  await backToList(page);

  await openPayment(page, byAlipay);
  await payBy(page, '支付宝支付');
  await pay(page);
  await answer(page, '支付成功');
  await button(page, '查看订单').click();
  await seeState(page, '待发货');
  await backToList(page);

  // This has to come before the combined payment: it takes 5000 from the balance, on which the ¥
  // 250.00 below depends.
  await openPayment(page, byBalance);
  await payFromBalance(page);
  await seeState(page, '待发货');
  await backToList(page);

  await openPayment(page, byCash);
  await payBy(page, '货到付款');
  await answer(page, '你确定使用货到付款？');
  await answer(page, '操作成功');
  await seeState(page, '待发货');
  await backToList(page);

  await openPayment(page, byBank);
  await payBy(page, '银行转账');
  // The first attempt has no note and is turned down; the voucher is uploaded after that.
  await answer(page, '请输入付款备注');
  await field(page, '请输入付款备注').fill('尾号 0216');
  await pickFile(page, visible(page, '点击上传'));
  await page.getByLabel('长按删除').waitFor();
  await button(page, '立即支付').click();
  await answer(page, '付款凭证提交成功');
  await visible(page, '已提交转账凭证，等待审核').waitFor();
  // The voucher leaves the order waiting. The company's acceptance is what brings it to "tosend",
  // as the assertion at the end expects.
  acceptTransfer(records, byBank);
  await backToList(page);

  await openPayment(page, byBoth);
  await payBy(page, '余额+微信支付');
  await answer(page, '确认后将无法更改支付方式');
  await pay(page);
  await answer(page, '支付成功');
  await visible(page, '感谢您的支持').waitFor();
  await button(page, '查看订单').click();
  await seeState(page, '待发货');
  // The balance now holds B − 5000 and the order costs B + 20000, so 25000 is left for WeChat.
  await visible(page, '¥ 250.00').waitFor();
  await backToList(page);

  await visible(page, dropped.data.product_name).click();
  await button(page, '取消订单').click();
  await answer(page, '是否确定取消订单？');
  await answer(page, '订单取消成功！', '取消');
  await seeState(page, '已取消');

  // The cancelled order is left out, since its state was read from the page.
  assert.deepEqual(
    [byWechat, byAlipay, byBalance, byCash, byBank, byBoth].map(
      (each) => `${stored(each).state} ${stored(each).payment_code}`,
    ),
    ['WXPAY', 'ALIPAY', 'MONEY', 'CODPAY', 'BANK', 'MONEY_WXPAY'].map((code) => `tosend ${code}`),
  );
  // The combined payment used up what the balance payment had left.
  assert.equal(member.balance, 0);
  assert.deepEqual(problems, []);
});

test('a member follows a parcel, confirms its receipt, asks for a refund and sends the goods back', async () => {
  const { page, problems } = await app.visit('qororder_orderdetail.shipped');
  await visible(page, /快件已签收/).waitFor();
  // Until the list is unfolded, the older entry is missing from the document and not merely
  // hidden.
  assert.equal(await page.getByText(/快件已揽收/).count(), 0);
  await button(page, '展开全部').click();
  await visible(page, /快件已揽收/).waitFor();

  await confirmReceipt(page);

  await button(page, '售后').first().click();
  await askForReturn(page, '颜色和图片不一样');
  // The form for the parcel's details is offered after the company agrees, and again no longer
  // once the goods are sent back.
  assert.equal(await button(page, '去填写物流信息').count(), 0);

  // The request was made through the page, so its record is found by the description typed there.
  agreeToRefund(records, records.find(refundTable, { request_description: '颜色和图片不一样' })!, '请寄回商品');
  // Leaving and entering again loads the request with the company's answer.
  await button(page, '返回').click();
  await button(page, '售后').first().click();
  await sendBack(page);
  assert.equal(await button(page, '去填写物流信息').count(), 0);
  assert.deepEqual(problems, []);
});

test('a member who was refused before the goods left asks again when they arrive broken', async () => {
  const line = { product_name: '碎掉的后视镜', product_price: 9900, product_quantity: 1 };
  // The order of these steps is the case itself: paid, refund asked for and refused, and then
  // shipped. Shipping first would make it a refusal after dispatch.
  const mirror = placeOrder(records, member, [line]);
  payOnline(records, mirror);
  // A refund is asked for by order line, not by order, so the line's uuid is needed.
  const orderitem_uuid = linesOf(records, mirror)[0].uuid;
  const wish = { orderitem_uuid, type: 'refund_money', request_description: '不想要了', images: [] };
  rejectRefund(records, member.run('qororder_refund_web.apply', wish).object, '已打包，无法取消');
  shipOrder(records, mirror, { express_uuid: records.find(expressTable, {})!.uuid, express_no: '7001' });

  const { page, problems } = await app.open(`/app_usedcar-qororder_orderdetail?uuid=${mirror.uuid}`, { as: MEMBER });
  await button(page, '售后').click();
  await visible(page, /已打包，无法取消/).waitFor();
  // The old refusal stays readable beside the button for a new request; once that request is made,
  // the button has to be gone.
  await button(page, '申请售后').click();
  await visible(page, '售后类型').waitFor();
  await askForReturn(page, '镜面碎了');
  assert.equal(await button(page, '申请售后').count(), 0);
  assert.deepEqual(problems, []);
});
