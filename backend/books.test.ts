/*
 * Plays random sequences of purchases, payments, refunds and gifts against one test backend and
 * checks after each move that money, points, stock and coupons still add up. fast-check draws
 * plain steps, and the property turns each into people and an order just before it calls the
 * matching move. A refusal is a permitted outcome; any other error fails the run. All sequences
 * share one database and one clock, so both are put back after each.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import * as fc from 'fast-check';
import { clock, days } from './clock.ts';
import { agreeToRefund } from './features/afterSales/company.ts';
import { homeOf } from './features/checkout/samplePurchase.ts';
import { shipmentTable } from './features/checkout/tables.ts';
import { couponTable } from './features/coupons/tables.ts';
import { stockOf } from './features/mall/stock.ts';
import { productTable } from './features/mall/tables.ts';
import { acceptTransfer, refuseTransfer, shipOrder } from './features/orders/company.ts';
import { linesOf, type Order } from './features/orders/order.ts';
import { receiveCash, takeParcelBack } from './features/orders/progress.ts';
import { goodsLine, payOnline } from './features/orders/sampleOrders.ts';
import { expressTable, lineTable, orderTable } from './features/orders/tables.ts';
import { refuseWithdrawal } from './features/promoters/withdrawals.ts';
import { signedMoney } from './payments/balance.ts';
import { chargeTable, pointsTable, walletTable } from './payments/index.ts';
import { Refused } from './records/index.ts';
import type { Person } from './sample/person.ts';
import { sum } from './sum.ts';
import { openTestBackend } from './testing/openTestBackend.ts';

const world = openTestBackend();
const { records, backend } = world;
const people = [world.member, world.newcomer, world.person('13800001701')];
const goods = goodsLine(records, '记忆棉护颈头枕');
const stock = () => stockOf(records.get(productTable, goods.product_uuid)!, goods.sku?.key);

const addresses = people.map((person) => homeOf(world, person));
/**
 * Ids above this one belong to orders made by the running sequence; the sample orders stay out of
 * newOrders().
 */
const lastSampleOrder = records.find(orderTable, {}, ['-id'])!.id;
/** The units of these goods in all orders that stand. */
const ordered = () =>
  sum(
    records
      .all(lineTable, { product_uuid: goods.product_uuid })
      .filter(({ data }) => data.sku?.key === goods.sku?.key)
      .filter((line) => records.related(line, 'order_uuid', orderTable)!.data.state !== 'cancel')
      .map(({ data }) => data.product_quantity),
  );
/**
 * Taken once, before any sequence. A purchase moves units from stock to orders and a cancellation
 * moves them back, so the sum must hold: 10 in stock and 4 ordered may become 8 and 6, but not 8
 * and 5.
 */
const allUnits = stock() + ordered();
const newOrders = () => records.all(orderTable, { id: { gt: lastSampleOrder } }, { order: ['-id'] });

interface Move {
  who: Person;
  other: Person;
  amount: number;
  /** One of the newest orders, whoever placed it. */
  order: Order | undefined;
  /** Its buyer, or now and then a stranger. */
  buyer: Person;
}

/**
 * Looks the coupon up at each use, as it may have been given away. It does not ask whether the
 * coupon is spent, so a later purchase can offer the same one again.
 */
const couponOf = ({ siteuserId }: Person) => records.find(couponTable, { siteuser_id: siteuserId, reduce_price: 500 });

const moves = {
  buy({ who, amount }: Move) {
    // 100 asks for 2 pieces and 0 for 1, while -100 asks for 0 and 0.5 for 1.5, so odd quantities
    // are tried too.
    who.attempt('qorprod_cart.buy_now', { uuid: goods.product_uuid, sku: goods.sku, quantity: 1 + (amount % 3) });
    // The amount also picks the discounts: 100 brings the coupon and 100 points, 2002 the coupon
    // alone, 301 neither.
    const choices = {
      addressbook_uuid: addresses[people.indexOf(who)],
      shipment_uuid: records.find(shipmentTable, {})!.uuid,
      couponitem_uuid: amount % 2 ? undefined : couponOf(who)?.uuid,
      use_credit: amount % 5 ? 0 : amount,
    };
    const totalPrice = who.attempt('qorprod_order.get_checkout_data', choices).cartData?.totalPrice;
    who.attempt('qorprod_order.submit', { ...choices, totalPrice, formData: { car: '越野车' } });
  },
  topUp: ({ who, amount }: Move) => who.attempt('qorcharge_user.submit_initiatecharge', { charge: amount / 10 }),
  payOnline: ({ order }: Move) => order && payOnline(records, order),
  payFromBalance: ({ buyer, order }: Move) => buyer.attempt('qororder_user.submit_money_pay', { uuid: order?.uuid }),
  payInParts: ({ buyer, order }: Move) => buyer.attempt('qororder_user.submit_money_wxpay_pay', { uuid: order?.uuid }),
  cancel: ({ buyer, order }: Move) =>
    buyer.attempt('qororder_user.create_action_user_cancel', { order_uuid: order?.uuid }),
  /** The cash comes for some parcels; the others come back. */
  payOnDelivery({ buyer, order, amount }: Move) {
    buyer.attempt('qororder_user.submit_codpay', { uuid: order?.uuid });
    if (order) shipOrder(records, order, { express_uuid: records.find(expressTable, {})!.uuid, express_no: '7001' });
    if (order) (amount % 2 ? takeParcelBack : receiveCash)(records, order);
  },
  transfer({ buyer, order, amount }: Move) {
    const voucher = { bank_remark: '尾号 0216', bank_images: [{ value: 'slip/transfer.svg' }] };
    buyer.attempt('qororder_user.submit_bank_data', { uuid: order?.uuid, ...voucher });
    // 100 leaves the transfer undecided, so that later moves can meet an order in that condition;
    // 301 is refused and 1000 accepted.
    if (order && amount !== 100) (amount % 2 ? refuseTransfer : acceptTransfer)(records, order);
  },
  wait: () => clock.advance(days(2)),
  refund({ buyer, order, amount }: Move) {
    // With an odd amount the goods go out first, so refunds are asked for both before and after
    // shipping.
    if (order?.data.state === 'tosend' && amount % 2) {
      shipOrder(records, order, { express_uuid: records.find(expressTable, {})!.uuid, express_no: '7001' });
    }
    const orderitem_uuid = order && linesOf(records, order)[0]?.uuid;
    const request = { orderitem_uuid, type: 'refund_money', request_description: '不要了', images: [] };
    const { object } = buyer.attempt('qororder_refund_web.apply', request);
    // The second agreement must not pay again; the property holds the rise in balances to the
    // order's price.
    for (let times = 0; object && times < 2; times++) agreeToRefund(records, object, '同意');
  },
  givePoints: ({ who, other, amount }: Move) =>
    who.attempt('qorcredit_user.send_to_siteuser', { credit: amount, mobile: other.mobile }),
  giveCoupon: ({ who, other }: Move) =>
    who.attempt('qorcoupon_item_web.send_to_siteuser', { coupon_item_uuid: couponOf(who)?.uuid, mobile: other.mobile }),
  withdraw({ who, amount }: Move) {
    const account = { withdraw_type: 'alipay', alipay_account: who.mobile, alipay_name: '张三' };
    const { object } = who.attempt('qorpsp_withdraw_user.apply', { ...account, money: amount, remark: '余额' });
    for (let times = 0; object && times < amount % 3; times++) refuseWithdrawal(records, object, '账号有误');
  },
};

const balanceOfAll = () => sum(people.map(({ balance }) => balance));
const countTopUps = () => records.count(walletTable, { type: 'system' });

/**
 * Compares the totals with the entries behind them, so a move that changes one without the other
 * fails right after it ran.
 */
function checkBooks(): void {
  for (const { siteuserId: siteuser_id, balance, points } of people) {
    assert.equal(sum(records.all(walletTable, { siteuser_id }).map(({ data }) => signedMoney(data))), balance);
    const booked = records.all(pointsTable, { siteuser_id }).filter(({ data }) => data.state !== 'pending');
    assert.equal(sum(booked.map(({ data }) => data.credit)), points);
    assert.ok(balance >= 0 && points >= 0);
  }
  for (const { data } of newOrders()) {
    const back = { siteuser_id: data.siteuser_id, type: 'refund', remark: { contains: data.order_id } } as const;
    const money = sum(records.all(walletTable, back).map((entry) => entry.data.money));
    const points = sum(records.all(pointsTable, back).map((entry) => entry.data.credit));
    assert.ok(money <= data.price && points <= data.credit, 'More came back than was paid.');
  }
  const standing = newOrders().filter(({ data }) => data.state !== 'cancel' && data.type === 'product');
  // Orders with a parent are left out, so a coupon named by both a parent and its part counts
  // once.
  const wholes = standing.filter(({ data }) => !data.parent_order_uuid);
  assert.equal(stock() + ordered(), allUnits);
  assert.ok(stock() >= 0);
  const coupons = wholes.map(({ data }) => data.couponitem_uuid).filter(Boolean);
  assert.equal(new Set(coupons).size, coupons.length, 'A coupon was spent twice.');
}

/**
 * Holds indexes in place of people and orders, since an order exists only once earlier steps have
 * run. The amounts include zero, a negative, a fraction and a huge one; three of the five ages
 * point to the newest order.
 */
const step = fc.record({
  // Buying and paying come oftener, as most other moves need an order.
  name: fc.constantFrom(...(['buy', 'buy', 'payOnline', ...Object.keys(moves)] as (keyof typeof moves)[])),
  who: fc.nat(people.length - 1),
  other: fc.nat(people.length - 1),
  amount: fc.constantFrom(100, 301, 1000, 2002, 0, -100, 0.5, 1e9),
  age: fc.constantFrom(0, 0, 0, 1, 2),
});

test('the books balance, whatever members do in whatever order', () => {
  const start = clock.now();
  const statesSeen = new Set<string>();

  // Size 'max' lets the length range up to all 25 steps, where fast-check's default would stay
  // shorter.
  const property = fc.property(fc.array(step, { maxLength: 25, size: 'max' }), (steps) => {
    backend.database.exec('SAVEPOINT sequence');
    try {
      for (const { name, who, other, amount, age } of steps) {
        const order = newOrders()[age];
        const owner = people.find(({ siteuserId }) => siteuserId === order?.data.siteuser_id);
        // A negative amount hands the order to whoever was drawn, who may be a stranger, so calls
        // on other people's orders are tried too.
        const buyer = owner && amount >= 0 ? owner : people[who];
        // Read before the move, which may itself pay the order.
        const wasPaid = order && records.get(chargeTable, order.data.charge_id)?.data.paid;
        const before = balanceOfAll();
        const topUps = countTopUps();
        try {
          moves[name]({ who: people[who], other: people[other], amount, order, buyer });
        } catch (error) {
          if (!(error instanceof Refused)) throw error;
        }
        // Compared before settle(), so that only the move's own effect on the balances counts.
        if (wasPaid && name.startsWith('pay')) assert.equal(balanceOfAll(), before, 'An order was paid twice.');
        if (order && name === 'refund') assert.ok(balanceOfAll() - before <= order.data.price);
        records.settle();
        // Only the payOnline move may add a top-up entry; topUp merely asks for the charge.
        if (name !== 'payOnline') assert.equal(countTopUps(), topUps, 'What came back was booked as a top-up.');
        checkBooks();
        for (const { data } of newOrders()) statesSeen.add(data.state);
      }
    } finally {
      // ROLLBACK TO undoes the writes but leaves the savepoint open, so RELEASE has to close it.
      backend.database.exec('ROLLBACK TO sequence; RELEASE sequence');
      clock.stopAt(start);
    }
  });
  // The same sequences in every run; BOOKS_SEED explores others.
  fc.assert(property, { numRuns: 150, seed: Number(process.env.BOOKS_SEED ?? 1) });

  // Guards against a run that passes only because refusals kept the orders from getting anywhere.
  for (const state of ['topay', 'tosend', 'send', 'success', 'cancel']) assert.ok(statesSeen.has(state), state);
});
