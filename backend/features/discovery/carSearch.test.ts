/*
 * Tests the car search, the tree of its conditions and the list of promoted cars against the
 * sample stock. What a search should find is worked out here from the cars' own data, with plain
 * comparisons that don't use the filters of conditions.ts. A wrong unit, bound or key there shows
 * up as a difference between the two. Further tests cover input that matches nothing, input that
 * is too long, and paging.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Row } from '../../records/index.ts';
import type { Answer } from '../../sample/person.ts';
import { groups } from './conditions.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { carTable } from '../cars/tables.ts';
import { regionTable } from '../regions/tables.ts';

type ShownCar = Row<Answer>;

const { records, guest, staff } = openTestBackend();
/**
 * The stock to compare with comes from the general car list. The search adds the same key_1
 * condition by itself.
 */
const onSale: ShownCar[] = guest.run('car_info_admin.list', { filters: { data__car_status: 'key_1' } }).objects;
/**
 * The high limit puts all matches on one page, and the order by id makes the results comparable.
 * `more` can override both.
 */
const search = (filters: object, more: object = {}): ShownCar[] =>
  guest.run('car_complex_query', { filters, limit: 9999, offset: 0, order_by: ['id'], ...more }).objects;

const lhasa = records.find(regionTable, { regions_id: '540100' })!.uuid;
/**
 * Each case has a form key, a value and the test that a fitting car passes. Where the value is a
 * key such as key_5, the test reads the displayed caption, so a caption that moved within its list
 * is noticed.
 */
const cases: [key: string, value: string, fits: (car: ShownCar['data']) => boolean][] = [
  ['brand_id', '101', (car) => car.brand_uuid__toone.data.brand_name === '霁川'],
  ['series_id', '2001', (car) => car.series_uuid__toone.data.name === '晴岚'],
  ['search_name', '晴岚', (car) => car.name.includes('晴岚')],
  ['city_uuid', lhasa, (car) => car.city_regions_uuid__toone.data.name === '拉萨市'],
  ['car_type', 'key_0', (car) => car._car_type_display === '新车'],
  ['priceType', '5-8', (car) => car.price >= 50000 && car.price < 80000],
  ['firstPriceType', '10-', (car) => car.first_price >= 100000],
  ['monthPriceType', '1-2', (car) => car.month_price >= 1000 && car.month_price < 2000],
  ['scaleType', 'key_5', (car) => car._car_scale_display === 'SUV'],
  ['zwsType', '7', (car) => car.seats === 7],
  ['carAgeType', '3-5', (car) => car.car_age >= 3 && car.car_age < 5],
  ['mileageType', '1-3', (car) => car.mileage >= 10000 && car.mileage < 30000],
  ['instalmentType', 'false', (car) => !car.instalment],
  ['transferType', '3-', (car) => car.transfer_num >= 3],
  ['energyType', 'key_2', (car) => car._energy_type_display === '纯电动'],
  ['bsxType', 'key_0', (car) => car._gearbox_display === '手动'],
  ['effluentType', 'key_2', (car) => car._emission_display === '国六'],
  ['qgsType', '6', (car) => car.cylinders === 6],
  ['yearType', '2024', (car) => car.models_uuid__toone.data.name.startsWith('2024款')],
  ['colorType', '白', (car) => car.car_color === '珍珠白'],
];

test('every key of the search form leaves exactly the cars that fit it', () => {
  for (const [key, value, fits] of cases) {
    const expected = onSale.filter(({ data }) => fits(data)).map(({ id }) => id);
    const found = search({ [key]: value }).map(({ id }) => id);
    // A value that fits no car, or all of them, would prove nothing: a search that ignored the key
    // could then pass as well.
    assert.ok(expected.length > 0 && expected.length < onSale.length, `${key}: the stock can't tell`);
    // The comparison function is needed because a plain `sort` orders numbers as text, with 10
    // before 9.
    assert.deepEqual(
      found,
      expected.sort((one, other) => one - other),
      key,
    );
  }
});

test('every option of the conditions has cars, and the ranges of a category share none', () => {
  // The ranges of these categories cover their whole field, so their counts must add up to the
  // stock. A car in two ranges would raise the sum, and a car in none would lower it. Categories
  // such as seats or cylinders list chosen values and needn't cover everything.
  const ranged = ['carPrice', 'firstPrice', 'monthPrice', 'carAge', 'carMileage', 'carTransfer'];
  for (const { code, formKey, options } of groups.flatMap(({ categories }) => categories)) {
    const counts = options.map(({ value }) => search({ [formKey]: value }).length);
    options.forEach(({ name }, index) => assert.ok(counts[index] > 0, `${name}: no car`));
    if (ranged.includes(code))
      assert.equal(
        counts.reduce((sum, count) => sum + count, 0),
        onSale.length,
        code,
      );
  }
});

test('the tree numbers its options after their category and gives the codes and values of the form', () => {
  const tree = guest.run('search_condition').data;
  const ids = new Set<number>();
  for (const group of tree) {
    for (const category of group.item) {
      for (const option of category.item) {
        // Option 1002003 is the fourth of category 1002. This holds as long as a category has
        // fewer than 1000 options.
        assert.equal(Math.floor(option.id / 1000), category.id);
        // An empty `data2` would set no condition when it comes back in the form. The value '0' of
        // the transfers passes, being a non-empty string.
        assert.ok(option.data && option.data2);
        ids.add(option.id);
      }
      ids.add(category.id);
    }
    ids.add(group.id);
  }
  // Counts the ids in the serialized tree. The set drops repeats, so equal numbers mean that
  // groups, categories and options share none.
  const nodes = JSON.stringify(tree).match(/"id":/g)!;
  assert.equal(ids.size, nodes.length, 'an id comes twice');
});

test('conditions, words and the city narrow together', () => {
  // The words are split at any white space and must all match: 霁川 through the name or brand, and
  // "suv" through the class, whose caption is compared in upper case. The empty `energyType` sets
  // no condition.
  const found = search({ search_name: ' 霁川  suv ', priceType: '10-15', city_uuid: lhasa, energyType: '' });
  const expected = onSale.filter(({ data }) => {
    const here = data.city_regions_uuid === lhasa && data.price >= 100000 && data.price < 150000;
    return here && data.name.startsWith('霁川') && data._car_scale_display === 'SUV';
  });
  assert.deepEqual(found.map(({ uuid }) => uuid).sort(), expected.map(({ uuid }) => uuid).sort());
});

test('what names nothing finds nothing, instead of everything or an error', () => {
  // An unknown brand or series gives an empty list of uuids, which no car is in. The bad price is
  // no option of its category, so the answer is an empty page without a query. The percent sign
  // counts as an ordinary character, not as a wildcard.
  for (const form of [
    { brand_id: '999' },
    { series_id: 'x' },
    { priceType: "5' OR 1=1" },
    { search_name: '%' },
    { search_name: '没有这台车' },
  ]) {
    assert.deepEqual(search(form), [], JSON.stringify(form));
  }
});

test('a search that nobody would type is refused', () => {
  const ask = (filters: object, order_by: string[] = []) =>
    guest.attempt('car_complex_query', { filters, order_by }).message;
  assert.equal(ask({ search_name: 'a '.repeat(20_000) }), '搜索内容过长，请缩短后再试');
  assert.equal(ask({}, Array(3000).fill('id')), '排序条件过多');
  // The general list takes filters that don't pass through the search form, so it needs a limit of
  // its own.
  const named = { filters: { data__name__icontains: 'a'.repeat(60_000) } };
  assert.equal(guest.attempt('car_info_admin.list', named).message, '搜索内容过长，请缩短后再试');

  // Whether it is a number must not take time that grows with the square of its length.
  const start = performance.now();
  assert.equal(guest.attempt('car_info_admin.list', { limit: `${'1'.repeat(200_000)}x` }).status, 'error');
  assert.ok(performance.now() - start < 2000);
});

test('a page of the list says where it begins and how many cars there are', () => {
  // Cars of equal price follow by id, which keeps the pages stable. An offset of 10 with a limit
  // of 5 gives places 10 to 14 of the sorted stock, while `total_count` still counts all matches.
  const page = guest.run('car_complex_query', {
    filters: {},
    limit: 5,
    offset: 10,
    order_by: ['-data__price__float', 'id'],
  });
  assert.deepEqual(page.meta, { offset: 10, total_count: onSale.length });
  const prices = onSale.map(({ data }) => data.price).sort((one, other) => other - one);
  assert.deepEqual(
    page.objects.map(({ data }: ShownCar) => data.price),
    prices.slice(10, 15),
  );
});

test('only cars on sale are promoted', () => {
  const [first] = guest.run('promo_car_admin.list', { limit: 1 });
  const car = records.get(carTable, first.car_info_uuid)!;
  const ofCar = { filters: { data__car_info_uuid: car.uuid, data__is_join: true } };
  // The entries are flat: `car_price` stands beside `id` and not under `data`.
  assert.equal(guest.run('promo_car_admin.list', ofCar)[0].car_price, car.data.price);
  // Only the car's status changes. The promotion still has `is_join` set, so its absence
  // afterwards comes from the check of the car.
  staff.run('car_info_admin.update', { id: car.id, formData: { car_status: 'key_2' } });
  assert.deepEqual(guest.run('promo_car_admin.list', ofCar), []);
});
