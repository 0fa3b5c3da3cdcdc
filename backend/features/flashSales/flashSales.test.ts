/*
 * Plays flash purchases through on a moved clock: the running slot, the limit per buyer, both
 * stocks and the checks at submit. The helpers buy and submit use attempt, so a refusal comes back
 * as a message to compare. The tests expect to start at noon with the 12 o'clock event running and
 * its stock at 60, so one must not pass its moved clock or changed stock on to the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, hours } from '../../clock.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { addressTable } from '../addresses/tables.ts';
import { shipmentTable } from '../checkout/tables.ts';
import { productTable } from '../mall/tables.ts';
import { entryTable, eventTable, slotTable } from './tables.ts';

const { records, guest, member } = openTestBackend();

const eventAt = (start_hour: number) =>
  records.find(eventTable, { name: '限量爆款', time_uuid: records.find(slotTable, { start_hour })!.uuid })!;
const entriesAt = (hour: number) => records.all(entryTable, { event_uuid: eventAt(hour).uuid });
const [entry, otherEntry] = entriesAt(12);
const detailOf = (uuid: string) => guest.run('qorkill_seckill_web.new_detail', { uuid });
/**
 * The last active SKU is taken, and its config.price is already the flash price, which submit
 * multiplies.
 */
const sku = detailOf(entry.uuid).object.data.property.sku.findLast(
  ({ config }: { config: { active: boolean } }) => config.active,
);
const choices = {
  addressbook_uuid: records.find(addressTable, { siteuser_id: member.siteuserId, is_default: true })!.uuid,
  shipment_uuid: records.find(shipmentTable, { name: '航空特快' })!.uuid,
};

/**
 * The price of 1 sent along must have no effect; submit below still reckons with the real one.
 */
const buy = (quantity: number, uuid = entry.uuid) =>
  member.attempt('qorkill_event_cart.buy_now', { uuid, sku: { ...sku, config: { price: 1 } }, quantity });
const submit = (quantity: number, uuid = entry.uuid) =>
  member.attempt('qorkill_event_order.submit', {
    ...choices,
    uuid,
    formData: { car: '轿车' },
    totalPrice: sku.config.price * quantity + 2800,
  });

test('at any hour one slot runs and stands first, and its events count down', () => {
  // The slot runs from 12 to 16, so four hours left means the clock stands at its start.
  assert.partialDeepStrictEqual(detailOf(entry.uuid).response.object.data, { state: 'going', count_down: 4 * 3600 });
  for (let hour = 0; hour < 24; hour += 1) {
    const { objects } = guest.run('qorkill_time_web.get_list_new', {});
    assert.deepEqual(
      objects.map(({ data }: { data: { is_buy: boolean } }) => data.is_buy),
      [true, false, false, false, false],
    );
    clock.advance(hours(1));
  }
});

test('the limit counts over uncancelled orders, and a cancel gives it and the stock back', () => {
  assert.equal(buy(3).message, '每人限购2件');
  buy(2);
  const { order } = submit(2);
  assert.partialDeepStrictEqual(order.data, {
    type: 'qorkill',
    vykhref_orderdetail: 'app_usedcar-qorkill_orderdetail',
  });
  // Two of 60 pieces are gone, and one more would make 3 against a limit of 2.
  assert.deepEqual([eventAt(12).data.stock, buy(1).message], [58, '每人限购2件']);
  member.run('qororder_user.create_action_user_cancel', { order_uuid: order.uuid });
  assert.deepEqual([eventAt(12).data.stock, buy(2).status], [60, 'success']);
});

test("a flash order takes the product's own stock too, and one that lapses unpaid gives all back", () => {
  const stocks = () => [records.get(productTable, entry.data.product_uuid)!.data.stock, eventAt(12).data.stock];
  const before = stocks();
  buy(2);
  const { order } = submit(2);
  assert.deepEqual(stocks(), [before[0] - 2, before[1] - 2]);
  // Two whole days bring the clock back to the same hour; the unpaid order must have lapsed by
  // then.
  clock.advance(hours(48));
  assert.equal(member.run('qororder_user.detail', { uuid: order.uuid }).object.data.state, 'cancel');
  assert.deepEqual(stocks(), before);
});

test('the submit checks once more: its entry, the stock and the time', () => {
  assert.equal(buy(1, entriesAt(16)[0].uuid).message, '活动未开始');
  buy(2);
  assert.equal(submit(2, otherEntry.uuid).message, '请返回秒杀商品重新抢购');
  records.update(eventTable, eventAt(12), { stock: 1 });
  assert.match(submit(2).message, /秒杀库存不足/);
  // The time is checked before the stock, so the message changes though the stock of 1 is still
  // too small.
  clock.advance(hours(4));
  assert.match(submit(2).message, /活动已结束/);
});

test("a flash line stays out of the goods cart, and deleting an earlier one leaves the new one's checkout whole", () => {
  const count = () => member.run('qorprod_cart.get_cart_data', {}).meta.total_count;
  const before = count();
  const earlier = buy(1).object;
  buy(2);
  // The second buy replaced the earlier line, so this id must match nothing and the new line must
  // stay.
  member.attempt('qorprod_cart.delete', { id: earlier.id });
  const { groupItems } = member.run('qorkill_event_order.get_checkout_data', choices).cartData;
  assert.deepEqual(
    [count(), groupItems[0].cartitems.map(({ data }: { data: { product_quantity: number } }) => data.product_quantity)],
    [before, [2]],
  );
});
