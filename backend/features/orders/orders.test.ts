/*
 * Takes orders through payment, shipping, cancelling, bank transfers and cash on delivery, and
 * checks both the answers and the stored rows. Buyer steps go through method names, while company
 * steps, online payments and the passing of time are driven by direct calls. Hooks that fire for
 * the buyer are collected in `heard`, so a test can prove that an event came once and in the right
 * order. Expected balances count from 0, and amounts are whole fen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days, later } from '../../clock.ts';
import { changeBalance, changePoints, chargeTable, payCharge, walletTable } from '../../payments/index.ts';
import { describeCharge } from '../../payments/paymentApps.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { couponTable } from '../coupons/tables.ts';
import { productTable } from '../mall/tables.ts';
import { acceptTransfer, extendDeadline, refuseTransfer, shipOrder } from './company.ts';
import type { NewOrder } from './createOrder.ts';
import { orderCancelled, orderFinished, orderPaid } from './hooks.ts';
import { linesOf, unpaidChildOf, type Order } from './order.ts';
import { receiveCash, takeParcelBack } from './progress.ts';
import { goodsLine, payOnline, placeOrder } from './sampleOrders.ts';
import { expressTable, orderTable } from './tables.ts';

const { records, backend, member, newcomer: buyer, staff } = openTestBackend();

let heard: string[] = [];
// Only events of this buyer's orders are noted, so an order of another user can't disturb the
// expected lists.
for (const [name, hook] of Object.entries({ orderPaid, orderFinished, orderCancelled })) {
  backend.content.listeners.push(
    hook.on((_, { data }) => void (data.siteuser_id === buyer.siteuserId && heard.push(name))),
  );
}

function order(price: number, more: Partial<NewOrder> = {}): Order {
  // Emptied before the order is placed, because an order of 0 already calls `orderPaid` while it
  // is being made. The listeners read the variable when they fire, so they push to the new list.
  heard = [];
  return placeOrder(records, buyer, [{ product_name: '雨刷', product_price: price, product_quantity: 1 }], more);
}

const fund = (money: number) => changeBalance(records, buyer.siteuserId, { type: 'system', money, remark: '充值' });
/**
 * Reads the row again by its uuid, so assertions see what the table holds now and not the order as
 * `placeOrder` returned it.
 */
const stored = ({ uuid }: Order) => records.get(orderTable, uuid)!.data;
const voucher = { bank_remark: '尾号 0216', bank_images: [{ value: 'slip/transfer.svg' }] };
/**
 * The voucher is sent along with every way, though only `bank_data` reads it, so that one helper
 * can loop over `ways`. A refusal comes back as an answer with a message instead of being thrown.
 */
const submit = (way: string, { uuid }: Order, who = buyer) =>
  who.attempt(`qororder_user.submit_${way}`, { uuid, ...voucher });
const act = (step: string, { uuid }: Order, who = buyer) =>
  who.attempt(`qororder_user.create_action_user_${step}`, { order_uuid: uuid });
/**
 * All four run `checkPayable` before they look at a balance or a voucher, so a loop over them can
 * expect one and the same message.
 */
const ways = ['money_pay', 'money_wxpay_pay', 'codpay', 'bank_data'];
const waybill = () => ({ express_uuid: records.find(expressTable, {})!.uuid, express_no: '7001' });

test('the balance pays once, and only if it is enough', () => {
  const made = order(3000);
  assert.match(submit('money_pay', made).message, /^余额不足，请先在/);
  fund(7000);
  assert.equal(submit('money_pay', made).status, 'success');
  // The order has left `topay`, so each way is refused before it touches the money: 7000 - 3000
  // leaves 4000, and it stays 4000.
  for (const way of ways) assert.equal(submit(way, made).message, '订单无需支付');
  assert.throws(() => payOnline(records, made));
  assert.deepEqual(
    [buyer.balance, stored(made).state, stored(made).payment_code, heard],
    [4000, 'tosend', 'MONEY', ['orderPaid']],
  );
});

test('a combined payment takes the stored balance once, and its one child order pays the parent', () => {
  fund(1000);
  const made = order(3000);
  // The parts sent here are wrong on purpose. The server takes the balance of 1000 and asks for
  // the remaining 2000, whatever the page proposes.
  const combine = () =>
    buyer.run('qororder_user.submit_money_wxpay_pay', {
      uuid: made.uuid,
      composeList: [{ price: 2999 }, { price: 1 }],
    });
  const { system_order } = combine();
  // The second call finds the unpaid child and returns it before it reads the balance, which is 0
  // by now and would be refused.
  assert.equal(combine().system_order.id, system_order.id);
  assert.deepEqual([system_order.amount, buyer.balance], [2000, 0]);
  // The parent's own charge was voided when the child order was opened; otherwise the full 3000
  // could be paid on top of the balance part.
  assert.throws(() => payOnline(records, made));
  assert.equal(submit('codpay', made).message, '已选择组合支付，无法更改支付方式');

  const child = buyer.run('qororder_user.get_topay_child_order', { parent_order_uuid: made.uuid }).object;
  assert.equal(buyer.run('qororder_order.get_payment_data', { uuid: made.uuid }).object.uuid, child.uuid);
  // A child can't be cancelled alone, since the balance part is recorded on the parent and is
  // given back from there.
  assert.equal(act('cancel', child).status, 'error');
  assert.equal(submit('codpay', child).message, '该订单不支持此支付方式');
  // Parent and child both wait in `topay`, but the buyer's summary counts them as one order.
  assert.deepEqual(buyer.run('qoraccount_zcenter.summary').state_count_response.aggs.group_by__state, { topay: 1 });

  // Paying the child's charge makes `markPaid` finish the child and go on to the parent. It
  // returns before the hook is called for the child, so `orderPaid` is heard once.
  payCharge(records, system_order.id);
  assert.deepEqual([stored(made).state, stored(made).payment_code, heard], ['tosend', 'MONEY_WXPAY', ['orderPaid']]);
  assert.equal(buyer.run('qororder_user.get_topay_child_order', { parent_order_uuid: made.uuid }).object, null);
});

// Two ways to end an unpaid order, which must leave exactly the same state behind.
for (const [how, end] of Object.entries({
  'its buyer': (made: Order) => act('cancel', made),
  'its deadline': () => clock.advance(days(1)),
})) {
  test(`an order cancelled by ${how} gives back balance, points, coupon and stock once, and can't be paid`, () => {
    fund(500);
    changePoints(records, buyer.siteuserId, { type: 'system', credit: 100, remark: '赠送' });
    // The unused coupon belongs to another member, who has to hand it over before the buyer can
    // spend it.
    const coupon = records.find(couponTable, { siteuser_id: member.siteuserId, name: '无门槛券', status: 'unused' })!;
    member.run('qorcoupon_item_web.send_to_siteuser', { mobile: buyer.mobile, coupon_item_uuid: coupon.uuid });
    const line = goodsLine(records, '无骨静音雨刷', 2);
    const held = () => [
      buyer.balance,
      buyer.points,
      records.get(couponTable, coupon.id)!.data.status,
      records.get(productTable, line.product_uuid)!.data.stock,
    ];
    const before = held();
    // Reset by hand, because this test calls `placeOrder` directly and not through `order`.
    heard = [];

    const made = placeOrder(records, buyer, [line], { credit: 100, credit_price: 100, couponitem_uuid: coupon.uuid });
    // Takes the whole balance of 500 and leaves an unpaid child, so the cancelling has to close
    // two orders and return money already taken.
    const { system_order } = submit('money_wxpay_pay', made);
    // Stock, points and coupon are taken when the order is placed, not when it is paid.
    assert.deepEqual(held(), [0, 0, 'used', Number(before[3]) - 2]);

    end(made);
    // A second cancel is refused by the state, so nothing is given back twice.
    assert.equal(act('cancel', made).message, '当前订单不能取消');
    assert.deepEqual([held(), heard], [before, ['orderCancelled']]);
    assert.equal(records.find(walletTable, { siteuser_id: buyer.siteuserId }, ['-id'])!.data.type, 'refund');
    // The child's charge was voided along with the order, so a late online payment finds nothing
    // to pay.
    assert.throws(() => payCharge(records, system_order.id));
    for (const way of ways) assert.equal(submit(way, made).message, '订单已取消，无法支付');
  });
}

test('an extended deadline holds for the rest of a combined payment, too', () => {
  fund(500);
  const made = order(3000);
  submit('money_wxpay_pay', made);
  const { pay_end_date } = extendDeadline(records, made, days(2)).data;
  clock.advance(days(2));
  // The child copied the parent's deadline when it was opened, so an extension has to move both.
  // Two days on, the child is still open and shows the new date.
  assert.equal(unpaidChildOf(records, made)?.data.pay_end_date, pay_end_date);
  clock.advance(days(1));
  assert.throws(() => extendDeadline(records, made, days(2)), /无需支付/);
});

test('WeChat Pay opens after Alipay was tried, and the return link stays', () => {
  const made = order(3000);
  const charge = () => records.get(chargeTable, made.data.charge_id)!.data;
  // The order is named by its number here, not by its uuid. The `return_url` sent is ignored, as
  // the last assertion shows.
  buyer.run('qororder_payment.update_return_url', {
    order_id: made.data.order_id,
    return_url: '/',
    paymethod_code: 'ALIPAY',
  });
  assert.equal(charge().code, 'ALIPAY');
  // Asking for the payment data sets the channel back to WeChat Pay, which undoes the earlier
  // choice of Alipay.
  const { object } = buyer.run('qororder_order.get_payment_data', { uuid: made.uuid });
  assert.match(object.data.order_id__toone._vyk_pay_url, /^charge\?/);
  assert.deepEqual(
    [charge().code, charge().return_url],
    ['WXPAY', `app_usedcar-qororder_afterpay?order_uuid=${made.uuid}`],
  );
});

test('cash on delivery is paid once the company has the cash, not as the buyer or time confirms the receipt', () => {
  const made = order(3000);
  submit('codpay', made);
  // Still `tosend`: a receipt can be confirmed only after the parcel was shipped.
  assert.equal(act('success', made).message, '当前订单不能确认收货');
  shipOrder(records, made, waybill());
  // Long enough for the receipt to be confirmed by itself. The order becomes `success`, yet no
  // hook fires and no refund can be asked for, because no money has come.
  clock.advance(days(12));
  const asked = { orderitem_uuid: linesOf(records, made)[0].uuid, type: 'refund_money', request_description: '破损' };
  const refund = buyer.attempt('qororder_refund_web.apply', { ...asked, images: [] });
  assert.deepEqual([stored(made).state, refund.status, heard], ['success', 'error', []]);

  // Sets `pay_date` and calls both hooks, since the receipt was confirmed earlier. Had the parcel
  // still been on its way, `orderFinished` would have waited for `confirmReceipt`.
  receiveCash(records, made);
  assert.throws(() => receiveCash(records, made), /没有待收的货款/);
  assert.deepEqual([stored(made).pay_date, heard], [later(0), ['orderPaid', 'orderFinished']]);
});

test('a parcel that nobody took or paid for puts its goods back', () => {
  const line = goodsLine(records, '无骨静音雨刷', 2);
  const stock = () => records.get(productTable, line.product_uuid)!.data.stock;
  const before = stock();
  const [made, paid] = [1, 2].map(() => placeOrder(records, buyer, [line]));
  submit('codpay', made);
  payOnline(records, paid);
  for (const each of [made, paid]) shipOrder(records, each, waybill());
  // By then its receipt has been confirmed by itself.
  clock.advance(days(11));
  takeParcelBack(records, made);
  // This order was paid online, so `cashOrder` doesn't find it, and its goods stay sold.
  assert.throws(() => takeParcelBack(records, paid), /没有待收的货款/);
  // Two orders of 2 took 4 from the stock, and the returned parcel brings 2 back: `before - 4 +
  // 2`.
  assert.deepEqual([stored(made).state, stock()], ['cancel', before - 2]);
});

test('while the company looks for a transfer, its order waits, and nobody pays it twice', () => {
  const made = order(3000);
  assert.throws(() => acceptTransfer(records, made));
  const foreign = { ...voucher, uuid: made.uuid, bank_images: [{ value: 'https://elsewhere.example/a.png' }] };
  assert.equal(buyer.attempt('qororder_user.submit_bank_data', foreign).message, '图片无效，请重新上传');
  // A second voucher replaces the first. Only the other ways are refused once a transfer is
  // announced.
  for (const times of [1, 2]) assert.equal(submit('bank_data', made).status, 'success', `sent ${times} times`);

  // The transfer has lifted the deadline, so the order doesn't lapse however long the company
  // takes.
  clock.advance(days(9));
  assert.equal(act('cancel', made).message, '您的转账正在审核中，暂不能取消');
  // Enough to pay in full, so the refusals below can't come from a short balance.
  fund(3000);
  for (const way of ['money_pay', 'codpay']) assert.match(submit(way, made).message, /请勿重复支付/);
  const { object } = buyer.run('qororder_order.get_payment_data', { uuid: made.uuid });
  assert.deepEqual([object.data._state_display, object.data.bank_data.bank_remark], ['转账审核中', '尾号 0216']);
  assert.throws(() => describeCharge(records, records.get(chargeTable, made.data.charge_id)!), /请勿重复支付/);

  acceptTransfer(records, made);
  assert.deepEqual([stored(made).state, stored(made).payment_code, heard], ['tosend', 'BANK', ['orderPaid']]);
});

test('an order whose transfer never came can be paid in any way, and lapses again', () => {
  const made = order(3000);
  submit('bank_data', made);
  clock.advance(days(9));
  refuseTransfer(records, made);
  assert.equal(buyer.run('qoruser_message_user.list').objects[0].data.name, '未查到您的转账');
  assert.equal(buyer.run('qororder_user.detail', made).object.data._state_display, '待付款');
  // The refusal has set a new deadline; without one, the order would wait for its money without
  // end.
  clock.advance(days(1));
  assert.equal(stored(made).state, 'cancel');
});

test('a top-up is paid online alone, and is finished at once', () => {
  // Less than the price but above 0, so the balance alone would not rule out a combined payment:
  // it is the kind of order that does.
  fund(1000);
  const made = order(3000, { type: 'qorcharge' });
  for (const way of ways) assert.equal(submit(way, made).message, '该订单不支持此支付方式');
  payOnline(records, made, 'ALIPAY');
  assert.deepEqual([stored(made).state, heard], ['success', ['orderPaid', 'orderFinished']]);
});

test('an order of 0 is paid when it is made, and one below 0 is not made', () => {
  // With nothing to pay, the order goes to `tosend` at once. One fen more of coupon would make the
  // price -1, which is refused.
  assert.equal(order(500, { coupon_price: 500 }).data.state, 'tosend');
  assert.throws(() => order(500, { coupon_price: 501 }), /订单金额无效/);
});

test('the lines share what was paid for the goods, to the fen', () => {
  // The goods cost 3000 less the coupon of 1000, so 2000 is split into 667 + 667 + 666. The
  // shipment price of 800 is left out. Sorting keeps the test independent of which line gets the
  // smaller share.
  const line = { product_name: '玻璃水', product_price: 1000, product_quantity: 1 };
  const made = placeOrder(records, buyer, [line, line, line], { coupon_price: 1000, shipment_price: 800 });
  assert.deepEqual(
    linesOf(records, made)
      .map(({ data }) => data.paid_price)
      .sort(),
    [666, 667, 667],
  );
});

test('nobody but its buyer reads or acts on an order or its parcel', () => {
  // Two orders, because paying and cancelling need one in `topay`, and confirming a receipt needs
  // one that was shipped.
  const [unpaid, shipped] = [order(3000), order(3000)];
  payOnline(records, shipped);
  shipOrder(records, shipped, waybill());
  for (const other of [member, staff]) {
    const answers = [
      ...ways.map((way) => submit(way, unpaid, other)),
      act('cancel', unpaid, other),
      act('success', shipped, other),
      other.attempt('qororder_user.detail', unpaid),
      other.attempt('qororder_user.detail', { uuid: '' }),
      other.attempt('qororder_order.get_payment_data', unpaid),
      other.attempt('qororder_payment.update_return_url', {
        order_id: unpaid.data.charge_id,
        paymethod_code: 'ALIPAY',
      }),
    ];
    // A stranger, even one of the staff, gets the same answer throughout, so it doesn't tell
    // whether the order exists.
    assert.deepEqual(new Set(answers.map(({ message_type }) => message_type)), new Set(['not_found']));
    for (const item_uuid of [shipped.uuid, '']) {
      assert.deepEqual(other.run('qorexp_express_api.get_delivery_list', { filters: { item_uuid } }).objects, []);
    }
  }
  // Not even the buyer may rewrite a stored order through the general update method.
  assert.equal(buyer.attempt('qororder_order_web.update', { id: unpaid.id, formData: { price: 1 } }).status, 'error');
});

test('the list is narrowed by the day of ordering', () => {
  const made = order(3000);
  // Counts the buyer's orders between the first and the last millisecond of one day.
  const listed = (day: string) =>
    buyer.run('qororder_user.list', {
      filters: { data__created__gte: `${day}T00:00:00.000`, data__created__lte: `${day}T23:59:59.999` },
    }).objects.length;
  assert.deepEqual([listed(made.created.slice(0, 10)), listed(later(days(-1)).slice(0, 10))], [1, 0]);
});
