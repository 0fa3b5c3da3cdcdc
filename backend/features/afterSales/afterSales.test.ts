/*
 * Follows refunds, returns and exchanges from the buyer's request to the shop's answer. The
 * buyer's side goes through the named methods, and the shop's side calls the functions of
 * `company.ts` directly. Most tests build an order with `place` or `shipped`, ask with `apply`,
 * and then compare the balance, points, stock or messages that result. Amounts are in fen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days } from '../../clock.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { productTable } from '../mall/tables.ts';
import { shipOrder } from '../orders/company.ts';
import { linesOf, type OrderLine } from '../orders/order.ts';
import { confirmReceipt } from '../orders/progress.ts';
import { goodsLine, payOnline, placeOrder } from '../orders/sampleOrders.ts';
import { expressTable } from '../orders/tables.ts';
import { grantPoints } from '../points/company.ts';
import { agreeToRefund, receiveReturn, rejectRefund } from './company.ts';

/**
 * The tests compare absolute balances, so they count on this buyer starting each one with nothing.
 * `member` serves as the stranger who must not touch the buyer's requests.
 */
const { records, member, newcomer: buyer } = openTestBackend();

/**
 * Any carrier will do, and it is looked up at each call, when the test runs.
 */
const waybill = () => ({ express_uuid: records.find(expressTable, {})!.uuid, express_no: '7001' });

/** Two lines of 30 and 10 yuan, less a coupon of 4, with a freight of 8. */
function place() {
  const lines = [3000, 1000].map((product_price) => ({ product_name: '雨刷', product_price, product_quantity: 1 }));
  const order = placeOrder(records, buyer, lines, { coupon_price: 400, shipment_price: 800 });
  return { order, lines: linesOf(records, order) };
}

/**
 * The order of steps matters: an unpaid order takes no request, and one that is paid but not yet
 * shipped takes no return of goods.
 */
function shipped() {
  const placed = place();
  payOnline(records, placed.order);
  shipOrder(records, placed.order, waybill());
  return placed;
}

/**
 * `attempt` hands a refusal back as an answer, so a test can read `message` from a failure or
 * `object` from a success. The uuid here is that of an order line.
 */
const apply = ({ uuid }: { uuid: string }, type = 'refund', who = buyer) =>
  who.attempt('qororder_refund_web.apply', { orderitem_uuid: uuid, type, request_description: '尺寸不对', images: [] });

/**
 * Unlike `apply`, this takes the refund request and not the order line.
 */
const sendBack = ({ uuid }: { uuid: string }, who = buyer) =>
  who.attempt('qororder_refund_web.submit_delivery', { refund_uuid: uuid, ...waybill(), images: [] });

test('a line takes one request, from its buyer, between payment and the end of after-sales', () => {
  assert.equal(apply(place().lines[0]).message, '该订单当前不能申请售后');
  const { order, lines } = shipped();
  assert.equal(apply(lines[0], 'refund', member).message_type, 'not_found');
  assert.equal(apply(lines[0]).object.data.image, 'blank.png');
  // The first request is still open, so asking for another type does not get round the limit of
  // one.
  assert.equal(apply(lines[0], 'exchange').message, '该商品已申请过售后');
  assert.equal(member.attempt('qororder_refund_web.detail', { orderitem_uuid: lines[0].uuid }).status, 'error');

  confirmReceipt(records, order);
  // Fifteen days after receipt the period is over, also for the second line, which never had a
  // request.
  clock.advance(days(15));
  assert.equal(buyer.run('qororder_user.detail', { uuid: order.uuid }).object._can_refund, false);
  assert.equal(apply(lines[1]).message, '该订单当前不能申请售后');
});

test('each line is sent back once the shop agrees, and gets back what was paid for it, once', () => {
  // The coupon of 400 is shared by price, 300 and 100, so the lines were paid with 2700 and 900.
  // The balances add up to 2700 and then 3600; the freight of 800 stays with the shop.
  for (const [line, balance] of shipped().lines.map((each, index) => [each, [2700, 3600][index]] as const)) {
    const refund = apply(line).object;
    // Nothing may be sent back before the shop has agreed.
    assert.equal(sendBack(refund).status, 'error');
    agreeToRefund(records, refund, '请寄回');
    assert.throws(() => receiveReturn(records, refund, '已收到'), /尚未寄回/);
    assert.equal(sendBack(refund, member).message_type, 'not_found');
    assert.equal(sendBack(refund).object.data.refund_uuid, refund.uuid);
    assert.equal(sendBack(refund).message, '已提交过寄回物流信息');
    receiveReturn(records, refund, '已收到');
    // The first receipt moved the request out of `doing`, so a repeated one finds nothing to
    // settle and the balance stays as it was.
    assert.throws(() => receiveReturn(records, refund, '已收到'));
    assert.equal(buyer.balance, balance);
  }
});

test('the freight goes back once for an order, and needs no parcel', () => {
  for (const line of shipped().lines) {
    // The first request brings the whole 800. The second is also completed, but finds the freight
    // already paid back and adds nothing, which is why the balance ends at 800 and not 1600.
    const refund = agreeToRefund(records, apply(line, 'express').object, '已退回');
    assert.equal(sendBack(refund).message, '当前售后申请无需寄回商品');
  }
  assert.equal(buyer.balance, 800);
});

// Goods of 2697 and 813 fen with a freight of 800: the points pay for the goods, and what is left of them for the freight.
for (const [credit, worth, first, second, freight] of [
  [1000, 1000, [1929, 768], [581, 232], [800, 0]],
  [77, 385, [2401, 59], [724, 18], [800, 0]],
  [4000, 4000, [0, 2697], [0, 813], [310, 490]],
] as const) {
  // Each row runs both ways because the freight takes a different path: after shipping it has to
  // be asked for, before shipping it comes with the last line.
  for (const isSent of [true, false]) {
    test(`of ${credit} points each line gives its share back ${isSent ? 'after' : 'before'} shipping`, () => {
      // The points have to be there before the order can spend them.
      grantPoints(records, buyer.siteuserId, { credit, remark: '活动' });
      const goods = [2697, 813].map((product_price) => ({ product_name: '雨刷', product_price, product_quantity: 1 }));
      const order = placeOrder(records, buyer, goods, { shipment_price: 800, credit, credit_price: worth });
      payOnline(records, order);
      if (isSent) shipOrder(records, order, waybill());
      const [one, other] = linesOf(records, order);
      const refund = (line: OrderLine, type: string) => {
        // Taking the difference around the refund leaves out points that the buyer had before.
        const before = [buyer.balance, buyer.points];
        agreeToRefund(records, apply(line, type).object, '同意');
        return [buyer.balance - before[0], buyer.points - before[1]];
      };
      assert.deepEqual(refund(one, 'refund_money'), first);
      // Only the freight is asked for here, so the second line's own share stays paid.
      if (isSent) assert.deepEqual(refund(other, 'express'), freight);
      else assert.deepEqual(refund(other, 'refund_money'), [second[0] + freight[0], second[1] + freight[1]]);
    });
  }
}

test('goods that haven’t left are only paid for again, and with the last of them the order ends', () => {
  const { order, lines } = place();
  payOnline(records, order);
  assert.equal(apply(lines[0]).message, '商品尚未发货，请选择“仅退款”');
  // The first refund pays 2700. The second pays its 900 and the freight of 800, which brings the
  // balance to 4400, all that the order cost after the coupon.
  for (const [line, balance] of [[lines[0], 2700] as const, [lines[1], 4400] as const]) {
    agreeToRefund(records, apply(line, 'refund_money').object, '已退款');
    assert.equal(buyer.balance, balance);
  }
  assert.throws(() => shipOrder(records, order, waybill()), /不能发货/);
});

test('nothing leaves while its buyer waits for an answer to their refund', () => {
  const { order, lines } = place();
  payOnline(records, order);
  const asked = apply(lines[0], 'refund_money').object;
  assert.throws(() => shipOrder(records, order, waybill()), /申请退款/);
  // The rejection closes the request, and the same order can then be shipped.
  rejectRefund(records, asked, '已打包');
  assert.ok(shipOrder(records, order, waybill()));
});

test('who was refused before the goods left, or on their way, may ask again when they have arrived', () => {
  const { order, lines } = place();
  payOnline(records, order);
  const detail = () => buyer.run('qororder_refund_web.detail', { orderitem_uuid: lines[0].uuid }).object;
  const refuse = (type?: string) => {
    // A rejection holds for the order state in which it was given: asking again at once fails, and
    // the next state opens the way again.
    const { uuid } = rejectRefund(records, apply(lines[0], type).object, '不同意');
    assert.deepEqual([detail().uuid, detail()._can_apply], [uuid, false]);
    assert.equal(apply(lines[0], type).message, '该商品已申请过售后');
  };
  refuse('refund_money');
  shipOrder(records, order, waybill());
  assert.equal(detail()._can_apply, true);
  refuse();
  confirmReceipt(records, order);
  assert.equal(detail()._can_apply, true);
  refuse();
  // Three rejections of the same line still show as a single entry in the buyer's list.
  assert.equal(buyer.run('qororder_refund_web.list', {}).meta.total_count, 1);
});

test('goods that were exchanged, or whose freight went back, can still be returned, and are paid back once', () => {
  const { lines } = shipped();
  const settle = (type: string) => {
    const refund = agreeToRefund(records, apply(lines[0], type).object, '请寄回');
    // A freight refund is already done once agreed to, so there is no parcel to wait for.
    if (refund.data.state === 'done') return;
    sendBack(refund);
    // The second waybill is needed for the exchange; for a refund that pays money it is not used.
    receiveReturn(records, refund, '已收到', waybill());
  };
  // The freight gives 800, the exchange moves nothing, and the return adds the line's 2700, making
  // 3500.
  for (const [type, balance] of [['express', 800] as const, ['exchange', 800] as const, ['refund', 3500] as const]) {
    settle(type);
    assert.equal(buyer.balance, balance);
  }
  // Once the goods themselves are paid back, the line takes no further request of any type.
  assert.equal(apply(lines[0], 'express').message, '该商品已申请过售后');
});

test('goods that are refunded before they left are in stock again, once, also when the rest is sent', () => {
  const lines = ['玻璃水', '无骨静音雨刷'].map((name) => goodsLine(records, name));
  const stock = () => lines.map(({ product_uuid }) => records.get(productTable, product_uuid)!.data.stock);
  // Read before the order is placed, so these are the levels that the stock has to return to.
  const [one, other] = stock();
  const order = placeOrder(records, buyer, lines);
  payOnline(records, order);
  const [first, second] = linesOf(records, order);
  agreeToRefund(records, apply(first, 'refund_money').object, '同意');
  // Only the refunded line is back on the shelf; the other is still held for the order.
  assert.deepEqual(stock(), [one, other - 1]);
  agreeToRefund(records, apply(second, 'refund_money').object, '同意');
  // The last refund also cancels the order. Giving the goods back a second time on that path would
  // show here as a level above the starting one.
  assert.deepEqual(stock(), [one, other]);
});

test('a return parcel belongs to the request of its own line', () => {
  // Both requests are agreed to, so that the mismatch is the only ground for refusing the parcel.
  const [one, other] = shipped().lines.map((line) => agreeToRefund(records, apply(line).object, '请寄回'));
  const mixed = { refund_uuid: one.uuid, orderitem_uuid: other.data.orderitem_uuid, ...waybill() };
  assert.equal(buyer.attempt('qororder_refund_web.submit_delivery', mixed).message, '售后申请与商品不符，请返回后重试');
});

test('an exchange and a rejection move no money', () => {
  const { order, lines } = shipped();
  const exchange = agreeToRefund(records, apply(lines[0], 'exchange').object, '请寄回');
  sendBack(exchange);
  // An exchange ends with a new parcel to the buyer, so the waybill is required here.
  receiveReturn(records, exchange, '已补发', waybill());
  const rejected = rejectRefund(records, apply(lines[1], 'refund_money').object, '没有质量问题');
  // A rejected request is closed, and agreeing works only on an open one.
  assert.throws(() => agreeToRefund(records, rejected, '同意'));

  const parcels = buyer.run('qorexp_express_api.get_delivery_list', { filters: { item_uuid: order.uuid } }).objects;
  // One parcel each for the first delivery, the return and the replacement; the rejected request
  // adds none.
  assert.deepEqual(
    parcels.map(({ data }: { data: { type: string } }) => data.type),
    ['default', 'tocompany', 'touser'],
  );
  assert.equal(buyer.balance, 0);
});
