/*
 * Checks the sample data of all features together: that it can be repeated, that its times and
 * references agree, that its pictures and translations exist, and that its money and counts add
 * up. Most tests read the one backend opened here, while withAnother opens a second where a fresh
 * seeding is needed. Tests run in order and some change the shared state: one moves the clock on
 * five days, another places orders. The tests that compare with today stand before the clock is
 * moved.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { translateSentences } from '../api/translateSentences.ts';
import { openBackend } from '../backend.ts';
import { clock, dayOf, days, wallClock } from '../clock.ts';
import type { Feature } from '../feature.ts';
import { gatherContent } from '../gatherContent.ts';
import { drawPicture } from '../media/picture.ts';
import { signedMoney } from '../payments/balance.ts';
import { pointsTable, walletTable } from '../payments/index.ts';
import { memberTable, siteuserTable, type Records } from '../records/index.ts';
import { People } from '../sample/people.ts';
import type { Person } from '../sample/person.ts';
import { settings } from '../settings.ts';
import { sum } from '../sum.ts';
import { openTestBackend } from '../testing/openTestBackend.ts';
import { carDetailTable, carTable } from './cars/tables.ts';
import { guaranteeTable, questionTable } from './company/tables.ts';
import { visitTable } from './history/tables.ts';
import { productTable } from './mall/tables.ts';
import { merchantTable } from './merchants/tables.ts';
import { sendMessage } from './messages/sendMessage.ts';
import { messageTable } from './messages/tables.ts';
import { advertisementTable } from './offers/tables.ts';
import { goodsLine, payOnline, placeOrder } from './orders/sampleOrders.ts';
import { orderTable } from './orders/tables.ts';
import { settingsTable } from './promoters/tables.ts';
import { features } from './index.ts';

const { backend, records, member, newcomer } = openTestBackend();

/**
 * Keeps the order of the table map, so that two backends with the same features can be compared
 * index by index.
 */
const everything = (from: Records) => [...from.tables.values()].map((table) => ({ table, rows: from.all(table) }));

/**
 * Opens a backend in memory with only the chosen features and closes it even when read throws.
 * What read returns must be finished values, since the records can't be queried after the close; a
 * promise would come too late.
 */
function withAnother<Result>(chosen: Record<string, Feature>, read: (people: People) => Result): Result {
  const other = openBackend({ ...settings, dataFile: ':memory:' }, gatherContent(chosen));
  try {
    return read(new People(other));
  } finally {
    other.close();
  }
}

test('the same day gives the same sample data, at any hour', () => {
  const atNoon = everything(records);
  // The outer time is that at which the second backend is built, the inner one that at which its
  // rows are read.
  const atNight = clock.at(`${dayOf()}T23:59`, () =>
    withAnother(features, (other) => clock.at(`${dayOf()}T12:00`, () => everything(other.records))),
  );
  // Comparing the texts inside assert.ok keeps a failure to the table's name instead of printing
  // all its rows. The order of rows and of fields counts too.
  for (const [index, { table, rows }] of atNoon.entries())
    assert.ok(JSON.stringify(rows) === JSON.stringify(atNight[index].rows), `${table.name} differs`);
});

test('no sample record was made after the day began', () => {
  for (const { table, rows } of everything(records))
    for (const { created } of rows) assert.ok(created <= wallClock(dayOf()), `${table.name}: ${created}`);
});

test('no sample record names one that was made after its last change', () => {
  const all = everything(records);
  // Spans all tables, because a field may name a row of any of them.
  const madeAt = new Map(all.flatMap(({ rows }) => rows.map(({ uuid, created }) => [uuid, created])));
  for (const { table, rows } of all)
    for (const { data, last_modified } of rows)
      for (const [field, value] of Object.entries(data))
        for (const uuid of [value].flat())
          assert.ok((madeAt.get(uuid as string) ?? '') <= last_modified, `${table.name}.${field}`);
});

test('one feature’s sample data shifts neither the uuids nor the random values of another', () => {
  // Writes a random value into a message, so that a shift in the random numbers shows up in the
  // data.
  const sending: Feature = {
    sample: ({ records, member, random }) => void sendMessage(records, member.siteuserId, { name: `${random.next()}` }),
  };
  const { members, messages } = features;
  const lastSent = (other: People) => {
    // Sorted by descending id, the first row is the last message made, which comes from the
    // feature listed last.
    const { uuid, data } = other.records.find(messageTable, {}, ['-id'])!;
    return [uuid, data.name];
  };
  // The same feature runs once more under another name before the one that is measured. If both
  // drew on one common sequence, the extra run would change the uuid and the number of the last
  // message.
  assert.deepEqual(
    withAnother({ members, messages, earlier: sending, sending }, lastSent),
    withAnother({ members, messages, sending }, lastSent),
  );
});

test('every picture in the sample data can be drawn', () => {
  // Searching the rows as JSON finds picture keys at any depth, also inside lists and nested
  // objects.
  const keys = JSON.stringify(everything(records).map(({ rows }) => rows)).match(/[a-z]+\/[\w-]+\.svg/g) ?? [];
  // Of cars that differ only in series and place, one tells for all.
  const kinds = new Map(keys.map((key) => [key.replace(/\d+e?-\d\.svg$/, ''), key]));
  // Without this the loop would pass on an empty list, for instance if the pattern no longer
  // matched the keys.
  assert.ok(kinds.size > 200);
  for (const key of kinds.values()) assert.ok(drawPicture(key, backend.content.pictures), `${key}: no such picture`);
});

test('what the company tells of its services, and a store of its hours, has its English', () => {
  const told = [
    ...records.all(advertisementTable).flatMap(({ data }) => [data.name, data.body_text]),
    ...records.all(questionTable).flatMap(({ data }) => [data.name, data.answer]),
    ...records.all(guaranteeTable).map(({ data }) => data.remark),
    ...records.all(merchantTable).map(({ data }) => data.service_hours),
    ...records.all(settingsTable).map(({ data }) => data.withdraw_description),
  ];
  // The whole text is the key, so changing one character of a sample text calls for the same
  // change in the English entries.
  assert.deepEqual(
    told.filter((text) => !Object.hasOwn(backend.content.english, text ?? '')),
    [],
  );
});

test('every fact of a car has its English, but for the names of makers and models', () => {
  const { english } = backend.content;
  const names = ['manufacturer', 'brand_name', 'series_name', 'name'];
  const facts = [
    ...records.all(carTable).map(({ data: { car_color } }) => ({ car_color })),
    ...records.all(carDetailTable).map(({ data }) => data),
  ].flatMap((data) => Object.entries(translateSentences(data, english) as Record<string, string>));
  // The facts have been through translateSentences already. What fails is a text that still holds
  // Chinese characters and has no entry of its own; numbers and nulls hold none and pass.
  const withoutEnglish = facts.filter(
    ([field, text]) => !names.includes(field) && /\p{Script=Han}/u.test(text) && !Object.hasOwn(english, text),
  );
  assert.deepEqual(withoutEnglish, []);
});

test('everybody’s wallet rows add up to their balance, and their ledger to their points', () => {
  // Wallet rows refer to the user's id, not to the uuid.
  for (const { id, data } of records.all(siteuserTable)) {
    const rows = records.all(walletTable, { siteuser_id: id });
    assert.equal(sum(rows.map((row) => signedMoney(row.data))), data.pshop_money, `balance of ${data.mobile}`);
  }
  for (const { data } of records.all(memberTable)) {
    // Pending entries are not part of the member's points yet, so they stay out of the sum.
    const entries = records.all(pointsTable, { siteuser_id: data.siteuser_id, state: { not: 'pending' } });
    assert.equal(sum(entries.map((entry) => entry.data.credit)), data.credit, `points of user ${data.siteuser_id}`);
  }
});

test('the newcomer owns nothing', () => {
  for (const table of records.tables.values()) {
    // Tables without an owner field have nothing to check, and the two account tables do hold the
    // newcomer's own rows.
    if (!table.owner || table === siteuserTable || table === memberTable) continue;
    // An owner field holds a user id in some tables and a member uuid in others, so both are
    // looked for.
    assert.equal(
      records.count(table, { [table.owner]: { in: [newcomer.siteuserId, newcomer.memberUuid] } }),
      0,
      table.name,
    );
  }
});

test('the unpaid sample orders can still be paid after five days', () => {
  const unpaid = () => records.count(orderTable, { state: 'topay' });
  const atFirst = unpaid();
  // The clock stays moved for the tests below.
  clock.advance(days(5));
  // The count must be above zero at first, or no unpaid orders at all would pass as well.
  assert.ok(atFirst > 0 && unpaid() === atFirst);
});

test('nobody’s history names a car twice on one day', () => {
  const views = records
    .all(visitTable)
    .map(({ created, data }) => `${data.member_uuid} ${data.car_info_uuid} ${dayOf(created)}`);
  assert.ok(views.length > 0);
  // A set drops repeated texts, so it is smaller than the list as soon as one member, car and day
  // occur twice.
  assert.equal(new Set(views).size, views.length);
});

test('every listed store has an owner and goods', () => {
  for (const { uuid, data } of records.all(merchantTable, { apply_state: 'success' }))
    assert.ok(data.siteuser_id && records.count(productTable, { store_uuid: uuid }) > 0, data.name);
});

test('a store’s sales and average spend follow its orders', () => {
  // A store without sales lets the figures below be exact numbers instead of differences.
  const { uuid, data } = records.find(merchantTable, { apply_state: 'success', state: 'open', sales: 0 })!;
  const { name, price } = records.find(productTable, { store_uuid: uuid })!.data;
  const figures = () => {
    const { sales, avg_price } = records.get(merchantTable, uuid)!.data;
    return [sales, avg_price];
  };
  const order = (buyer: Person, quantity: number) => placeOrder(records, buyer, [goodsLine(records, name, quantity)]);

  const unpaid = order(member, 5);
  // An unpaid order counts towards sales at once, but adds nothing to the average spend.
  assert.deepEqual(figures(), [5, 0], data.name);
  member.run('qororder_user.create_action_user_cancel', { order_uuid: unpaid.uuid });
  for (const [buyer, quantity] of [
    [member, 1],
    [member, 2],
    [newcomer, 1],
  ] as const)
    payOnline(records, order(buyer, quantity));
  // The cancelled five are gone, and 1 + 2 + 1 makes 4 sold. The average is per buyer, not per
  // order: 4 times the price over two buyers is 2 times the price, where three orders would give
  // 4/3.
  assert.deepEqual(figures(), [4, 2 * price]);
});

test('a stock of any size can be had for measuring long lists', (t) => {
  process.env.SEED_CARS = '1000';
  // Registered before the backend is opened, so the variable is removed even if the test fails.
  t.after(() => delete process.env.SEED_CARS);
  const total = withAnother(
    features,
    ({ guest }) => guest.run('car_complex_query', { filters: {}, limit: 1 }).meta.total_count,
  );
  // The number asked for is met only roughly: 991 to 1009 cars pass.
  assert.ok(Math.abs(total - 1000) < 10, `${total} cars`);
});
