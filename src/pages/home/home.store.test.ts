/*
 * Runs the home store against a fake page whose server replies are given by method name. The tests
 * dispatch actions as the runtime would and then look at the state, the recorded calls, the
 * messages and the opened links. Replies can be exchanged halfway through a test, which lets one
 * page fail, recover and fail again. Several tests depend on the order in which answers arrive, so
 * they hold replies back or use fake timers.
 */
import { setLang } from '../../net/translations';
import type { DarurVykProxy } from '../../runtime/proxy';
import { openPage } from '../common/testing/testPage';
import { homeStore } from './home.store';

/**
 * For example, cars(2, 50) gives ids 50 and 51 with uuids car50 and car51.
 */
const cars = (count: number, first = 1) =>
  Array.from({ length: count }, (_, index) => ({ id: first + index, uuid: `car${first + index}`, data: {} }));
/**
 * Puts the asked city code into the uuid, so that a test can tell from the car query's filters
 * which city it was for.
 */
const regionOf = ({ filters }: { filters: Record<string, string> }) => ({
  objects: [{ id: 1, uuid: `region ${filters.data__regions_id}`, data: {} }],
});
/**
 * Holds exactly the methods that a first load without login calls; the first test compares the
 * calls with these keys. The menu record without data is there to be dropped.
 */
const replies = {
  'regions_admin.list': regionOf,
  'app_menu_admin.list': {
    objects: [
      { id: 1, data: { name: '二手车' } },
      { id: 2, data: null },
    ],
  },
  'qorads_group_web.list': { object: { data: { width: 960, height: 390 } } },
  'promo_car_admin.list': [{ id: 1 }],
  'car_info_admin.list': ({ limit }: { limit: number }) => ({ objects: cars(Math.min(limit, 7)) }),
};
/**
 * An Error as the reply makes the call fail.
 */
const offline = () => new Error('offline');
/**
 * Stores a city as chosen; the page notices it at its next load or show.
 */
const choose = (page: { vyk: DarurVykProxy }, code: string) => page.vyk.setStorage('city', { code, name: code });

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test('the first display asks for everything once, and for the cars of the chosen city', async () => {
  const page = openPage(homeStore, { replies, isLoggedIn: false });
  const load = page.store.dispatch('onLoad');
  // Comes while the load is still running and must add no requests of its own.
  await page.store.dispatch('onShow', { onShowType: 'init' });
  await load;
  expect(page.state).toMatchObject({ isReady: true, isCar: true, isLogin: false, adcode_item: { name: '拉萨市' } });
  expect(page.state.includes).toEqual({ slug: 'page1', style: { width: '960px', height: '390px' } });
  // Sorted but not made unique, so a method called twice would fail here as well.
  expect(page.calls.map(({ method }) => method).sort()).toEqual(Object.keys(replies).sort());
  expect(page.kwargsOf('car_info_admin.list')).toEqual([
    {
      aggs: {},
      limit: 3,
      offset: 0,
      filters: { data__city_regions_uuid: 'region 540100', data__car_status: 'key_1' },
      order_by: [],
    },
  ]);
  // The default city must not be stored as if the user had chosen it.
  expect(await page.vyk.getStorage('city')).toBeNull();
});

test.each(['handlePullRefresh', 'onShow'] as const)(
  'whatever fails leaves the rest of the page, until %s',
  async (way) => {
    const failing = Object.fromEntries(Object.keys(replies).map((method) => [method, offline]));
    const page = openPage(homeStore, { replies: { ...failing, 'qoruser_member_web.get_create_member': offline } });
    await choose(page, '110100');
    await page.store.dispatch('onLoad');
    // Promotions and menus end as empty lists, not null, so that the page stops waiting for them.
    expect(page.state).toMatchObject({
      isReady: true,
      isCar: true,
      hasFailed: true,
      isLogin: true,
      promo: [],
      menus: [],
    });

    // Changes the replies of the same page, so what follows is a recovery and not a fresh start.
    Object.assign(page.replies, replies);
    await page.store.dispatch(way, { onShowType: 'active' });
    expect(page.state).toMatchObject({ refresherTriggered: false, hasFailed: false, promo: [{ id: 1 }] });
    // The server has seven cars, but a page asks for three; of the two menu records only the one
    // with data counts.
    expect([page.state.carData.length, page.state.menus?.length, page.state.includes?.slug]).toEqual([3, 1, 'page1']);

    Object.assign(page.replies, failing);
    await page.store.dispatch('handlePullRefresh');
    // A refresh that fails keeps the cars already shown.
    expect(page.state).toMatchObject({ refresherTriggered: false, carData: cars(3) });
  },
);

test('a menu that takes too long is not waited for', async () => {
  jest.useFakeTimers();
  // This promise never settles, so onLoad doesn't finish either and can't be awaited below.
  const page = openPage(homeStore, { replies: { ...replies, 'app_menu_admin.list': () => new Promise(() => {}) } });
  void page.store.dispatch('onLoad');
  // 1000 ms is still under the store's limit of 1500 ms; the second step reaches 2000 ms and
  // passes it.
  await jest.advanceTimersByTimeAsync(1000);
  expect(page.state).toMatchObject({ isReady: false, isCar: true });
  await jest.advanceTimersByTimeAsync(1000);
  expect(page.state.isReady).toBe(true);
  // Later tests wait with the real setImmediate.
  jest.useRealTimers();
});

test('the list grows by three until it ends, and another city begins anew', async () => {
  const page = openPage(homeStore, { replies });
  await page.store.dispatch('onLoad');
  for (let end = 0; end < 4; end += 1) await page.store.dispatch('handleScrollToLower');
  // The load asks for 3 and two scrolls for 6 and 9. Only seven cars answer the 9, so the end is
  // reached and the other two scrolls ask nothing.
  expect(page.kwargsOf('car_info_admin.list').map(({ limit }) => limit)).toEqual([3, 6, 9]);
  expect(page.state).toMatchObject({ reachBottom: true, query: { limit: 9 } });

  Object.assign(page.replies, { 'car_info_admin.list': ({ limit }: { limit: number }) => ({ objects: cars(limit) }) });
  await choose(page, '310100');
  await page.store.dispatch('onShow', { onShowType: 'focus' });
  await page.store.dispatch('handleScrollToLower');
  // The limit of 9 is kept for the new city and the scroll adds 3. Had the end of the old list
  // still counted, the scroll would have asked nothing.
  expect(page.state.carData).toHaveLength(12);
});

test('a late answer for the city that was left changes nothing', async () => {
  const answers = new Map<string, (reply: object) => void>();
  // Leaves each car query open until the test answers it by its region.
  const later = ({ filters }: { filters: Record<string, string> }) =>
    new Promise((answer) => answers.set(filters.data__city_regions_uuid, answer as (reply: object) => void));
  const page = openPage(homeStore, { replies: { ...replies, 'car_info_admin.list': later } });
  const left = page.store.dispatch('onLoad');
  // Lets the pending promises run on until the car query has been sent.
  await new Promise(setImmediate);
  await choose(page, '440100');
  const shown = page.store.dispatch('onShow', { onShowType: 'focus' });
  await new Promise(setImmediate);
  answers.get('region 440100')!({ objects: cars(2, 50) });
  // The city that was left answers last, which is the order that could overwrite the newer cars.
  answers.get('region 540100')!({ objects: cars(3) });
  await Promise.all([left, shown]);
  expect(page.state).toMatchObject({ city_uuid: 'region 440100', carData: cars(2, 50) });
});

test('the language notice tells a failure as a failure', async () => {
  const page = openPage(homeStore, { replies });
  // Only zh-cn reaches the real setLang; for any other language the stub just hands back the code
  // and switches nothing.
  Object.assign(page.vyk, { setLang: (lang: string) => (lang === 'zh-cn' ? setLang(lang) : lang) });
  await page.store.dispatch('切换语言', { context: { eventData: 'bur' } });
  await page.store.dispatch('切换语言', { context: { eventData: 'zh-cn' } });
  expect(page.said).toEqual(['语言包加载失败，请稍后重试', '设置成功']);
});

test('a link names the list to come back to, and a car by its uuid', async () => {
  const page = openPage(homeStore, { replies });
  await page.store.dispatch('topage', { context: { eventData: 'search_page' } });
  await page.store.dispatch('topage', { context: { eventData: 'car_detail', eventData2: 'car1' } });
  // A link without a page opens nothing, hence only two entries below.
  await page.store.dispatch('topage', { context: {} });
  expect(page.opened).toEqual(['search_page page_name=page2', 'car_detail car_uuid=car1&page_name=page2']);
});

test('a login made on another page shows when the user comes back', async () => {
  const page = openPage(homeStore, { replies, isLoggedIn: false });
  await page.store.dispatch('onLoad');
  page.isLoggedIn = true;
  await page.store.dispatch('onShow', { onShowType: 'focus' });
  expect(page.state).toMatchObject({ isLogin: true, member: { uuid: 'member' } });
});

test('the menu is loaded again when somebody else is logged in, and only then', async () => {
  let loads = 0;
  // Each load gives the next id, so the id shown tells how often the menu was loaded.
  const menu = () => ({ objects: [{ id: (loads += 1), data: {} }] });
  const page = openPage(homeStore, { replies: { ...replies, 'app_menu_admin.list': menu } });
  await page.store.dispatch('onLoad');
  await page.store.dispatch('onShow', { onShowType: 'focus' });
  expect(page.state.menus).toMatchObject([{ id: 1 }]);

  // The login stays, but now belongs to another user id.
  jest.spyOn(page.vyk, 'getLoginSiteuserId').mockReturnValue(8);
  await page.store.dispatch('onShow', { onShowType: 'focus' });
  expect(page.state.menus).toMatchObject([{ id: 2 }]);
});
