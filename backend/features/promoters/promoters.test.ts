/*
 * Follows promoters through applications, invitations, commissions, refunds and withdrawals on one
 * shared test backend. Small helpers build the people and orders, and time moves only by
 * clock.advance, which lets due commissions be paid in. Since the records and the clock are
 * shared, each test mostly makes its own people, and what one test does to newcomer or the
 * settings remains for the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days } from '../../clock.ts';
import { changeBalance } from '../../payments/index.ts';
import { siteuserTable } from '../../records/index.ts';
import type { Person } from '../../sample/person.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { agreeToRefund } from '../afterSales/company.ts';
import { productTable } from '../mall/tables.ts';
import { shipOrder } from '../orders/company.ts';
import { linesOf, type Order } from '../orders/order.ts';
import { cancelOrder, confirmReceipt } from '../orders/progress.ts';
import { goodsLine, payOnline, placeOrder } from '../orders/sampleOrders.ts';
import { inviterOf, placeBelow } from './invitations.ts';
import { approvePromoter, disablePromoter } from './promoter.ts';
import { samplePromoters } from './sample.ts';
import { settingsTable } from './tables.ts';
import { payWithdrawal, refuseWithdrawal } from './withdrawals.ts';

const world = openTestBackend();
const { records, guest, newcomer } = world;

const formdata = { name: '扎西', city: '拉萨' };
let people = 0;

function join(inviter?: Person): Person {
  // Counting up gives everybody a number of their own, from 13900017000 on.
  const person = world.signUp(String(13900017000 + people++));
  if (inviter) placeBelow(records, person.siteuserId, inviter.siteuserId);
  return person;
}

/**
 * Applying alone leaves the state at created, so the approval is needed before anybody can be
 * placed below this person.
 */
function promoter(inviter?: Person): Person {
  const person = join(inviter);
  person.run('qorpsp_user.apply', { formdata });
  approvePromoter(records, person.siteuserId);
  return person;
}

/** Goods for 100 yuan, of which the first level gets 10 and the second 3. */
function buy(buyer: Person): Order {
  const line = goodsLine(records, '玻璃水');
  const promoted = { price: 10_000, is_pshop: true, pshop_percent: 10 };
  // The product itself is changed, because raiseCommissions reads the percentage from there and
  // not from the order line.
  records.update(productTable, records.get(productTable, line.product_uuid)!, promoted);
  return placeOrder(records, buyer, [{ ...line, product_price: 10_000 }]);
}

/**
 * Ends with the receipt confirmed, which starts the wait for the refund period but pays no
 * commission yet.
 */
function finish(order: Order): Order {
  payOnline(records, order);
  shipOrder(records, order);
  return confirmReceipt(records, order);
}

function askForRefund(buyer: Person, order: Order) {
  const form = { orderitem_uuid: linesOf(records, order)[0].uuid, type: 'refund_money', request_description: '破损' };
  return buyer.run('qororder_refund_web.apply', { ...form, images: [] }).object;
}

const summaryOf = (person: typeof guest) => person.run('qorpsp_user.get_pshop_summary', {});
const commissionOf = (person: Person) => person.run('qorpsp_user.get_order_list', {}).objects[0]?.data;
/**
 * The total ever earned, which is kept apart from the balance that can be spent.
 */
const earnedBy = ({ siteuserId }: Person) => records.get(siteuserTable, siteuserId)!.data.pshop_total_money;

test('a user applies once, with the required fields', () => {
  const apply = (answers: object) => newcomer.attempt('qorpsp_user.apply', { formdata: answers });
  assert.equal(apply({}).message, '字段 所在城市 必须填写');
  // The refused application must leave no trace, so there is nothing to approve yet.
  assert.throws(() => approvePromoter(records, newcomer.siteuserId), /尚未申请/);
  assert.equal(apply(formdata).status, 'success');
  // A disabled promoter still counts as having applied and can't get back in by a second
  // application.
  disablePromoter(records, newcomer.siteuserId);
  assert.equal(apply(formdata).message, '您已提交过申请');
});

test('a guest gets the settings and an empty summary', () => {
  assert.equal(guest.run('qorpsp_admin.get_settings', {}).data.withdraw_types.length, 4);
  assert.equal(summaryOf(guest).order_count, 0);
});

test('a user goes below a running promoter, once, and never below themselves', () => {
  const top = promoter();
  const middle = promoter(top);
  // Each is refused for another reason: top is the same person, middle is already below top,
  // newcomer was disabled in the first test, and the sample promoter is disabled as well.
  for (const inviter of [top, middle, newcomer, world.person(samplePromoters.disabled)]) {
    placeBelow(records, top.siteuserId, inviter.siteuserId);
  }
  assert.equal(inviterOf(records, top.siteuserId), undefined);
  const friend = join(middle);
  // The friend already has an inviter, so this second try changes nothing.
  placeBelow(records, friend.siteuserId, top.siteuserId);
  assert.equal(inviterOf(records, friend.siteuserId), middle.siteuserId);

  // The friend came in through middle, so top finds them at the second level.
  const { objects } = top.run('qorpsp_user.get_child_child_list', {});
  assert.equal(objects.length, 1);
  const shown = objects[0].data.siteuser_id__toone;
  assert.match(shown._hide_mobile, /^139\*{4}\d{4}$/);
  // The promoter sees the caption and the masked number, but neither the full number nor the money
  // of the user below.
  assert.deepEqual([shown._display_pshop_state, shown.mobile, shown.pshop_money], ['未申请', undefined, undefined]);
  assert.ok(shown.created);
});

test('commissions follow their order, and are paid in once it can’t be refunded any more', () => {
  const top = promoter();
  const middle = promoter(top);
  const order = buy(join(middle));
  // The commission exists before the order is paid: 10 percent of 10,000 is 1000, still pending.
  assert.deepEqual([commissionOf(middle).state, summaryOf(middle).unpay_money], ['topay', 1000]);
  payOnline(records, order);
  shipOrder(records, order);
  assert.deepEqual([commissionOf(top).state, commissionOf(top).money_type, top.balance], ['send', 'second', 0]);
  assert.ok(commissionOf(top).pshop_confirm_date > '2026');

  confirmReceipt(records, order);
  // The order has succeeded, yet its refund period is running, so the money stays pending and out
  // of the balance.
  assert.deepEqual([middle.balance, summaryOf(middle).unpay_money], [0, 1000]);
  clock.advance(days(15));
  // After 15 days the period is over: middle gets 1000, and top gets 300 as the share of it.
  assert.deepEqual([middle.balance, top.balance, earnedBy(middle)], [1000, 300, 1000]);
  assert.equal(summaryOf(middle).unpay_money, 0);
});

test('a commission is what the product’s page promises, whatever the buyer saves', () => {
  const inviter = promoter();
  const line = goodsLine(records, '玻璃水');
  records.update(productTable, records.get(productTable, line.product_uuid)!, { is_pshop: true, pshop_percent: 10 });
  // The page shows the commission on one piece, so two pieces must bring twice that, and the
  // coupon must not lower it.
  const promised = inviter.run('qorprod_product_web.detail', { uuid: line.product_uuid }).object.data._pshop_money;
  placeOrder(records, join(inviter), [{ ...line, product_quantity: 2 }], { coupon_price: 500 });
  assert.equal(commissionOf(inviter).money, 2 * promised);
});

test('nobody earns on an account that they opened with a number of their own', () => {
  const inviter = promoter();
  // Taken before the change, since the second account has to sign up with the old number.
  const { mobile } = inviter;
  records.update(siteuserTable, { id: inviter.siteuserId }, { mobile: '13900019999' });
  const second = world.signUp(mobile);
  placeBelow(records, second.siteuserId, inviter.siteuserId);
  assert.equal(inviterOf(records, second.siteuserId), undefined);
});

test('a cancelled order, and one below a disabled promoter, earn nothing', () => {
  const inviter = promoter();
  const buyer = join(inviter);
  cancelOrder(records, buy(buyer));
  disablePromoter(records, inviter.siteuserId);
  finish(buy(buyer));
  // Only the cancelled order left a commission, hence a count of 1; the order finished after the
  // disabling raised none.
  assert.deepEqual([commissionOf(inviter).state, summaryOf(inviter).order_count, inviter.balance], ['cancel', 1, 0]);
});

test('a refund leaves nothing of its commission, however late it is agreed to', () => {
  const inviter = promoter();
  const buyer = join(inviter);
  const order = finish(buy(buyer));
  // One day short of the 15 that end the refund period in the test above, so the request is still
  // accepted and the commission unpaid.
  clock.advance(days(14));
  const asked = askForRefund(buyer, order);
  // Now 23 days have passed since the receipt. Without the open request the commission would have
  // been paid in by this time.
  clock.advance(days(9));
  assert.deepEqual([inviter.balance, summaryOf(inviter).unpay_money], [0, 1000]);
  agreeToRefund(records, asked, '已退款');
  // The buyer has the full 10,000 back, and the commission is cancelled without ever having
  // reached the balance.
  assert.deepEqual([buyer.balance, inviter.balance, commissionOf(inviter).state], [10_000, 0, 'cancel']);
});

const request = {
  money: 5000,
  remark: '佣金',
  withdraw_type: 'alipay',
  alipay_account: 'a@example.com',
  alipay_name: '扎西',
};

function earner(): Person {
  const person = promoter();
  // The balance is filled directly, which spares these tests an order and the wait for its
  // commission.
  changeBalance(records, person.siteuserId, { type: 'system', money: 6000, remark: '充值' });
  return person;
}

test('a withdrawal is checked again', () => {
  // Every case spoils one value of a valid request. Some also fix the order of the checks: 500,001
  // exceeds both the limit and the balance, but the message must name the limit. 6001 is just one
  // above the balance.
  const person = earner();
  // Leaves wechat out, so that its case below fails for the type.
  records.update(settingsTable, records.ensure(settingsTable), { withdraw_types: ['alipay', 'bank'] });
  for (const [change, message] of [
    [{ remark: ' ' }, '请填写提现说明'],
    [{ money: 100.5 }, '金额无效'],
    [{ money: -100 }, '提现不能小于1元'],
    [{ money: 500_001 }, '提现不能超过5000元'],
    [{ money: 6001 }, '提现金额不能大于可提现余额'],
    [{ withdraw_type: 'wechat' }, '不支持该提现方式'],
    [{ withdraw_type: 'bank' }, '请填写开户行、户名和银行卡号'],
    [{ alipay_name: '' }, '请填写支付宝账号和名称'],
  ] as const) {
    assert.equal(person.attempt('qorpsp_withdraw_user.apply', { ...request, ...change }).message, message);
  }
  // None of the refused requests may have taken money.
  assert.equal(person.balance, 6000);
});

test('a withdrawal takes the money at once, keeps only its own account, and is paid back once when refused', () => {
  const person = earner();
  // The bank number doesn't belong to an alipay withdrawal and must be stored as null.
  person.run('qorpsp_withdraw_user.apply', { ...request, account_number: '6200' });
  const { object } = person.run('qorpsp_withdraw_user.last_record', {});
  // The 5000 leave the balance of 6000 at the request, not at the payment, so they can't be spent
  // meanwhile.
  assert.deepEqual([person.balance, object.data.alipay_name, object.data.account_number], [1000, '扎西', null]);
  refuseWithdrawal(records, object, '账号有误');
  // A refusal is final: neither a second one nor a payment may follow, or the 5000 would come back
  // twice or be paid out as well.
  assert.throws(() => refuseWithdrawal(records, object, '账号有误'), /已处理/);
  assert.throws(() => payWithdrawal(records, object), /已处理/);
  assert.equal(person.balance, 6000);
});

test('the sample promoter has records in every state', () => {
  const running = world.person(samplePromoters.running);
  // Counts the different states among up to 50 records, enough here to show all five of the
  // commissions and all three of the withdrawals.
  const statesOf = (method: string) =>
    new Set(running.run(method, { limit: 50 }).objects.map(({ data }: { data: { state: string } }) => data.state)).size;
  assert.deepEqual([statesOf('qorpsp_user.get_order_list'), statesOf('qorpsp_withdraw_user.list')], [5, 3]);
  assert.ok(running.balance > 0 && summaryOf(running).user_count > 10);
});
