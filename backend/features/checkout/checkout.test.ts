/*
 * Tests the path from cart through pricing to a submitted order, by calling the methods as a
 * member with sample data and as a newcomer. A purchase puts a line in the cart, `price` asks what
 * it would cost, and `submit` sends that total back, to be refused if it no longer fits. Snapshots
 * of points, stock, cart lines and coupons show what an order took or left alone. Amounts are in
 * hundredths of a yuan: 500 is shown as ¥ 5.00.
 */
import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { test } from 'node:test';
import { clock, days, later, minutes } from '../../clock.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { addressTable } from '../addresses/tables.ts';
import { couponActivityTable, couponModelTable, couponTable } from '../coupons/tables.ts';
import { titleTable } from '../invoices/tables.ts';
import { activeSkusOf } from '../mall/skus.ts';
import { stockOf } from '../mall/stock.ts';
import { productTable } from '../mall/tables.ts';
import { linesOf } from '../orders/order.ts';
import { goodsLine } from '../orders/sampleOrders.ts';
import { orderTable } from '../orders/tables.ts';
import { homeOf } from './samplePurchase.ts';
import { checkoutConfigTable, shipmentTable } from './tables.ts';

const world = openTestBackend();
const { records, member, newcomer } = world;

const own = { siteuser_id: member.siteuserId };
/**
 * The `!` means a missing sample address fails right here, at `.uuid`, rather than later as a
 * puzzling refusal.
 */
const addressIn = (adcode: string) => records.find(addressTable, { ...own, adcode })!.uuid;
const couponOf = (reduce_price: number) => records.find(couponTable, { ...own, reduce_price, status: 'unused' })!.uuid;
const choices = {
  addressbook_uuid: addressIn('540102'),
  shipment_uuid: records.find(shipmentTable, { name: '航空特快' })!.uuid,
};
const pillow = goodsLine(records, '记忆棉护颈头枕');

const buy = (buyer = member) =>
  buyer.run('qorprod_cart.buy_now', { uuid: pillow.product_uuid, sku: pillow.sku, quantity: 1 });
/**
 * `attempt` hands a refusal back as an answer with a message, which lets the tests compare it.
 */
const price = (more = {}) => member.attempt('qorprod_order.get_checkout_data', { ...choices, ...more });
/**
 * The defaults form a valid order for one pillow, with 2800 for shipping. `more` is spread last,
 * so a test can replace any of them, even with null.
 */
const submit = (more = {}, buyer = member) =>
  buyer.attempt('qorprod_order.submit', {
    ...choices,
    formData: { car: '越野车' },
    totalPrice: pillow.product_price + 2800,
    ...more,
  });
/**
 * A function, so that each call reads the present state and two calls can be compared.
 */
const holdings = () => ({
  points: member.points,
  stock: stockOf(records.get(productTable, pillow.product_uuid)!, pillow.sku?.key),
  lines: member.run('qorprod_cart.get_cart_data', {}).meta.total_count,
  coupons: records.count(couponTable, { ...own, status: 'unused' }),
});

test('the order costs what was shown, and takes stock, coupon, points and the selected line alone', () => {
  buy();
  const before = holdings();
  const more = { couponitem_uuid: couponOf(500), use_credit: 129 };
  // One point is worth one hundredth of a yuan, so the total is the pillow's price plus 2171: 2800
  // less 500 and 129.
  const totalPrice = pillow.product_price + 2800 - 500 - 129;
  assert.partialDeepStrictEqual(price(more), {
    cartData: { totalPrice, creditPrice: 129, useCredit: 129 },
    coupon_data: { summary: '-¥ 5.00' },
  });
  const submission = { ...more, totalPrice, receipt_uuid: records.find(titleTable, own)!.uuid };
  const { order } = submit(submission);
  assert.partialDeepStrictEqual(order.data, {
    price: totalPrice,
    product_quantitys: 1,
    shipment_name: '航空特快',
    is_receipt: true,
    order_formdata: { car: '越野车' },
  });
  // The member's cart holds other lines as well; exactly one leaves it, the one just bought.
  assert.deepEqual(holdings(), {
    points: before.points - 129,
    stock: before.stock - 1,
    lines: before.lines - 1,
    coupons: before.coupons - 1,
  });
  // No selected line is left, and that is reported ahead of the wrong total of 0.
  assert.equal(submit({ totalPrice: 0 }).message, '请选择商品');
  // The same submission again yields the first order instead of a second one, even with another
  // attempt in between.
  assert.equal(submit(submission).order.uuid, order.uuid, 'asked again by a phone that has lost the answer');
  // Two minutes later the repeat is no longer recognised and is treated as a new order, for which
  // nothing is selected.
  clock.advance(minutes(2));
  assert.equal(submit(submission).message, '请选择商品');
});

test('a whole cart with its promotions costs the same in cart, checkout and order', () => {
  const { totalPrice } = member.run('qorprod_cart.get_cart_data', {}).cartData;
  // Shipping is the only difference between the cart's total and the checkout's, so promotions
  // must already be in the former.
  assert.equal(price().cartData.totalPrice, totalPrice + 2800);
  const { data } = submit({ totalPrice: totalPrice + 2800 }).order;
  // Makes sure a promotion really applied; without one the equal totals would prove little.
  assert.ok(data.promotion_price > 0);
  assert.equal(data.price, totalPrice + 2800);
});

test('a coupon for some goods lowers what those lines cost, and so what their refund brings', () => {
  const charger = goodsLine(records, '双口车载快充');
  for (const { product_uuid: uuid, sku } of [charger, pillow])
    newcomer.run('qorprod_cart.add', { uuid, sku, quantity: 1 });
  // A fixed coupon limited to certain goods: it covers the charger but not the pillow, so the two
  // lines can show where the reduction lands.
  const model = records.find(couponModelTable, { reward_type: 'fixed', item_type: 'qorprod' })!;
  const activity = records.find(couponActivityTable, { coupon_model_uuids: { has: model.uuid } })!;
  const claim = { coupon_model_uuid: model.uuid, coupon_activity_uuid: activity.uuid };
  const coupon = newcomer.run('qorcoupon_item_web.get_coupon_item', claim).object.uuid;
  // Hides the outer `own`, which belongs to the member; the newcomer needs an address of their
  // own.
  const own = { ...choices, addressbook_uuid: homeOf(world, newcomer), couponitem_uuid: coupon };
  const { totalPrice } = newcomer.run('qorprod_order.get_checkout_data', own).cartData;
  const { order } = submit({ ...own, totalPrice }, newcomer);
  const paid = linesOf(records, records.get(orderTable, order.uuid)!).map(({ data }) => [
    data.product_uuid,
    data.paid_price,
  ]);
  // The charger's line alone carries the reduction, while the pillow keeps its full price. Keying
  // by product makes the order of the lines irrelevant.
  assert.deepEqual(Object.fromEntries(paid), {
    [charger.product_uuid!]: 1990,
    [pillow.product_uuid!]: pillow.product_price,
  });
});

test('what is sold out doesn’t count, doesn’t block the rest, and stays in the cart', () => {
  const { product_uuid: uuid, sku } = goodsLine(records, '双口车载快充');
  for (const goods of [
    { uuid, sku },
    { uuid: pillow.product_uuid, sku: pillow.sku },
  ])
    newcomer.run('qorprod_cart.add', { ...goods, quantity: 1 });
  const product = records.get(productTable, uuid)!;
  // Taken off sale after it was added, so the cart holds a line that can't be bought next to one
  // that can.
  records.update(productTable, product, { is_onsale: false });
  const own = { ...choices, addressbook_uuid: homeOf(world, newcomer) };
  const { cartData } = newcomer.run('qorprod_order.get_checkout_data', own);
  const cart = newcomer.run('qorprod_cart.get_cart_data').cartData;
  // Less the shipping, checkout and cart must agree on the total, and a single group of goods
  // remains.
  assert.deepEqual([cartData.totalPrice - 2800, cartData.groupItems.length], [cart.totalPrice, 1]);
  assert.equal(submit({ ...own, totalPrice: cartData.totalPrice }, newcomer).order.data.product_quantitys, 1);
  // The order took the pillow, so the charger's line is all that is left, and the checkout now
  // refuses because of it.
  assert.match(newcomer.attempt('qorprod_order.get_checkout_data', own).message, /已下架/);
});

test('a direct purchase that was given up leaves nothing in the cart once the next begins', () => {
  buy(newcomer);
  const { product_uuid: uuid, sku } = goodsLine(records, '双口车载快充');
  newcomer.run('qorprod_cart.buy_now', { uuid, sku, quantity: 1 });
  // The newcomer had nothing else in the cart, so a count of 1 means the second purchase replaced
  // the first.
  assert.equal(newcomer.run('qorprod_cart.get_cart_data').meta.total_count, 1);
});

test('the pricing tells the page which of its choices it refuses', () => {
  buy();
  // A missing address brings no error type, unlike one the shipment can't serve. Points are
  // refused when they are too few (99, where 129 passes above), negative, fractional or more than
  // the member holds.
  for (const [more, type] of [
    [{ addressbook_uuid: addressIn('542523') }, 'shipment_error'],
    [{ addressbook_uuid: null }, undefined],
    [{ use_credit: 99 }, 'credit_error'],
    [{ use_credit: -200 }, 'credit_error'],
    [{ use_credit: 100.5 }, 'credit_error'],
    [{ use_credit: member.points + 1 }, 'credit_error'],
  ] as const) {
    assert.equal(price(more).message_data?.type, type, JSON.stringify(more));
  }
  // A coupon whose minimum isn't reached doesn't stop the pricing; its summary says why it went
  // unused.
  assert.equal(price({ couponitem_uuid: couponOf(3000) }).coupon_data.summary, '未使用：满299元可用');
});

test('a refused order takes nothing', () => {
  buy();
  // Makes the `car` field required, which `submit` fills by default, so only the row with an empty
  // form trips over it.
  const order_form = { fields: [{ key: 'car', label: '适用车型', type: 'text', required: true }] };
  records.update(checkoutConfigTable, records.ensure(checkoutConfigTable), { order_form });
  const before = holdings();
  const window = (start: string, end: string) => ({
    is_delivery_datetime: true,
    delivery_start_datetime: start,
    delivery_end_datetime: end,
  });
  // Each row spoils one part of an otherwise valid order, so its message shows which check
  // answered. The receipt row uses a real uuid, but that of an address.
  for (const [more, message] of [
    [{ totalPrice: 1 }, '订单金额已变化，请核对后重新提交'],
    [{ addressbook_uuid: null }, '请选择收货地址'],
    [{ shipment_uuid: null }, '请选择配送方式'],
    [{ receipt_uuid: choices.addressbook_uuid }, '发票抬头不存在，请重新选择'],
    [{ formData: {} }, '选项 适用车型 必须填写'],
    [window('明天', ''), '请选择配送时间'],
    [window(later(days(2)), later(days(1))), '配送结束时间不能早于开始时间'],
    [window(later(days(-1)), later(days(1))), '配送时间不能早于当前时间'],
  ] as const) {
    assert.equal(submit(more).message, message);
  }
  // Compared once after all the rows, so a single refused order that took something would show
  // here.
  assert.deepEqual(holdings(), before);
});

test('an order holds the goods and the address that the checkout showed, whatever another phone has changed', () => {
  const address = () => records.find(addressTable, { uuid: choices.addressbook_uuid })!;
  // Must match the server's digest exactly: each line of goods as "uuid,sku,quantity", sorted so
  // that cart order doesn't matter, then the address fields in this order. The address is read
  // anew on each call.
  const digest = (...goods: [uuid: string, sku: string, quantity: number][]) => {
    const { name, mobile, address: region, detail } = address().data;
    const contents = JSON.stringify([goods.map(String).sort(), name, mobile, region, detail]);
    return createHash('md5').update(contents).digest('hex');
  };
  buy();
  const [uuid, sku] = [pillow.product_uuid!, pillow.sku!.key];
  const shown = digest([uuid, sku, 1]);
  const other = activeSkusOf(records.get(productTable, uuid)!.data).find(({ key }) => key !== sku)!;
  const totalPrice = pillow.product_price + 2800;
  // With equal prices the total can't reveal the swapped variant, so the digest alone has to.
  assert.equal(other.config.price, pillow.product_price);
  const order = (what: string) =>
    member.attempt('qorprod_order.submit', { ...choices, formData: { car: '越野车' }, totalPrice }, { shown: what });
  const changed = { message: '订单内容已变化，请核对后重新提交', message_data: { type: 'order_changed' } };

  // Plays the other phone: the cart now holds another variant than the one in `shown`.
  member.run('qorprod_cart.buy_now', { uuid, sku: other, quantity: 1 });
  const before = holdings();
  assert.partialDeepStrictEqual(order(shown), changed);
  // Puts the right goods back, so that the changed address is the only difference left.
  buy();
  records.update(addressTable, address(), { detail: '搬家了' });
  assert.partialDeepStrictEqual(order(shown), changed);
  assert.deepEqual(holdings(), before);

  // A digest taken after the move includes the new address, so the same order now goes through.
  const { uuid: made } = order(digest([uuid, sku, 1])).order;
  assert.equal(order(digest([uuid, sku, 1])).order.uuid, made, 'asked again by a phone that has lost the answer');
  // A different digest isn't taken for a repeat, although it comes right after the order; with the
  // cart line gone, nothing is selected.
  assert.equal(order(digest([uuid, other.key, 1])).message, '请选择商品', 'another phone’s order is not this one’s');
});

test("nobody orders with another's address, coupon or invoice title, or changes another's line", () => {
  buy(newcomer);
  const uuid = homeOf(world, newcomer);
  // The empty last row is the control: the newcomer's own address works, and the three refusals
  // before it left the line in the cart.
  const others = [
    { addressbook_uuid: choices.addressbook_uuid },
    { couponitem_uuid: couponOf(500) },
    { receipt_uuid: records.find(titleTable, own)!.uuid },
    {},
  ];
  assert.deepEqual(
    others.map((more) => submit({ addressbook_uuid: uuid, ...more }, newcomer).status),
    ['error', 'error', 'error', 'success'],
  );
  // The line belongs to the member, so knowing its id must not be enough for the newcomer to
  // change or delete it.
  const { id } = buy().object;
  for (const [method, more] of Object.entries({
    update_quantity: { quantity: 2 },
    update_selected: { selected: false },
    delete: {},
  }))
    assert.equal(newcomer.attempt(`qorprod_cart.${method}`, { id, ...more }).status, 'error', method);
});
