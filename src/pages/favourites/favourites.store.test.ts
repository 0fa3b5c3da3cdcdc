/*
 * Runs the favourites store on a fake page whose server replies are set by method name, then
 * checks the state, the calls sent and the messages said. Most cases go through onShow, as that is
 * where the member becomes known. They cover filtering by tab, logging out, failing calls, answers
 * that come out of order and repeated taps on a heart.
 */
import { openPage } from '../common/testing/testPage';
import { favouritesStore } from './favourites.store';

const kept = [
  { id: 1, data: { car_info_uuid: 'a' } },
  { id: 2, data: { car_info_uuid: 'b' } },
];
const list = 'collect_vehicle_admin.list';
const remove = 'collect_vehicle_admin.delete';
const tapHeart = { context: { eventData: kept[0] } };

test('a member sees their favourites, by status, beside hot cars', async () => {
  const page = openPage(favouritesStore, { replies: { [list]: { objects: kept } } });
  await page.store.dispatch('onShow');
  expect(page.state).toMatchObject({ isReady: true, isCar: true, collect: true, collectData: kept });

  page.store.commit('setState', { 'state.formData.data__car_status': 'key_2' });
  await page.store.dispatch('获取用户收藏信息');
  expect(page.kwargsOf(list).map(({ filters }) => filters)).toEqual([
    { data__car_status: '', data__member_uuid: 'member' },
    { data__car_status: 'key_2', data__member_uuid: 'member' },
  ]);
  expect(page.kwargsOf('car_info_admin.list')[0].filters).toEqual({ data__is_hot: true, data__car_status: 'key_1' });
});

test('without a member nothing is listed or removed, and a logout empties the list', async () => {
  const page = openPage(favouritesStore, { replies: { [list]: { objects: kept } } });
  await page.store.dispatch('onShow');
  page.isLoggedIn = false;
  // Empties the record in place, so that the check below counts just the second show and the tap.
  page.calls.length = 0;
  await page.store.dispatch('onShow');
  await page.store.dispatch('取消收藏', tapHeart);
  expect(page.state).toMatchObject({ collect: false, collectData: [], member: null });
  expect(page.calls.map(({ method }) => method)).toEqual(['car_info_admin.list']);
  expect(page.opened).toEqual(['feature-login']);
});

test('a failed call leaves what is shown, and takes nothing else with it', async () => {
  const failure = { [list]: new Error('offline') };
  const page = openPage(favouritesStore, { replies: failure });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await page.store.dispatch('onShow');
  // The favourites are null, not [], because none were ever loaded, while the hot cars still came.
  expect(page.state).toMatchObject({ isReady: true, isCar: true, collectData: null, carItem: [] });

  // The replies change on the same page, so the store still holds the state and filters of the
  // failed load.
  Object.assign(page.replies, { [list]: { objects: kept } });
  await page.store.dispatch('onShow');
  Object.assign(page.replies, { ...failure, 'car_info_admin.list': new Error('offline') });
  await page.store.dispatch('onShow');
  expect(page.state).toMatchObject({ isCar: true, isCarMore: true, collectData: kept });
});

test('the answer for a tab that was left is dropped', async () => {
  // Holds the resolver of each list request in the order sent, so the test can answer them in
  // reverse.
  const answers: ((rows: object) => void)[] = [];
  const page = openPage(favouritesStore, { replies: { [list]: () => new Promise((answer) => answers.push(answer)) } });
  // onShow is not run here, so the member's uuid is put into the filters by hand; without one no
  // request would go out.
  page.store.commit('setState', { 'state.formData.data__member_uuid': 'member' });
  const first = page.store.dispatch('获取用户收藏信息');
  page.store.commit('setState', { 'state.formData.data__car_status': 'key_4' });
  const second = page.store.dispatch('获取用户收藏信息');
  answers[1]({ objects: [] });
  // The older answer comes last; if it were applied, two favourites would stand under a tab that
  // has none.
  answers[0]({ objects: kept });
  await Promise.all([first, second]);
  expect(page.state.collectData).toEqual([]);
});

test('while one favourite is being removed, the heart of another is heard', async () => {
  const page = openPage(favouritesStore, { replies: { [list]: { objects: kept } } });
  await page.show();
  await Promise.all(kept.map((favourite) => page.fire('取消收藏', favourite)));
  expect(page.kwargsOf(remove)).toEqual([{ id: 1 }, { id: 2 }]);
});

test('a favourite is removed once, and a refusal says why', async () => {
  const page = openPage(favouritesStore, { replies: { [list]: { objects: kept } } });
  await page.store.dispatch('onShow');
  await Promise.all([page.store.dispatch('取消收藏', tapHeart), page.store.dispatch('取消收藏', tapHeart)]);
  expect(page.kwargsOf(remove)).toEqual([{ id: 1 }]);
  // One listing is from onShow and one is the reload after the removal; the second tap adds none.
  expect(page.kwargsOf(list)).toHaveLength(2);
  // A refusal is a reply with an error status, not a rejected call, and it brings up the fallback
  // text.
  Object.assign(page.replies, { [remove]: { status: 'error' } });
  await page.store.dispatch('取消收藏', tapHeart);
  expect(page.said).toEqual(['已取消收藏', '提示: 操作错误(action32)']);
});
