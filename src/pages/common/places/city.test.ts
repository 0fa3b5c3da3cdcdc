/*
 * Checks how long a kept position answers for the device, and what findLocatedCity returns and
 * stores when locating succeeds, is refused or fails. The page's location and fetch calls are
 * replaced, while its storage is used as openPage supplies it, so a test can read back what was
 * kept.
 */
import { defineStore } from '../../../runtime/store';
import { findLocatedCity, isFresh, type CachedPosition } from './city';
import { openPage } from '../testing/testPage';

/**
 * The offset is explicit because the kept times below carry none: they must be read as +08:00
 * wherever the test runs.
 */
const NOON = Date.parse('2026-03-01T12:00:00.000+08:00');
const HALF_HOUR = 30 * 60 * 1000;

// The limit is inclusive: a position of 12:00:00.000 still counts at 12:30:00.000 and is stale one
// millisecond later. With .068 the limit moves to 12:30:00.068, so dropping the fraction would
// fail that row.
test.each<[time: string, later: number, fresh: boolean]>([
  ['2026-03-01T12:00:00.000', HALF_HOUR, true],
  ['2026-03-01T12:00:00.000', HALF_HOUR + 1, false],
  ['2026-03-01T12:00:00.068', HALF_HOUR + 68, true],
  ['2026-03-01T12:00:00', HALF_HOUR, true],
])('a position of %s read %i ms after noon is fresh: %s, in any zone', (time, later, fresh) => {
  expect(isFresh({ time } as Parameters<typeof isFresh>[0], NOON + later)).toBe(fresh);
});

/**
 * These coordinates differ from the device's 30.2 and 120.1, so the expectations show which pair
 * ends up where.
 */
const place = {
  address: '解放路 1 号',
  location: { lat: 30.23, lng: 120.13 },
  ad_info: { adcode: '330106', province: '浙江省', city: '杭州市', district: '西湖区' },
};

/**
 * The place is sent even with status "error", so the status alone has to make the lookup fail.
 */
function openOnDevice(position: object, status = 'success') {
  const { vyk } = openPage(() => defineStore({}, {}));
  const asked: unknown[] = [];
  Object.assign(vyk, {
    getLocation: async () => position,
    fetch: async (_path: string, { location }: { location: number[] }) => {
      asked.push(location);
      return { data: { status, object: place } };
    },
  });
  return { vyk, asked };
}

test('a found position is kept for the next half hour', async () => {
  const { vyk, asked } = openOnDevice({ latitude: 30.2, longitude: 120.1 });
  expect(await findLocatedCity(vyk)).toEqual({
    code: '330100',
    name: '杭州市',
    longitude: '120.13',
    latitude: '30.23',
  });
  // The device's own point is stored, longitude first, although the backend is asked with latitude
  // first.
  expect(await vyk.getStorage('position')).toMatchObject({
    type: 'qposition',
    longitude_latitude: '120.1,30.2',
    adcode: '330106',
    city: '杭州市',
  });
  // The second answer comes from storage and so has no coordinates; the single entry in asked
  // proves that no second lookup ran.
  expect(await findLocatedCity(vyk)).toEqual({ code: '330100', name: '杭州市' });
  expect(asked).toEqual([[30.2, 120.1]]);
});

// A refusal resolves with an error status instead of rejecting, and the search ends before the
// backend is asked.
test('whoever refuses to be located is in no city, and nothing is kept', async () => {
  const { vyk, asked } = openOnDevice({ status: 'error', errMsg: 'getLocation:fail' });
  expect([await findLocatedCity(vyk), await vyk.getStorage('position'), asked]).toEqual([null, null, []]);
});

// The old entry is cleared before the device is asked, so it stays gone although the lookup then
// fails.
test('a stale position is forgotten, also when no new one can be had', async () => {
  const { vyk } = openOnDevice({ latitude: 30.2, longitude: 120.1 }, 'error');
  await vyk.setStorage('position', {
    time: '2020-01-01T00:00:00.000',
    adcode: '110101',
    city: '北京市',
  } as CachedPosition);
  expect(await findLocatedCity(vyk)).toBeNull();
  expect(await vyk.getStorage('position')).toBeNull();
});
