/*
 * Checks the place searches and geo tools through a guest's calls to a test backend. The made-up
 * places depend only on where they lie, so the tests compare whole answers instead of loose
 * shapes.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { metresBetween } from '../../geo/position.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';

interface Found {
  id: string;
  title: string;
  city?: string;
  location: { lat: number; lng: number };
  _distance: number;
}

const { guest } = openTestBackend();
const home = '29.660361,91.132212';
/**
 * Unwraps both levels of `data` that `answer` puts around the places.
 */
const search = (method: string, kwargs: object): Found[] =>
  guest.run(`qorlbs_tencent_search.${method}`, { ...kwargs }).object.data.data;
const around = (point: string, radius: number) =>
  search('surround_recommend_explore', { boundary: `nearby(${point},${radius},1)`, page_size: 20 });

test('the same point has the same places, within radius and page; another point has others', () => {
  const places = around(home, 1000);
  assert.equal(places.length, 20);
  // Both lists run from the nearest outwards and stop at 20, so the narrow search must equal the
  // start of the wide one.
  assert.deepEqual(
    around(home, 150),
    places.filter(({ _distance }) => _distance <= 150),
  );
  assert.ok(around('29.68,91.15', 1000).every(({ id }) => !places.some((place) => place.id === id)));
});

test('several eateries stand within sight of the nearest, and nonsense finds nothing', () => {
  const boundary = `nearby(${home},1000,1)`;
  const [first, ...others] = search('surround_search', { keyword: '美食', boundary }).map(({ location }) => location);
  // A food street holds 4 or 5 eateries, each at most 0.13 of a block from its middle. With blocks
  // of about 167 metres, two of them are at most some 43 metres apart, which is under 50.
  assert.ok(others.filter(({ lat, lng }) => metresBetween([lat, lng], [first.lat, first.lng]) < 50).length >= 3);
  assert.deepEqual(search('surround_search', { keyword: 'qwzx', boundary }), []);
});

test('suggestions keep to the city that is named', () => {
  const places = search('suggestion', { keyword: '酒店', region: '成都市', location: home, page_size: 3 });
  // A title ends in its kind, so the last two characters show what was matched.
  assert.deepEqual(
    places.map(({ title, city }) => [title.slice(-2), city]),
    Array(3).fill(['酒店', '成都市']),
  );
});

test('a malformed area or point is refused with a message', () => {
  // The swapped point fails because 91.1, read as a latitude, is beyond 85.
  for (const [method, kwargs, message] of [
    ['search.surround_search', { keyword: '美食', boundary: 'nearby(undefined,91,1000,1)' }, /搜索范围/],
    ['search.surround_recommend_explore', { boundary: `nearby(${home},900000,1)` }, /半径/],
    ['search.suggestion', { keyword: '美食', location: '91.1,29.6' }, /坐标/],
    ['address.inverse_analysis', { location: 'here' }, /坐标/],
  ] as const) {
    assert.match(guest.attempt(`qorlbs_tencent_${method}`, kwargs).message, message);
  }
});

test('the geo tools answer from the known areas', () => {
  const tool = (name: string, kwargs: object) => guest.run(`qzapi__ptools_lbs.${name}`, { ...kwargs }).object;
  // One degree along a meridian: 6371000 × π / 180 is about 111195 metres.
  assert.equal(tool('distance', { from: [30, 91], to: [31, 91] }).distance, 111195);
  assert.equal(tool('geocoder', { address: '拉萨市城关区云杉路18号' }).ad_info.adcode, '540102');
  // The id goes in as a number, while `idOf` compares six-character text.
  assert.equal(tool('region', { id: 110000 })[0].id, '110100');
  assert.deepEqual(tool('region', { keyword: '北京' }), [{ id: '110000', name: '北京市' }]);
});
