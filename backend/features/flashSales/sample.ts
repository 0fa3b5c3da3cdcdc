/*
 * Seeds the flash sales: daily slots with events and entries, then a member's past flash orders in
 * various outcomes. Slots must come first, since the orders look one up by its start hour. Single
 * purchases go through the app's own methods at a time set in the past, so they have to fall
 * within the slot's hours.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { checkOut } from '../checkout/samplePurchase.ts';
import { productTable } from '../mall/tables.ts';
import { deliver, goodsLine, keepOpen, payOnline, placeOrder, ship } from '../orders/sampleOrders.ts';
import { entryTable, eventTable, slotTable, type FlashEvent } from './tables.ts';

/** Together they fill the day, so that one always runs. */
const slotHours = [0, 8, 12, 16, 20, 24];

/** Every slot has these events, each with other goods. */
const events = [
  { name: '限量爆款', is_stock: true, stock: 60, limit: 2 },
  { name: '养车好价', is_stock: false, stock: 0, limit: 5 },
  { name: '车品清仓', is_stock: true, stock: 24, limit: 3 },
];

const STAR_PRODUCT = '高原版全合成机油';

/** About a third off, ending in ninety fen. */
const flashPriceOf = (price: number) => Math.floor((price * 0.68) / 100) * 100 + 90;

function seedEvents(seeder: Seeder): void {
  const { records } = seeder;
  const star = records.find(productTable, { name: { contains: STAR_PRODUCT } })!;
  // The star is left out because it is placed by hand in each slot's first event.
  const goods = records.all(productTable, { is_onsale: true, stock: { gte: 20 }, id: { not: star.id } });
  // Runs on over slots and events, five goods a slot, and starts over when the goods run out.
  let next = 0;
  // The closing 24 only ends the last slot: place 4 runs from 20 to 24.
  for (const [place, start_hour] of slotHours.slice(0, -1).entries()) {
    const name = `${String(start_hour).padStart(2, '0')}:00`;
    const slot = seeder.add(slotTable, { name, start_hour, end_hour: slotHours[place + 1] });
    for (const [index, terms] of events.entries()) {
      const event = seeder.add(eventTable, { ...terms, time_uuid: slot.uuid });
      const products = [index === 0 ? star : goods[next++ % goods.length], goods[next++ % goods.length]];
      for (const { uuid, data } of products) {
        // A price of 12800 becomes 8790: 8704 cut to whole hundreds, plus 90.
        const add = () =>
          seeder.add(entryTable, { event_uuid: event.uuid, product_uuid: uuid, price: flashPriceOf(data.price) });
        // The star has an entry in every slot, but the name goes to a single one, that of the slot
        // at 0.
        if (place === 0 && uuid === star.uuid) seeder.named('sample flash entry', add);
        else add();
      }
    }
  }
}

type Story = [daysAgo: number, goods: string[], outcome: 'received' | 'cancelled' | 'shipped' | 'paid' | 'unpaid'];

const stories: Story[] = [
  [59, ['记忆棉护颈头枕'], 'received'],
  [55, ['双口车载快充'], 'cancelled'],
  [49, ['无骨静音雨刷'], 'received'],
  [42, ['镀膜蜡', '高效除尘空调滤芯'], 'received'],
  [35, ['双缸快充充气泵'], 'cancelled'],
  [28, ['机油滤清器 长效型'], 'received'],
  [19, ['双铱金火花塞'], 'received'],
  [9, ['抗菌空调滤芯'], 'received'],
  [4, ['星光夜视行车记录仪'], 'shipped'],
  [2, ['冬季防冻雨刷'], 'paid'],
  [1, ['LED 雾灯灯泡'], 'unpaid'],
];

function buyInEvent(seeder: Seeder, event: FlashEvent, [, names, outcome]: Story) {
  const { records, member } = seeder;
  const lines = names.map((name) => goodsLine(records, name));
  const entries = lines.map(({ product_uuid, product_price }) =>
    seeder.add(entryTable, { event_uuid: event.uuid, product_uuid: product_uuid!, price: flashPriceOf(product_price) }),
  );
  // The app's checkout takes one entry. An order of several is entered by the company.
  if (lines.length > 1) {
    // Set by hand, since these orders skip the app's submit; without it their pieces wouldn't
    // count for the event.
    const terms = { event_uuid: event.uuid };
    const priced = lines.map((line, index) => ({ ...line, product_price: entries[index].data.price, terms }));
    return placeOrder(records, member, priced, { type: 'qorkill' });
  }
  const [{ uuid }] = entries;
  member.run('qorkill_event_cart.buy_now', { uuid, sku: lines[0].sku, quantity: 1 });
  return checkOut(seeder, member, outcome === 'shipped' ? { title: 'person' } : {}, uuid);
}

/** Of an event that is over, so that today's limits are the member's to use. */
function seedOrders(seeder: Seeder): void {
  const { records, member, staff, random } = seeder;
  const time_uuid = records.find(slotTable, { start_hour: 8 })!.uuid;
  // With the defaults of no limit and no own stock, the event can't refuse the member's repeated
  // purchases on those grounds.
  const event = seeder.add(eventTable, { name: '秋冬养车季', time_uuid });

  for (const story of stories) {
    const [daysAgo, , outcome] = story;
    // Hours 8 and 9 lie inside the slot from 8 to 12, and minutes from 10 up need no padding.
    const time = `0${random.whole(8, 9)}:${random.whole(10, 59)}:${random.whole(10, 59)}`;
    const order = seeder.at(seeder.daysAgo(daysAgo, time), () => {
      const placed = buyInEvent(seeder, event, story);
      if (outcome === 'cancelled') member.run('qororder_user.create_action_user_cancel', { order_uuid: placed.uuid });
      else if (outcome === 'unpaid') keepOpen(seeder, placed);
      else payOnline(records, placed);
      return placed;
    });
    if (outcome === 'shipped') ship(seeder, order, 3);
    if (outcome === 'received') deliver(seeder, order);
  }
  // Noon comes after the last order, placed that day before ten; turned off, the event no longer
  // shows in the list of its slot.
  seeder.at(seeder.daysAgo(1, '12:00'), () =>
    staff.run('qorkill_event_admin.update', { id: event.id, formData: { is_active: false } }),
  );
}

export function seedFlashSales(seeder: Seeder): void {
  seedEvents(seeder);
  seedOrders(seeder);
}
