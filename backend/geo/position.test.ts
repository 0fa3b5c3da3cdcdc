/*
 * Checks the bundled area tree and the position functions against known places, with no map
 * service involved.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { areaTree } from './areaTree.ts';
import { findDistrict, toChineseMap } from './position.ts';

test('every district of the area tree has a six-digit code within its city', () => {
  const cities = areaTree().flatMap(({ children = [] }) => children);
  // A city without `children` is listed itself, so it fails the test instead of passing for want
  // of districts.
  const odd = cities.flatMap(
    (city) => city.children?.filter(({ code }) => !/^\d{6}$/.test(code) || !code.startsWith(city.code)) ?? [city],
  );
  assert.deepEqual(odd, []);
});

test('a point is found in the city around it', () => {
  assert.deepEqual(findDistrict([30.228067, 120.1256272]), {
    adcode: '330106',
    province: '浙江省',
    city: '杭州市',
    district: '西湖区',
  });
  // The nearest centre is 310118, at about 0.034 squared degrees against 0.039 for 310117; its
  // city then goes by the province's name.
  assert.equal(findDistrict([31, 121]).city, '上海市');
  assert.equal(findDistrict([29.65, 91.1]).adcode, '540102');
});

test('satellite coordinates move by a few hundred metres in China only', () => {
  const [latitude, longitude] = toChineseMap([39.908823, 116.39747]);
  // 1e-5 of a degree is about a metre, far less than the shift itself.
  assert.ok(
    Math.abs(latitude - 39.910227) < 1e-5 && Math.abs(longitude - 116.403714) < 1e-5,
    `${latitude}, ${longitude}`,
  );
  assert.deepEqual(toChineseMap([48.8566, 2.3522]), [48.8566, 2.3522]);
});
