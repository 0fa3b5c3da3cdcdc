/*
 * Runs the record store on in-memory databases and checks how it reads, writes, deletes and
 * settles records. Three linked tables and a few known rows are the common ground, and expected
 * results are mostly given as ids, which follow the order of insertion. Filters, orders and
 * refused list requests are tables of cases that become one test per entry, while lookups and bad
 * inputs are looped over inside a single test. Later tests register rules of their own and depend
 * on the order of their reads, writes and clock moves.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { inspect } from 'node:util';
import { z } from 'zod';
import { clock, days } from '../clock.ts';
import { Database } from './database.ts';
import { bool, choice, defineRules, defineTable, float, int, json, manytomany, text, time, toone } from './index.ts';
import type { DataOf, ListKwargs, Rules, Where } from './index.ts';
import { RecordStore } from './store.ts';

/**
 * Deleting a region takes its child regions and their shops along, but a car that names a shop
 * blocks that shop's removal. The delete test walks this whole chain.
 */
const region = defineTable('region', { fields: { name: text(), parent: toone('region', { onDelete: 'cascade' }) } });
const shop = defineTable('shop', {
  fields: { name: text({ caption: '店名', required: true, max: 4 }), region: toone('region', { onDelete: 'cascade' }) },
});
/**
 * Fields with a caption are named by it in error messages; `state`, `shop`, `tags`, `sold` and
 * `extra` have none, so their messages show the bare field name.
 */
const car = defineTable('car', {
  fields: {
    name: text(),
    price: float({ caption: '售价', min: 0 }),
    seats: int({ caption: '座位数', max: 9 }),
    doors: int({ default: 4 }),
    plate: text({ caption: '车牌', check: (plate) => plate.startsWith('藏') }),
    popular: bool(),
    sold: time(),
    state: choice(['在售', '已售']),
    shop: toone('shop', { onDelete: { refuse: '门店还有车辆' } }),
    tags: manytomany('region'),
    extra: json({ schema: z.object({ colour: z.string() }) }),
  },
});

/**
 * Builds a new store per call, so no test sees another's writes. The rules are registered before
 * the rows go in, so a `compute` rule already applies to these rows.
 */
function open(rules: Rules[] = []) {
  const store = new RecordStore(new Database(':memory:'), [region, shop, car], rules);
  store.create(region, { name: '北' }, { uuid: 'north' });
  store.create(region, { name: '城', parent: 'north' }, { uuid: 'city' });
  store.create(shop, { name: '一店', region: 'city' }, { uuid: 'shop-1' });
  // The names hold `%`, `_` and a quote on purpose, as each means something in SQL. The third car
  // leaves out `popular`, `state` and `shop`, which gives the cases below their null values.
  const rows: Partial<DataOf<typeof car>>[] = [
    { name: 'Alpha 100%', price: 9, seats: 5, popular: true, state: 'key_0', shop: 'shop-1', tags: ['north', 'city'] },
    { name: 'beta_x', price: 10.5, seats: 7, popular: false, state: 'key_1', sold: '2025-03-01T10:00:00.000' },
    { name: "O'Hara", price: 100, tags: ['city'] },
  ];
  rows.forEach((row, index) =>
    store.create(car, row, { uuid: `car-${index + 1}`, created: `2025-01-0${index + 1}T23:59:59.999` }),
  );
  return store;
}

const pageOf = (kwargs: ListKwargs) => open().page(car, {}, kwargs, () => {});
const idsOf = (kwargs: ListKwargs) => pageOf(kwargs).objects.map(({ id }) => id);

const everything = [1, 2, 3];
/**
 * An empty `in` list matches nothing, whereas null, "" or a range of two nulls sets no condition.
 * `popular: false` also finds car 3, whose null counts as 0. The upper bound 23:59:59.999999 is
 * cut to .999, which equals car 2's `created`, and bounds are inclusive. Searching for `%` finds
 * only car 1 because wildcards are escaped.
 */
const filters: [filters: Record<string, unknown>, ids: number[]][] = [
  [{ id: 2 }, [2]],
  [{ uuid: 'car-3' }, [3]],
  [{ uuid__in: ['car-1', 'car-3', 'none'] }, [1, 3]],
  [{ uuid__in: [] }, []],
  [{ created__range: ['2025-01-02T00:00:00.000', '2025-01-02T23:59:59.999999'] }, [2]],
  [{ data__created__gte: '2025-01-02T00:00:00.000' }, [2, 3]],
  [{ data__price: '10.5' }, [2]],
  [{ data__price__range: [9, 11] }, [1, 2]],
  [{ data__price__range: [null, 9] }, [1]],
  [{ data__price__range: [null, null] }, everything],
  [{ data__price__gte: 10, data__price__lte: 50 }, [2]],
  [{ data__seats__in: [5, '7'] }, [1, 2]],
  [{ data__name__icontains: 'ALPHA' }, [1]],
  [{ data__name__icontains: '%' }, [1]],
  [{ data__name__icontains: '_' }, [2]],
  [{ data__popular: true }, [1]],
  [{ data__popular: false }, [2, 3]],
  [{ data__popular: null, data__name: '' }, everything],
  [{ data__tags__inone: 'north' }, [1]],
  [{ data__shop__isnull: true }, [2, 3]],
  [{ data__state: 'key_1' }, [2]],
  [{ shop: 'shop-1' }, [1]],
  [{ data__name: "' OR 1=1 --" }, []],
  [{ data__name__icontains: "O'Hara" }, [3]],
];

for (const [filter, ids] of filters) {
  test(`filter ${JSON.stringify(filter)}`, () => assert.deepEqual(idsOf({ filters: filter }), ids));
}

/**
 * With no order asked and none set on the table, the id decides. Sorting by `popular` gives 3, 2,
 * 1 because SQLite puts null before 0 and 1. The `__int` suffix casts 10.5 to 10, which still lies
 * between 9 and 100.
 */
const orders: [order: string[], ids: number[]][] = [
  [[], [1, 2, 3]],
  [
    ['-id', 'uuid'],
    [3, 2, 1],
  ],
  [['-created'], [3, 2, 1]],
  [['data__price__float'], [1, 2, 3]],
  [
    ['-data__price__int', 'id'],
    [3, 2, 1],
  ],
  [
    ['data__popular', '-id'],
    [3, 2, 1],
  ],
];

for (const [order, ids] of orders) {
  test(`order ${JSON.stringify(order)}`, () => assert.deepEqual(idsOf({ order_by: order }), ids));
}

/**
 * Names must resolve to a known column before they become SQL. In the second case the text up to
 * the last `__` is a real field, but the rest is no known suffix. `constructor` is a property that
 * plain objects inherit, so it must not pass for a field.
 */
const refused: ListKwargs[] = [
  { filters: { "data__name') OR 1=1 --": 'x' } },
  { filters: { 'data__name__icontains); DROP TABLE car; --': 'x' } },
  { filters: { data__nothing: 1 } },
  { filters: { constructor: 'x' } },
  { filters: { data__price: { $gt: 0 } } },
  { order_by: ['id; DROP TABLE car'] },
  { order_by: ['data__name DESC, (SELECT 1)'] },
];

for (const kwargs of refused) {
  // The name is compared exactly: a `Refused` extends `InputError` but carries its own name, so it
  // would fail here.
  test(`refuses ${JSON.stringify(kwargs)}`, () => assert.throws(() => idsOf(kwargs), { name: 'InputError' }));
}

test('a page of a list repeats its offset and counts all rows', () => {
  const page = pageOf({ limit: 1, offset: 1 });
  assert.deepEqual([page.objects.map(({ id }) => id), page.meta], [[2], { offset: 1, total_count: 3 }]);
});

/**
 * Unlike a list filter, a lookup given undefined, null or "" finds nothing instead of dropping the
 * condition. `not: 'key_0'` includes car 3, whose state is null, though a plain SQL `<>` would
 * leave it out. In the last case `has` allows cars 1 and 3 and `or` allows 1 and 2, which leaves
 * car 1.
 */
const lookups: [where: Where<DataOf<typeof car>>, ids: number[]][] = [
  [{ uuid: undefined }, []],
  [{ uuid: '' }, []],
  [{ shop: null }, []],
  [{ shop: { in: [null, undefined] } }, []],
  [{ price: { gt: undefined } }, []],
  [{ shop: { isnull: true } }, [2, 3]],
  [{ popular: false }, [2, 3]],
  [{ state: { not: 'key_0' } }, [2, 3]],
  [{ price: { gt: 9, lt: 100 } }, [2]],
  [{ tags: { has: 'city' }, or: [{ name: { contains: '%' } }, { seats: 7 }] }, [1]],
];

test('a lookup finds what it names, and nothing by a value that is missing', () => {
  const store = open();
  for (const [where, ids] of lookups)
    assert.deepEqual(
      store.all(car, where).map(({ id }) => id),
      ids,
      JSON.stringify(where),
    );
  for (const key of [undefined, null, '', 0]) assert.equal(store.get(car, key), null);
});

test('an update takes numbers as texts, keeps what was not sent, and unsets to the default', () => {
  const store = open();
  store.update(store.table('car'), { id: 1 }, { price: '8.50', seats: '03', doors: 2, name: undefined });
  // `doors` was just set to 2, so reading 4 afterwards shows the return to its default; `state`
  // has no default and becomes null.
  store.update(store.table('car'), { id: 1 }, { doors: '', state: '' });
  const { price, seats, doors, name, state } = store.get(car, 1)!.data;
  assert.deepEqual([price, seats, doors, name, state], [8.5, 3, 4, 'Alpha 100%', null]);
});

/**
 * '0x10' is listed because JavaScript's `Number` would read it as 16. A name of one space counts
 * as empty, and the five-character name exceeds the limit of 4.
 */
const badInput: [table: string, data: Record<string, unknown>, message: string][] = [
  ['car', { price: 'cheap' }, '售价必须是数字'],
  ['car', { price: '0x10' }, '售价必须是数字'],
  ['car', { price: NaN }, '售价必须是数字'],
  ['car', { price: -1 }, '售价不能小于0'],
  ['car', { seats: 1.5 }, '座位数必须是整数'],
  ['car', { seats: 10 }, '座位数不能大于9'],
  ['car', { plate: '京A' }, '车牌格式不正确'],
  ['car', { state: 'key_9' }, 'state格式不正确'],
  ['car', { shop: { uuid: 'x' } }, 'shop格式不正确'],
  ['car', { tags: 'north' }, 'tags格式不正确'],
  ['car', { sold: '2025-13-01' }, 'sold格式不正确'],
  ['car', { extra: { colour: 1 } }, 'extra格式不正确'],
  ['car', { colour: 'red' }, 'car 没有字段 colour'],
  ['shop', { name: ' ' }, '请填写店名'],
  ['shop', { name: '很长的店名' }, '店名不能超过4个字'],
];

test('what a field can’t hold is refused by the field’s caption', () => {
  const store = open();
  for (const [name, data, message] of badInput) assert.throws(() => store.create(store.table(name), data), { message });
  assert.deepEqual([store.count(car), store.count(shop)], [3, 1]);
});

test('a delete takes dependent records along, or is refused and takes none', () => {
  const store = open();
  const north = store.get(region, 'north')!;
  // The cascade runs from north to city to shop-1, where car 1 stops it. Both regions and the shop
  // must still be there, so nothing is half deleted.
  assert.throws(() => store.remove(region, north), { message: '门店还有车辆' });
  assert.deepEqual([store.count(region), store.count(shop)], [2, 1]);
  store.remove(car, store.get(car, 1)!);
  store.remove(region, north);
  assert.deepEqual([store.count(region), store.count(shop)], [0, 0]);
});

test('computed fields follow every write, whatever is sent for them', () => {
  const store = open([defineRules(car, { compute: ({ data }) => ({ popular: data.state === 'key_1' }) })]);
  // The `false` sent here loses to the computed value. Car 2 is found below for the same reason:
  // it was created with `popular: false` but state `key_1`.
  assert.equal(store.update(car, { id: 3 }, { state: 'key_1', popular: false }).data.popular, true);
  assert.deepEqual(
    store.all(car, { popular: true }).map(({ id }) => id),
    [2, 3],
  );
});

test('what is due is settled once, before any table is read, but never in the middle of a transaction', () => {
  const store = open([
    defineRules(car, {
      settle: {
        due: (now) => ({ state: 'key_0', sold: { lte: now } }),
        // Changing the state takes the car out of `due`; otherwise it would be settled again and
        // leave a second notice.
        run(row, records) {
          records.update(car, row, { state: 'key_1' });
          records.create(shop, { name: '通知' });
        },
      },
    }),
  ]);
  store.create(car, { state: 'key_0', sold: '2999-01-01' });
  store.transaction(() => {
    store.update(car, { id: 1 }, { sold: '2000-01-01' });
    assert.equal(store.get(car, 1)!.data.state, 'key_0');
  });
  // Counting shops is enough to settle a car, since the notice is written before the count. The
  // second count still finds one, and the only car left in `key_0` is the one due in 2999.
  assert.equal(store.count(shop, { name: '通知' }), 1);
  assert.deepEqual([store.count(car, { state: 'key_0' }), store.count(shop, { name: '通知' })], [1, 1]);
});

test('a record that can’t be settled stays as it was, and stops neither the others nor a read', (t) => {
  const log = t.mock.method(console, 'error', () => {});
  t.after(() => clock.reset());
  const tried: string[] = [];
  const rule = defineRules(shop, {
    settle: {
      due: () => ({ region: { isnull: true } }),
      run(row, records) {
        tried.push(row.data.name!);
        // Written before the throw, so the bad shop keeps its null region only if its failed run
        // is undone. `tried` lies outside the database and keeps the attempt.
        records.update(shop, row, { region: 'north' });
        if (row.data.name === '坏店') throw new Error('the reason');
      },
    },
  });
  const database = new Database(':memory:');
  const store = new RecordStore(database, [region, shop], [rule]);
  store.create(region, {}, { uuid: 'north' });
  for (const name of ['一店', '坏店', '二店']) store.create(shop, { name });
  const unsettled = () => store.all(shop, { region: { isnull: true } }).map(({ data }) => data.name);

  assert.deepEqual(unsettled(), ['坏店']);
  const { revision } = database;
  // Moving the clock forward and back brings no new attempt while the data is unchanged: each shop
  // was tried once, the revision stands still and the error was logged once.
  for (const span of [days(1), days(-2)]) {
    clock.advance(span);
    assert.deepEqual(unsettled(), ['坏店']);
  }
  assert.deepEqual([tried.splice(0), database.revision], [['一店', '坏店', '二店'], revision]);
  assert.equal(log.mock.callCount(), 1);
  assert.match(inspect(log.mock.calls[0].arguments[0]), /shop 2\b[^]*the reason/);

  store.create(shop, { name: '三店' });
  // Called directly, `settle` throws instead of logging and tries the failed shop each time. The
  // first call still settles the new shop after the bad one, hence the three attempts listed
  // below.
  for (let times = 0; times < 2; times += 1) assert.throws(() => store.settle(), /shop 2\b/);
  assert.deepEqual([tried, unsettled()], [['坏店', '三店', '坏店'], ['坏店']]);
  store.update(shop, { id: 2 }, { name: '好店' });
  store.settle();
  assert.deepEqual(unsettled(), []);
});

test('a related record is read anew after a write, and a configuration is made once', () => {
  const store = open();
  const [first] = store.all(car);
  // `first` was read before this write and is asked again after it, so a shop remembered from the
  // earlier call would show the old name.
  store.update(shop, store.related(first, 'shop', shop)!, { name: '新店' });
  assert.equal(store.related(first, 'shop', shop)!.data.name, '新店');
  assert.equal(store.ensure(car, { name: '样车' }).id, store.ensure(car, { name: '样车' }).id);
});
