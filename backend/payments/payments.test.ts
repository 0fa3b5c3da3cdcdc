/*
 * Follows money and points through balances, charges and the reports of payment apps, with a seat
 * as the thing that is paid for. `book` makes a seat and its charge, and the tests then pay,
 * report, void or spoil them and compare charge, seat and wallet. The backend and the person are
 * shared, yet the expected figures count on each test starting with a balance of 0 and an empty
 * wallet.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, hours, later } from '../clock.ts';
import { choice, defineRules, defineTable, int, Refused, time } from '../records/index.ts';
import { openTestBackend } from '../testing/openTestBackend.ts';
import { changeBalance, walletTable } from './balance.ts';
import {
  changeChannel,
  chargeTable,
  createCharge,
  defineChargeKind,
  payCharge,
  payChargeFromBalance,
  voidCharge,
} from './charges.ts';
import { acceptPayment, describeCharge } from './paymentApps.ts';
import { changePoints, pointsTable, releasePoints } from './points.ts';

const seats = defineTable('seat', {
  fields: {
    state: choice({ open: '待付款', cancelled: '已取消', broken: '损坏' }, { default: 'open' }),
    payments: int({ default: 0 }),
    deadline: time(),
  },
});
/**
 * An open seat whose deadline has come, to the very moment, turns into a cancelled one, which its
 * charge kind no longer counts as due.
 */
const lapsing = defineRules(seats, {
  settle: {
    due: (now) => ({ state: 'open', deadline: { lte: now } }),
    run: (seat, records) => records.update(seats, seat, { state: 'cancelled' }),
  },
});
const seatCharge = defineChargeKind('seat', seats, {
  // A broken seat is still due, so a payment for it gets as far as `onPaid` and fails there.
  isDue: ({ data }) => data.state !== 'cancelled',
  onPaid(seat, records) {
    // Written before the throw, so that the test of a failing kind can see this count undone as
    // well.
    records.update(seats, seat, { payments: seat.data.payments + 1 });
    if (seat.data.state === 'broken') throw new Refused('座位已损坏');
  },
});

const { records, newcomer } = openTestBackend({
  seats: { tables: { seats }, rules: { lapsing }, chargeKinds: [seatCharge] },
});
const { siteuserId } = newcomer;
const topUp = (money: number) => changeBalance(records, siteuserId, { type: 'system', money, remark: '充值' });
const wallet = () => records.all(walletTable, { siteuser_id: siteuserId }).map(({ data }) => [data.type, data.money]);

function book(amount = 300) {
  const seat = records.create(seats, { deadline: later(hours(1)) });
  const { id, data } = createCharge(records, seatCharge, { subject: seat, siteuserId, amount });
  return {
    seat,
    id,
    // The sign is the channel's code and the charge's ticket, so the default speaks for WXPAY
    // whatever channel the charge has now.
    report: (sign = `WXPAY-${data.ticket}`) => acceptPayment(records, id, sign),
    // Reads the charge afresh, since its channel may have changed after `book` returned.
    open: () => describeCharge(records, records.get(chargeTable, id)!),
    // A deleted seat counts as 0 payments.
    payments: () => records.get(seats, seat.id)?.data.payments ?? 0,
  };
}

test('a balance changes with its row, by whole fen, and never falls below 0', () => {
  topUp(500);
  // An amount of 0 is accepted but leaves no row, which is why the wallet below lists just two,
  // the newest first.
  topUp(0);
  const withdraw = (money: number) => changeBalance(records, siteuserId, { type: 'withdraw', money, remark: '提现' });
  assert.throws(() => withdraw(501), /余额不足/);
  for (const money of [-1, 0.5, NaN, Infinity]) assert.throws(() => withdraw(money), /金额无效/);
  withdraw(500);
  assert.deepEqual(
    [newcomer.balance, wallet()],
    [
      0,
      [
        ['withdraw', 500],
        ['system', 500],
      ],
    ],
  );
});

test('points change with their entry and never fall below 0; pending ones count once they are released', () => {
  const pending = changePoints(records, siteuserId, {
    type: 'purchase',
    credit: 30,
    remark: '购物',
    state: 'pending',
  })!;
  const spend = (credit: number) => changePoints(records, siteuserId, { type: 'order', credit, remark: '抵扣' });
  // The 30 points are still pending, so not even one can be spent.
  assert.throws(() => spend(-1), /积分不足/);
  assert.throws(() => spend(1.5), /积分数量无效/);
  releasePoints(records, pending);
  // Releasing again must not add the points twice: 30 − 10 leaves 20, not 50.
  releasePoints(records, pending);
  spend(-10);
  const ledger = records.all(pointsTable, { siteuser_id: siteuserId }).map(({ data }) => data.credit);
  assert.deepEqual([newcomer.points, ledger], [20, [-10, 30]]);
});

test('a payment runs its kind’s code once, however often it is reported, and only with the ticket', () => {
  const { id, report, payments } = book();
  assert.deepEqual([report(''), report('0'.repeat(32)), payments()], [false, false, 0]);
  assert.deepEqual([report(), report(), payments()], [true, true, 1]);
  // With 300 in the balance, only the charge being paid already can stop the second payment.
  topUp(300);
  assert.throws(() => payChargeFromBalance(records, id, '座位'), /已支付/);
  voidCharge(records, id);
  assert.deepEqual([newcomer.balance, records.get(chargeTable, id)!.data.state], [300, 'key_1']);
});

test('what the balance has paid, no payment app pays again', () => {
  const { id, report, payments } = book();
  assert.throws(() => payChargeFromBalance(records, id, '座位'), /余额不足/);
  topUp(400);
  payChargeFromBalance(records, id, '座位');
  // The charge was paid by 'MONEY', so WXPAY's report is turned down although its sign is right.
  // The balance keeps 400 − 300 = 100.
  assert.deepEqual([report(), payments(), newcomer.balance], [false, 1, 100]);
});

test('the payment screen opens the app of the channel chosen last', () => {
  const { id, open } = book();
  changeChannel(records, id, 'ALIPAY');
  assert.match(open().app_pay_url!, /total_amount=3\.00/);
  changeChannel(records, id, 'WXPAY');
  assert.deepEqual(Object.keys(open()), ['charge', 'app_pay_params']);
});

/**
 * The first ending changes the charge, the others only the seat. For the overdue one nothing but
 * the clock moves: the `lapsing` rule has to cancel the seat.
 */
const endings: Record<string, (booked: ReturnType<typeof book>) => unknown> = {
  voided: ({ id }) => voidCharge(records, id),
  cancelled: ({ seat }) => records.update(seats, seat, { state: 'cancelled' }),
  deleted: ({ seat }) => records.remove(seats, seat),
  overdue: () => clock.advance(hours(1)),
};
for (const [name, end] of Object.entries(endings)) {
  test(`nothing pays for what is ${name}`, () => {
    const booked = book();
    // Enough for the whole charge, so a refusal can't come from a lack of money.
    topUp(300);
    end(booked);
    assert.throws(booked.open, /已关闭/);
    assert.throws(() => payCharge(records, booked.id, 'BANK'), /已关闭/);
    assert.throws(() => payChargeFromBalance(records, booked.id, '座位'), /已关闭/);
    assert.deepEqual([booked.report(), booked.payments(), newcomer.balance], [false, 0, 300]);
  });
}

test('a kind’s code that fails leaves charge, record and balance as they were', () => {
  const { id, seat, payments } = book();
  topUp(300);
  records.update(seats, seat, { state: 'broken' });
  assert.throws(() => payChargeFromBalance(records, id, '座位'), /座位已损坏/);
  // The balance was charged and the seat counted before `onPaid` threw. All of it shares one
  // transaction, so only the top-up is left in the wallet.
  assert.deepEqual([records.get(chargeTable, id)!.data.paid, payments(), wallet()], [false, 0, [['system', 300]]]);
});

test('a late report counts for the app that took the money, and the other app keeps none', () => {
  const { id, open, report, payments } = book();
  changeChannel(records, id, 'ALIPAY');
  const byAlipay = new URLSearchParams(open().app_pay_url).get('sign')!;
  changeChannel(records, id, 'WXPAY');
  const byWechat = open().app_pay_params!.sign;
  // The charge stands at WXPAY when ALIPAY's report arrives, but the sign decides, so ALIPAY is
  // recorded. WXPAY's report then finds a charge paid by another app and gets false, while
  // ALIPAY's repeat is confirmed without a second payment.
  assert.deepEqual([report(byAlipay), report(byWechat), report(byAlipay)], [true, false, true]);
  assert.deepEqual([records.get(chargeTable, id)!.data.code, payments()], ['ALIPAY', 1]);
});
