/*
 * Drives the stores of the choosing page and the comparison page without drawing them. `openPage`
 * answers calls with prepared replies and records calls, messages and opened pages. The global
 * `uuids` joins the two stores: the first test checks what is written there, later ones write it
 * themselves. Each test opens its own page, so nothing carries over in the store's state.
 */
import { openPage } from '../common/testing/testPage';
import { chooseCarsStore } from './chooseCars.store';
import { comparisonStore } from './comparison.store';

const favourites = ['a', 'b', 'c'].map((uuid, id) => ({ id, data: { car_info_uuid: uuid } }));
/**
 * Car `c` has no details, which must give null. The others have a second entry without data, so
 * reading any but the first would fail.
 */
const cars = ['a', 'b', 'c'].map((uuid, id) => ({
  id,
  uuid,
  data: { tomany__car_detail_info__car_info_uuid: uuid === 'c' ? [] : [{ id, data: { name: uuid } }, { id: 9 }] },
}));
const listFavourites = 'collect_vehicle_admin.list';
const listCars = 'car_info_admin.list';
const start = { context: { eventData: 'comparison_detail' } };

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test('two cars or more are handed over in the order of the list', async () => {
  const { store, state, vyk, said, opened } = openPage(chooseCarsStore, {
    replies: { [listFavourites]: { objects: favourites } },
  });
  const tap = (id: number) => store.dispatch('选择车辆', { context: { eventData: id } });
  await store.dispatch('onLoad');
  await tap(2);
  await store.dispatch('topage', start);
  // One tick is too few: there is a message, and no page opens.
  expect([said, opened]).toEqual([['请至少选择两辆车进行对比'], []]);
  await tap(0);
  await tap(1);
  // The second tap takes the tick off again, so `b` is not handed over.
  await tap(1);
  await store.dispatch('topage', start);
  expect([vyk.getGlobalLocals('uuids'), opened]).toEqual([['a', 'c'], ['comparison_detail']]);
  // A reload would clear the ticks, so finding them below proves that coming back did not load
  // again.
  await store.dispatch('onShow');
  expect(state.collectData?.map(({ data }) => data.check)).toEqual([true, false, true]);
});

test('the choice that was opened before a login loads when it is shown after it', async () => {
  const page = openPage(chooseCarsStore, {
    replies: { [listFavourites]: { objects: favourites } },
    isLoggedIn: false,
  });
  // Both are started before either has finished, as when a page opens.
  await Promise.all([page.store.dispatch('onLoad'), page.store.dispatch('onShow')]);
  expect(page.state).toMatchObject({ isReady: true, collect: false, collectData: [] });
  await page.store.dispatch('onShow');
  // Without a login `onShow` does nothing, so the login page was opened once, by the first load.
  expect([page.calls, page.opened]).toEqual([[], ['feature-login']]);
  page.isLoggedIn = true;
  await page.store.dispatch('onShow');
  expect(page.state.collectData).toHaveLength(3);
});

test('the columns are those of the cars above them, in both views', async () => {
  const { store, state, vyk, kwargsOf } = openPage(comparisonStore, { replies: { [listCars]: { objects: cars } } });
  // The order differs from that of the reply on purpose: the columns follow the reply, so `a` is
  // on the left.
  vyk.setGlobalLocals('uuids', ['c', 'a', 'b']);
  await Promise.all([store.dispatch('onLoad'), store.dispatch('onShow')]);
  // One entry means one call, although `onLoad` and `onShow` ran together.
  expect(kwargsOf(listCars).map(({ filters }) => filters)).toEqual([{ uuid__in: ['c', 'a', 'b'] }]);
  expect(state).toMatchObject({ isReady: true, mark: 0, leftData: cars[0], rightData: cars[1] });
  expect([state.leftDetailData?.data.name, state.rightDetailData?.data.name]).toEqual(['a', 'b']);
  for (const action of ['展示信息', '展示详情信息'] as const) {
    await store.dispatch(action, { data: { detail: { current: 1 } } });
    expect(state).toMatchObject({ mark: 1, leftData: cars[1], rightData: cars[2], rightDetailData: null });
    // With three cars, place 2 is the last; place 3 has no car, so the right side becomes null.
    await store.dispatch(action, { data: { detail: { current: 2 } } });
    expect(state).toMatchObject({ leftData: cars[2], rightData: null, leftDetailData: null });
  }
});

test('without cars to compare there is no call, and a failed one is made up for', async () => {
  // With no `uuids` handed over, the store sets `[]` without a call, so the prepared error is
  // never met.
  const page = openPage(comparisonStore, { replies: { [listCars]: new Error('offline') } });
  await page.store.dispatch('onLoad');
  expect([page.calls, page.state.isReady, page.state.carData]).toEqual([[], true, []]);

  const other = openPage(comparisonStore, { replies: { [listCars]: new Error('offline') } });
  other.vyk.setGlobalLocals('uuids', ['a', 'b']);
  await other.store.dispatch('onLoad');
  // A null `carData` is what tells `onShow` to load again; `[]` would not.
  expect(other.state).toMatchObject({ isReady: true, carData: null });
  Object.assign(other.replies, { [listCars]: { objects: cars } });
  await other.store.dispatch('onShow');
  expect(other.state.carData).toHaveLength(3);
});

// The tops are written out instead of read from `sectionTops`, so a change there has to be made
// here, too.
test.each([
  ['key_0', 0],
  ['key_1', 190],
  ['key_2', 500],
])('the section %s begins at %i', async (section, top) => {
  const { store, state } = openPage(comparisonStore);
  await store.dispatch('修改top', { data: section });
  expect(state.top).toBe(top);
});
