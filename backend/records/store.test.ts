import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Database } from './database.ts';
import { bool, choice, defineTable, float, int, json, manytomany, siteuser, text, time, toone } from './schema.ts';
import { siteuserTable } from './siteusers.ts';
import { RecordStore } from './store.ts';

const shop = defineTable(
  'shop',
  { name: text, region: toone('region') },
  { tomany: [{ table: 'car', field: 'shop' }] },
);
const region = defineTable('region', { name: text, parent: toone('region') });
const car = defineTable('car', {
  name: text,
  price: float,
  seats: int,
  popular: bool,
  sold: time,
  state: choice('在售', '已售'),
  shop: toone('shop'),
  tags: manytomany('region'),
  seller: siteuser,
  extra: json,
});

function open() {
  const store = new RecordStore(new Database(':memory:'), [siteuserTable, region, shop, car]);
  const north = store.create('region', { name: '北' }, { uuid: 'north' });
  store.create('region', { name: '城', parent: north.uuid }, { uuid: 'city' });
  store.create('shop', { name: '一店', region: 'city' }, { uuid: 'shop-1' });
  const user = store.create('siteuser', { nickname: '小林', mobile: '13800001234', password_hash: 'x' });
  const rows = [
    {
      name: 'Alpha 100%',
      price: 9,
      seats: 5,
      popular: true,
      state: 'key_0',
      shop: 'shop-1',
      tags: ['north', 'city'],
      seller: user.id,
    },
    { name: 'beta_x', price: 10.5, seats: 7, popular: false, state: 'key_1', sold: '2025-03-01T10:00:00.000' },
    { name: "O'Hara", price: 100, tags: ['city'] },
  ];
  rows.forEach((row, index) =>
    store.create('car', row, { uuid: `car-${index + 1}`, created: `2025-01-0${index + 1}T23:59:59.999` }),
  );
  return store;
}

const idsOf = (kwargs: object) =>
  open()
    .list('car', kwargs)
    .objects.map(({ id }) => id);

const everything = [1, 2, 3];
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

const refused: object[] = [
  { filters: { "data__name') OR 1=1 --": 'x' } },
  { filters: { 'data__name__icontains); DROP TABLE car; --': 'x' } },
  { filters: { data__nothing: 1 } },
  { filters: { constructor: 'x' } },
  { filters: { data__price: { $gt: 0 } } },
  { order_by: ['id; DROP TABLE car'] },
  { order_by: ['data__name DESC, (SELECT 1)'] },
];

for (const kwargs of refused) {
  test(`refuses ${JSON.stringify(kwargs)}`, () => assert.throws(() => idsOf(kwargs), { name: 'InputError' }));
}

test('a page of a list repeats its offset and counts all rows', () => {
  const page = open().list('car', { limit: 1, offset: 1 });
  assert.deepEqual([page.objects.map(({ id }) => id), page.meta], [[2], { offset: 1, total_count: 3 }]);
});

test('a record carries its captions and its relations two levels deep', () => {
  const store = open();
  const { data } = store.get('car', 'car-1')!;
  assert.equal(data._state_display, '在售');
  assert.equal(data.shop__toone.data.region__toone.data.name, '城');
  assert.equal(data.shop__toone.data.region__toone.data.parent__toone, undefined);
  assert.deepEqual(
    data.tags__manytomany.map((tag: any) => tag.data.name),
    ['北', '城'],
  );
  assert.equal(data.seller__toone.nickname, '小林');
  const cars = store.get('shop', 'shop-1')!.data.tomany__car__shop;
  assert.deepEqual(
    cars.map((row: any) => row.data.name),
    ['Alpha 100%'],
  );
});

test('a list that everybody may read shows neither numbers nor secrets of its people', () => {
  assert.doesNotMatch(JSON.stringify(open().list('car')), /13800001234|password_hash/);
});

test('a record can be sent back as it was read, and keeps what was not sent', () => {
  const store = open();
  const read = store.get('car', 'car-1')!;
  store.update('car', read.id, { ...read.data, price: '8.5' });
  store.update('car', read.id, { seats: 4 });
  const { price, seats, name, shop: where } = store.read('car', 'id', read.id)!.data;
  assert.deepEqual([price, seats, name, where], [8.5, 4, 'Alpha 100%', 'shop-1']);
  assert.equal(
    Object.keys(store.read('car', 'id', read.id)!.data).some((key) => key.includes('__')),
    false,
  );
});

const badInput = [
  { price: 'cheap' },
  { seats: 1.5 },
  { state: 'key_9' },
  { shop: { uuid: 'x' } },
  { tags: 'north' },
  { sold: 'soon' },
  { colour: 'red' },
];

for (const data of badInput) {
  test(`does not keep ${JSON.stringify(data)}`, () => {
    const store = open();
    assert.throws(() => store.create('car', data), { name: 'InputError' });
    assert.equal(store.list('car').objects.length, 3);
  });
}
