/*
 * Tests cards and growth from outside, mostly through the members' own methods, with payments,
 * shipping and refunds run by the real steps of the other features. The listeners of the cards
 * feature do the work in between: a payment brings the card, a finished order brings growth, a
 * refund takes it back. The helpers place orders and read back what a buyer holds. The expected
 * numbers depend on the levels, periods and growth rules that the backend is set up with.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days, later, wallClock } from '../../clock.ts';
import { payCharge } from '../../payments/index.ts';
import { memberTable } from '../../records/index.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { lineRefunded } from '../afterSales/hooks.ts';
import { acceptTransfer, shipOrder } from '../orders/company.ts';
import { linesOf } from '../orders/order.ts';
import { payableOrder } from '../orders/paying.ts';
import { payOnline, placeOrder } from '../orders/sampleOrders.ts';
import { expressTable, orderTable } from '../orders/tables.ts';
import { changeGrowth, signedGrowth } from './growth.ts';
import { cardTable, configTable, growthTable, levelTable, periodTable } from './tables.ts';

/**
 * Opened once for all tests, yet they count on a fresh start: the first gives the newcomer a card
 * and the second switches sales off, while the third expects no card and buys one.
 */
const { records, member, newcomer, staff } = openTestBackend();

/**
 * Finds the level by its name and then a period of it, so a level with several periods would make
 * the choice unclear.
 */
const periodOf = (name: string) =>
  records.find(periodTable, { member_level_uuid: records.find(levelTable, { name })!.uuid })!;
/**
 * Buys as the member would, then reads the row from the table, because the payment helpers take a
 * record and not the method's answer.
 */
const order = (name: string, buyer = newcomer) =>
  records.get(orderTable, buyer.run('qorcard_card_user.buy', { product_uuid: periodOf(name).uuid }).order.uuid)!;
const growthOf = ({ siteuserId }: { siteuserId: number }) =>
  records.find(memberTable, { siteuser_id: siteuserId })!.data.growth;

/**
 * Reads the cards through the member's list, which also regrades the free card. The end is null
 * for a card without an end date.
 */
function held(holder = newcomer): [level: string, end: string | null][] {
  const { objects } = holder.run('qorcard_card_user.list', {});
  return objects.map(
    ({ data }: { data: { member_level_uuid__toone: { data: { name: string } }; end_date: string } }) => [
      data.member_level_uuid__toone.data.name,
      data.end_date,
    ],
  );
}

test('a member gets one free card, and its level follows the growth value both ways', () => {
  newcomer.run('qorcard_card_user.apply', {});
  assert.equal(newcomer.attempt('qorcard_card_user.apply', {}).message, '您已领取过免费会员卡');
  for (const [type, growth, level] of [
    ['send', 299, '青铜会员'],
    ['send', 1, '白银会员'],
    ['send', 9000, '钻石会员'],
    ['exchange', 8000, '黄金会员'],
  ] as const) {
    // From 0 the value goes to 299, 300, 9300 and, as an exchange is a loss, 1300. The step from
    // 299 to 300 shows that a threshold itself already counts.
    changeGrowth(records, newcomer.siteuserId, { type, growth, remark: '活动' });
    assert.deepEqual(held(), [[level, null]]);
  }
});

test('what is switched off, free or unknown is refused', () => {
  // Both switches go off together. The free period is still refused for being free, because
  // orderCard checks that before it looks at the switch for paid cards.
  records.update(configTable, records.ensure(configTable), { is_free_member_card: false, is_pay_member_card: false });
  const free = records.find(levelTable, { type: 'free' })!;
  const freePeriod = records.create(periodTable, { member_level_uuid: free.uuid, day: 1, price: 1 });
  assert.equal(newcomer.attempt('qorcard_card_user.apply', {}).message, '免费会员卡暂未开放申请');
  for (const [{ uuid }, message] of [
    [periodOf('畅行会员'), '付费会员卡暂未开放购买'],
    [freePeriod, '免费会员卡无需购买'],
    [free, '该会员卡不存在或已下架'],
  ] as const) {
    assert.equal(newcomer.attempt('qorcard_card_user.buy', { product_uuid: uuid }).message, message);
  }
});

test('the paid card comes with the money, once, and is renewed in place from now', () => {
  const first = order('畅行会员');
  assert.deepEqual([first.data.price, held()], [1990, []]);
  payOnline(records, first);
  // A charge can be paid once. The next check would show 60 days if a second payment had come
  // through.
  assert.throws(() => payCharge(records, first.data.charge_id));
  assert.deepEqual(held(), [['畅行会员', later(days(30))]]);
  assert.equal(records.get(orderTable, first.uuid)!.data.state, 'success');
  assert.throws(() => order('尊享会员'), /仍在有效期内/);

  // 45 days are more than the 30 bought, so the card has run out. The new days count from now, and
  // the same row takes the other level.
  clock.advance(days(45));
  payOnline(records, order('尊享会员'));
  assert.deepEqual(held(), [['尊享会员', later(days(90))]]);
});

test('days paid for a running card are added to its end; another benefit level is another card', () => {
  // All five are placed before any is paid, since a running paid card would block the second order
  // for it. Orders of the same level don't cancel each other, so 30 and 30 days add up to 60.
  const orders = ['畅行会员', '畅行会员', '洗美卡', '洗美卡', '远行卡'].map((name) => order(name));
  for (const placed of orders) payOnline(records, placed);
  assert.deepEqual(held(), [
    ['畅行会员', later(days(60))],
    ['洗美卡', later(days(60))],
    ['远行卡', later(days(15))],
  ]);
  // Five orders made three cards, because repeated purchases extend the row that is there.
  assert.equal(newcomer.run('qoraccount_zcenter.summary', {}).member_card_count, 3);
});

test('an order for another paid level ends the unpaid one, whose days would become dearer ones', () => {
  // Placing the second order cancels the first, which can then no longer be paid.
  const [cheap, dear] = ['畅行会员', '尊享会员'].map((name) => order(name));
  assert.throws(() => payOnline(records, cheap));
  payOnline(records, dear);
  assert.deepEqual(held(), [['尊享会员', later(days(90))]]);
});

test('an order whose transfer awaits its check is not ended by the choice of another level', () => {
  const transferred = order('畅行会员');
  // The announced transfer puts the order in check. From here a change of level is refused instead
  // of cancelling an order whose money is on its way.
  payableOrder(records, transferred).onTransfer!({ bank_remark: '尾号 0216 转出', bank_images: [] });
  assert.throws(() => order('尊享会员'), /转账正在审核中/);
  acceptTransfer(records, transferred);
  assert.deepEqual(held(), [['畅行会员', later(days(30))]]);
});

/**
 * Takes an order through payment, shipping and the buyer's confirmation, and returns its lines for
 * a refund.
 */
function buyGoods(...prices: number[]) {
  const lines = prices.map((product_price) => ({ product_name: '脚垫', product_price, product_quantity: 1 }));
  const bought = placeOrder(records, newcomer, lines);
  payOnline(records, bought);
  shipOrder(records, bought, { express_uuid: records.find(expressTable, {})!.uuid, express_no: '7001' });
  // Payment and shipping alone earn nothing; the confirmation that follows finishes the order and
  // brings the growth.
  assert.equal(growthOf(newcomer), 0);
  newcomer.run('qororder_user.create_action_user_success', { order_uuid: bought.uuid });
  return linesOf(records, bought);
}

test('finished goods earn growth, and a refund takes back what its line earned', () => {
  const [line] = buyGoods(25900, 10000);
  // 20 for the order, then 10 for each full 10000 of a line's price, rounded down: 25.9 becomes
  // 25, and 10000 gives 10.
  assert.equal(growthOf(newcomer), 20 + 25 + 10);
  lineRefunded.call(records, line);
  assert.equal(growthOf(newcomer), 20 + 10);
});

test('an order that is refunded whole has earned nothing', () => {
  // The only line is also the last one kept, so its refund takes the order's 20 as well as its own
  // 25.
  const [line] = buyGoods(25900);
  assert.equal(growthOf(newcomer), 20 + 25);
  lineRefunded.call(records, line);
  assert.equal(growthOf(newcomer), 0);
});

test('growth that is gone already doesn’t keep a buyer from their refund', () => {
  const [line] = buyGoods(25900);
  const { id } = records.find(memberTable, { siteuser_id: newcomer.siteuserId })!;
  // Leaves 30 of the 45 earned. The line's 25 go first, then only 5 of the order's 20 are left to
  // take; without that cap changeGrowth would refuse and the refund would fail.
  staff.run('qoruser_member_admin.update', { id, formData: { growth: 30 } });
  lineRefunded.call(records, line);
  assert.equal(growthOf(newcomer), 0);
});

test('members write neither cards nor growth rows', () => {
  const card = records.find(cardTable, { siteuser_id: member.siteuserId, type: 'pay' })!;
  for (const [method, kwargs] of [
    ['qorcard_card_admin.update', { id: card.id, data: { end_date: later(days(999)) } }],
    ['qorcard_card_admin.create', { data: { type: 'pay', member_level_uuid: card.data.member_level_uuid } }],
    ['qorcard_growth_admin.create', { data: { type: 'send', growth: 999, remark: '自己' } }],
    ['qorcard_level_product_admin.update', { id: periodOf('洗美卡').id, data: { price: 1 } }],
  ] as const) {
    // The method's name is the assertion's message, so a failure tells which of the four let the
    // member in.
    assert.equal(member.attempt(method, kwargs).message_type, 'no_permission', method);
  }
});

test('the sample member holds running and expired cards, and their growth rows add up', () => {
  // A free card has no end and counts as not over. The strict comparison matches isRunning, where
  // a card still runs at its very end.
  const isOver = held(member).map(([, end]) => end !== null && end < wallClock());
  assert.deepEqual(isOver, [false, true, true, false]);
  // Rows store growth as a positive number whatever their type, so signedGrowth must give losses
  // their sign before the sum can match.
  const rows = records.all(growthTable, { siteuser_id: member.siteuserId });
  assert.ok(rows.length >= 25);
  assert.equal(
    rows.reduce((sum, { data }) => sum + signedGrowth(data), 0),
    growthOf(member),
  );
});
