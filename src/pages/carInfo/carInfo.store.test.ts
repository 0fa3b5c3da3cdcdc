/*
 * Checks the car info store against canned backend replies, and the choice of equipment tiles
 * directly. openInfo builds a page with a car and its configuration, and a test overrides just the
 * replies it cares about. The tests then dispatch actions and compare the state, the pages opened,
 * the messages shown and the arguments sent.
 */
import { openPage } from '../common/testing/testPage';
import type { Reply } from '../common/testing/testProxy';
import { carInfoStore } from './carInfo.store';
import { highlights, itemsOf, safetyItems } from './equipment';

/**
 * The status is not `key_1`, so the booking test also shows that this page books a car of another
 * status.
 */
const car = { id: 3, uuid: 'car', data: { car_status: 'key_2' } };
const config = { id: 4, uuid: 'config', data: { key1: true, key15: true, save2: 1 } };
/**
 * `replies` is spread last, so a test's own reply replaces the default of the same name.
 */
const openInfo = (replies: Record<string, Reply> = {}, isLoggedIn = true) =>
  openPage(carInfoStore, {
    replies: { 'car_info_admin.list': { objects: [car] }, 'car_config_admin.list': { objects: [config] }, ...replies },
    query: { car_uuid: 'car' },
    isLoggedIn,
  });

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test('the car shows without its other records', async () => {
  const offline = () => new Error('offline');
  const broken = { 'car_detail_info_admin.list': offline, 'qoruser_member_web.get_create_member': offline };
  const { store, state } = openInfo(broken);
  await store.dispatch('onLoad');
  expect(state).toMatchObject({ isReady: true, hasFailed: false, carData: car, carDetail: null, carConfig: config });
  expect(state.hasGaps).toBe(true);

  // Here the car itself fails: the page still becomes ready, but with `hasFailed` set and no car.
  const without = openInfo({ 'car_info_admin.list': offline });
  await without.store.dispatch('onLoad');
  expect(without.state).toMatchObject({ isReady: true, hasFailed: true, carData: null });
});

const order = { context: { eventData: 'buy_car', eventData2: 'car' } };

test('booking takes a login, whatever has become of the car; customer service does not', async () => {
  // The company's own note of it may fail.
  const page = openInfo({ 'clue_track_admin.create': new Error('offline') }, false);
  await page.store.dispatch('onLoad');
  await page.store.dispatch('topage', order);
  await page.store.dispatch('topage', { context: { eventData: 'qorsts_support', eventData2: 'car' } });
  expect(page.opened).toEqual(['feature-login', 'qorsts_support car_uuid=car']);
  expect(page.kwargsOf('clue_track_admin.create')).toEqual([]);

  // The same page goes on after the login, so the first attempt must have left nothing behind that
  // blocks the second.
  page.isLoggedIn = true;
  await page.store.dispatch('topage', order);
  expect(page.kwargsOf('clue_track_admin.create')).toEqual([
    { formData: { customer_uuid: 'member', car_info_uuid: 'car', source: 'key_0' } },
  ]);
  expect(page.opened.at(-1)).toBe('buy_car car_uuid=car');
});

test('without its member a booking stops', async () => {
  // onLoad is not dispatched here, so the member is first asked for by the booking itself.
  const page = openInfo({ 'qoruser_member_web.get_create_member': { status: 'error' } });
  await expect(page.store.dispatch('topage', order)).rejects.toThrow();
  expect([page.opened, page.said, page.kwargsOf('clue_track_admin.create')]).toEqual([[], ['加载失败'], []]);
});

test('a tile for each flag that is set, in the order of the list', () => {
  const flags = (items: { flag: string }[]) => items.map(({ flag }) => flag);
  // Sets `key1` to `key33`. The 32 tiles expected below are one fewer, since `key15` belongs to no
  // highlight, as a later check shows.
  const all = { data: Object.fromEntries(Array.from({ length: 33 }, (_, index) => [`key${index + 1}`, true])) };
  expect(itemsOf(highlights, all.data)).toHaveLength(32);
  // Any truthy value counts as set, so 'yes' and 1 give tiles while 0, '' and null do not. `key33`
  // is given first but comes out last, so the order is that of the list.
  expect(flags(itemsOf(highlights, { key33: 'yes', key2: 1, key1: 0, key3: '', key4: null }))).toEqual([
    'key2',
    'key33',
  ]);
  expect(itemsOf(highlights, { key15: true })).toEqual([]);
  expect(itemsOf(safetyItems, null)).toEqual([]);
  // A Set drops duplicates, so a caption used twice, even across the two lists, would lower the
  // count.
  expect(new Set([...highlights, ...safetyItems].map(({ caption }) => caption)).size).toBe(43);
});
