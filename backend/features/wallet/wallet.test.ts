/*
 * Follows top-ups from the request to the balance: a product with a gift, typed amounts and their
 * limits, and a product without a price. The first test also pays, to show that money arrives with
 * payment and not with the order.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { payCharge } from '../../payments/index.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { payOnline } from '../orders/sampleOrders.ts';
import { orderTable } from '../orders/tables.ts';
import { topUpTable } from './tables.ts';

const { records, member, newcomer, backend } = openTestBackend();

/**
 * Uses `attempt`, whose result holds the status and message of a refusal for the assertions to
 * read.
 */
const typed = (charge: unknown) => newcomer.attempt('qorcharge_user.submit_initiatecharge', { charge });

test('price and gift arrive with the money, once, and complete the order', () => {
  const charge_product_uuid = records.find(topUpTable, { price: 10000 })!.uuid;
  // The extra `price: 1` must have no effect: the order still costs the product's 10000.
  const { uuid, data } = newcomer.run('qorcharge_user.submit_charge', { charge_product_uuid, price: 1 }).order;
  assert.deepEqual([data.price, data.vykhref_orderdetail], [10000, 'app_usedcar-qorcharge_orderdetail']);
  // Ordered but not paid yet, so nothing has been credited.
  assert.equal(newcomer.balance, 0);

  const order = records.get(orderTable, uuid)!;
  payOnline(records, order);
  // A second payment of the same charge throws, and the assertions after it show that the money
  // was added once.
  assert.throws(() => payCharge(records, order.data.charge_id));
  const { objects } = newcomer.run('qorcharge_user.get_walletitem_list', { limit: 10, offset: 0 });
  // One entry of 10500, which is 10000 paid and 500 as the gift.
  assert.partialDeepStrictEqual(objects, [{ type: 'system', money: 10500 }]);
  assert.deepEqual(
    [objects.length, newcomer.balance, records.get(orderTable, uuid)!.data.state],
    [1, 10500, 'success'],
  );
});

test('a typed amount becomes whole fen, and nothing is cut off', () => {
  // 0.29 and 19.99 are not whole after multiplying by 100; 0.01 and 50000 are the two ends of the
  // range.
  for (const [charge, fen] of [
    [0.29, 29],
    [19.99, 1999],
    [0.01, 1],
    [50000, 5000000],
  ])
    assert.equal(typed(charge).order.data.price, fen);
  // The first three are below the minimum, 1.005 has three decimals, 50000.01 is over the maximum,
  // and the rest are not numbers.
  for (const charge of [0, -1, 0.001, 1.005, 50000.01, null, '10', {}])
    assert.equal(typed(charge).status, 'error', `${charge}`);
  backend.content.configs.qorcharge_is_open_initiatecharge = false;
  assert.equal(typed(10).message, '暂不支持自定义充值金额');
});

test('a product without a price is not sold, and the balance pays no top-up', () => {
  // With a price of 0 and a gift of 9900, a sale would hand out 99 yuan for nothing.
  const charge_product_uuid = records.create(topUpTable, { price: 0, credit_price: 9900 }).uuid;
  assert.equal(member.attempt('qorcharge_user.submit_charge', { charge_product_uuid }).status, 'error');
  const { order } = member.run('qorcharge_user.submit_initiatecharge', { charge: 1 });
  assert.match(member.attempt('qororder_user.submit_money_pay', { uuid: order.uuid }).message, /支付方式/);
});
