/*
 * Tests the store of the car detail page through its actions, with scripted backend replies
 * instead of a network. openDetail builds a page around the one sample car; a test then dispatches
 * actions and checks the state, the requests sent, the pages opened and the messages said. Nothing
 * loads until onLoad is dispatched or the page is shown, so a test can change replies, login or
 * the handed car before that. Tests that depend on time or retries switch to fake timers and must
 * restore the real ones at the end.
 */
import { handOverCar } from '../common/cars/handedCar';
import type { Car } from '../common/records/records';
import { openPage } from '../common/testing/testPage';
import type { Reply } from '../common/testing/testProxy';
import { carDetailStore } from './carDetail.store';
import { planPrice } from './pricePlan';

const car = { id: 3, uuid: 'car', data: { price: 100000, car_status: 'key_1', _car_status_display: '在售中' } };
const failure = new Error('offline');
const offline = () => failure;

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

/**
 * The replies given by a test override the defaults one by one, but a given query replaces the
 * default as a whole, so an empty query means a link without a car. The car list reply also feeds
 * the recommendations, which is why the sample car can turn up there.
 */
const openDetail = (
  replies: Record<string, Reply> = {},
  more: { query?: Record<string, string>; isLoggedIn?: boolean } = {},
) =>
  openPage(carDetailStore, {
    replies: { 'car_info_admin.list': { objects: [car] }, 'promo_car_admin.list': [], ...replies },
    query: { car_uuid: 'car' },
    ...more,
  });

/** A backend that keeps favourites, and lets each write wait for `release`. */
function keepFavourites(kept: object[] = []) {
  let release = () => {};
  // The promise runs its callback at once, so release is already the real resolver when the object
  // below is built. Built earlier, it would hand out the empty placeholder.
  const released = new Promise<void>((resolve) => (release = resolve));
  // All three replies work on the same kept array, which the test can inspect too. The list
  // answers with a copy, so a later write does not change an answer already given.
  return {
    kept,
    release,
    replies: {
      'collect_vehicle_admin.list': () => ({ objects: [...kept] }),
      'collect_vehicle_admin.create': async ({ formData }: { formData: object }) => {
        // Holding the write here leaves time for further taps while the first is still under way.
        await released;
        kept.push({ id: 5, uuid: 'favourite', data: formData });
        return { status: 'success' };
      },
      'collect_vehicle_admin.delete': () => {
        kept.pop();
        return { status: 'success' };
      },
    },
  };
}

// The down payment is 10% for key_0, 20% for key_1 and 40% for key_3, and the monthly amount is
// based on the rest: 90000 gives 7745.98 and 60000 gives 5163.99 over the same stages. Unknown or
// empty keys give the same result as key_0, and a missing price counts as 0.
test.each([
  [100000, 'key_0', 'key_0', 10000, '7745.98'],
  [100000, 'key_3', 'key_0', 40000, '5163.99'],
  [100000, 'key_3', 'key_3', 40000, '1409.10'],
  [100000, 'key_1', 'key_2', 20000, '2433.75'],
  [100000, 'key_9', '', 10000, '7745.98'],
  [555, 'key_0', 'key_0', 55.5, '42.99'],
  [0, 'key_0', 'key_0', 0, '0.00'],
  [undefined, 'key_0', 'key_0', 0, '0.00'],
])('a price of %s with %s and %s', (price, ratio, stages, firstPrice, monthPrice) => {
  expect(planPrice(price, ratio, stages)).toEqual({ firstPrice, monthPrice });
});

// An entry in the promotion list is not enough; without a price it is ignored. The down payment of
// 10000 is 10% of the car's own 100000.
test.each([undefined, null, ''])('a promotion whose price is %j leaves the car its own', async (price) => {
  const { store, state } = openDetail({ 'promo_car_admin.list': [{ price, car_price: 100000 }] });
  await store.dispatch('onLoad');
  expect(state).toMatchObject({ isPromo: false, carPromo: null, carPrice: 100000, firstPrice: 10000 });
});

test('the plan starts from the promotion price, and follows the chips', async () => {
  // The second entry, with a price of 1, shows that the first one in the list is used.
  const { store, state } = openDetail({ 'promo_car_admin.list': [{ price: 50000, car_price: 60000 }, { price: 1 }] });
  await store.dispatch('onLoad');
  expect(state).toMatchObject({ isReady: true, isPromo: true, carPrice: 50000, firstPrice: 5000 });
  const choose = (eventData: string, eventData2: string) =>
    store.dispatch('计算车辆价格-首付&月供', { context: { eventData, eventData2 } });
  // With 40% down, 20000 of the 50000 is paid at once. The remaining 30000 is half of the 60000 in
  // the table above, so the month costs half of 1409.10, which is 704.55. The last tap has an
  // unknown kind and must change neither choice.
  await choose('key_3', 'ratio');
  await choose('key_3', 'stages');
  await choose('key_0', 'anything');
  expect(state).toMatchObject({ now_ratio: 'key_3', now_stages: 'key_3', firstPrice: 20000, monthPrice: '704.55' });
});

// Only the question for the car itself decides hasFailed. The other answers may all fail, and the
// visit is still recorded.
test('whatever else fails, the car shows with its price', async () => {
  const { store, state, kwargsOf } = openDetail({
    'car_detail_info_admin.list': offline,
    'promo_car_admin.list': offline,
    'app_guarantee_admin.list': offline,
    'collect_vehicle_admin.list': offline,
  });
  await store.dispatch('onLoad');
  expect(state).toMatchObject({ isReady: true, hasFailed: false, carData: car, carPrice: 100000, carDetail: null });
  expect(kwargsOf('browse_records_admin.create')).toHaveLength(1);
});

// Each row names one way to fill the gaps. The third does nothing but let ten seconds pass, so
// there the page has to ask again by itself.
test.each<[string, (page: ReturnType<typeof openDetail>) => unknown]>([
  ['another try', ({ fire }) => fire('onLoad')],
  ['a pull', ({ fire }) => fire('handlePullRefresh')],
  ['the network’s return', () => jest.advanceTimersByTimeAsync(10000)],
])('a car that was opened without a network says so, and %s completes it', async (_way, fill) => {
  jest.useFakeTimers();
  const page = openDetail();
  const { replies } = page;
  // The proxy answers any request name with a failure, so the page starts with nothing but the car
  // handed over before it is shown.
  page.replies = new Proxy({}, { get: offline });
  handOverCar(page.vyk, car as Car);
  await page.show();
  expect(page.state).toMatchObject({ isReady: true, hasGaps: true, carData: car, carMore: [], member: null });

  page.replies = { ...replies, 'car_detail_info_admin.list': { objects: [{ id: 1, data: {} }] } };
  // The filling is started but not awaited yet: under fake timers, anything it waits for moves on
  // only when the clock is advanced, and awaiting it first could hang.
  const filled = fill(page);
  await jest.advanceTimersByTimeAsync(1000);
  await filled;
  expect(page.state).toMatchObject({ hasGaps: false, refresherTriggered: false, carDetail: { id: 1 }, carMore: [car] });

  // Once complete, the page must fall silent: a further minute brings no request, and the two
  // rounds of loading leave a single visit record.
  const calls = page.calls.length;
  await jest.advanceTimersByTimeAsync(60000);
  expect([page.calls.length, page.kwargsOf('browse_records_admin.create').length]).toEqual([calls, 1]);
  jest.useRealTimers();
});

test('what the backend refuses for good is soon asked for no more', async () => {
  jest.useFakeTimers();
  const page = openDetail({ 'app_guarantee_admin.list': { status: 'error' } });
  await page.show();
  // An hour passes. Asking again every ten seconds would make 360 requests, so staying below 20
  // shows that the attempts thin out or stop.
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(page.kwargsOf('app_guarantee_admin.list').length).toBeLessThan(20);
  expect(page.kwargsOf('browse_records_admin.create')).toHaveLength(1);
  jest.useRealTimers();
});

// hasFailed tells a question that got no answer from an answer without a car. In all three cases
// the monthly price stays the number 0, the sign of a plan not worked out.
test.each([
  ['an unknown car', { 'car_info_admin.list': { objects: [] } }, { car_uuid: 'car' }, false],
  ['a link without a car', {}, {}, false],
  ['a failed question', { 'car_info_admin.list': offline }, { car_uuid: 'car' }, true],
])('%s shows no car, and counts no visit', async (_case, replies, query, hasFailed) => {
  const { store, state, kwargsOf } = openDetail(replies, { query: query as Record<string, string> });
  await store.dispatch('onLoad');
  expect(state).toMatchObject({ isReady: true, carData: null, hasFailed, monthPrice: 0 });
  expect(kwargsOf('browse_records_admin.create')).toEqual([]);
  if (!('car_uuid' in query)) expect(kwargsOf('car_info_admin.list')).toHaveLength(1); // the recommendations
});

test('the car from the list shows before any answer, but only on its own page', () => {
  for (const uuid of ['car', 'other']) {
    const { store, state, vyk } = openDetail();
    handOverCar(vyk, { ...car, uuid } as Car);
    // The load is deliberately not awaited, so the check sees the state before any reply can
    // arrive. A car handed over for another uuid must not appear, even briefly.
    void store.dispatch('onLoad');
    expect(state.carData?.uuid).toBe(uuid === 'car' ? 'car' : undefined);
  }
});

test('the first view of a day makes a record, a later one counts in it', async () => {
  // The clock stands at 16:05 UTC, which is 00:05 of the next day at UTC+8. The range and times
  // expected below lie on that next day, so a record built on the UTC day would fail.
  jest.useFakeTimers({ now: Date.parse('2025-03-07T16:05:09.123Z') });
  const first = openDetail();
  await first.store.dispatch('onLoad');
  expect(first.kwargsOf('browse_records_admin.list')[0].filters).toEqual({
    data__car_info_uuid: 'car',
    data__member_uuid: 'member',
    created__range: ['2025-03-08T00:00:00.000', '2025-03-08T23:59:59.999999'],
  });
  const time = '2025-03-08T00:05:09.123';
  const visit = { start_time: time, end_time: time, is_repeat_today: false, number: 1 };
  expect(first.kwargsOf('browse_records_admin.create')).toEqual([
    { formData: { car_info_uuid: 'car', member_uuid: 'member', ...visit } },
  ]);

  // The record found for the day already counts 2 views, so this one updates it to 3 and marks it
  // as repeated, and no second record is created.
  const again = openDetail({ 'browse_records_admin.list': { objects: [{ id: 8, data: { ...visit, number: 2 } }] } });
  await again.store.dispatch('onLoad');
  expect(again.kwargsOf('browse_records_admin.update')).toEqual([
    { id: 8, formData: { is_repeat_today: true, number: 3 } },
  ]);
  expect(again.kwargsOf('browse_records_admin.create')).toEqual([]);
  jest.useRealTimers();
});

/**
 * The same action serves both directions; the text passed along decides between adding and
 * removing.
 */
const heart = (eventData: string) => ({ context: { eventData } });

// The guest's tap opens the login and writes nothing. The favourite is written only by a tap after
// the login.
test('a guest who taps the heart is led to the login; after it one record is kept, however often they tap', async () => {
  const favourites = keepFavourites();
  const page = openDetail(favourites.replies, { isLoggedIn: false });
  await page.store.dispatch('onLoad');
  await page.store.dispatch('检验是否已登录', heart('收藏'));
  expect([page.opened, favourites.kept, page.state.member]).toEqual([['feature-login'], [], null]);

  page.isLoggedIn = true;
  // All three taps are dispatched before the first write is released, so they overlap. The fourth
  // comes after the favourite is stored; neither may add a record or a second message.
  const taps = [1, 2, 3].map(() => page.store.dispatch('检验是否已登录', heart('收藏')));
  favourites.release();
  await Promise.all(taps);
  await page.store.dispatch('检验是否已登录', heart('收藏'));
  expect(favourites.kept).toHaveLength(1);
  expect(page.said).toEqual(['已收藏']);
  expect(page.state.collect).toBe(true);
  expect(page.kwargsOf('browse_records_admin.create')).toHaveLength(1);

  await page.store.dispatch('检验是否已登录', heart('取消收藏'));
  expect([favourites.kept, page.state.collect, page.said[1]]).toEqual([[], false, '已取消收藏']);
});

// The favourite exists before the page opens, but the guest's load cannot show it as theirs. The
// tap after the login must find it, mark the heart and say nothing.
test('a car that is kept already is not added again after the login', async () => {
  const favourites = keepFavourites([{ id: 5, data: {} }]);
  const page = openDetail(favourites.replies, { isLoggedIn: false });
  await page.store.dispatch('onLoad');
  page.isLoggedIn = true;
  await page.store.dispatch('检验是否已登录', heart('收藏'));
  expect([page.state.collect, page.said, favourites.kept.length]).toEqual([true, [], 1]);
});

// The backend's own message is shown when there is one; otherwise a general text takes its place.
// The heart stays unmarked in both cases.
test.each([
  [{ status: 'error', message: '车辆已下架' }, '提示: 车辆已下架'],
  [{ status: 'error' }, '提示: 操作错误(action52)'],
])('a refused favourite says why', async (refusal, message) => {
  const { store, state, said } = openDetail({ 'collect_vehicle_admin.create': refusal });
  await store.dispatch('onLoad');
  await store.dispatch('检验是否已登录', heart('收藏'));
  expect([said, state.collect]).toEqual([[message], false]);
});

/**
 * The first value names the page and the second the car. Without arguments it stands for a link
 * that leads nowhere.
 */
const link = (eventData?: string, eventData2?: string) => ({ context: { eventData, eventData2 } });

// Each of the three pages writes its own source key into the lead. A guest gets the login instead,
// and no lead is written for them.
test.each([
  ['buy_car', 'key_0'],
  ['loan_installment', 'key_1'],
  ['qorsts_support', 'key_2'],
])('%s takes a login and writes a lead first', async (page, source) => {
  const guest = openDetail({}, { isLoggedIn: false });
  await guest.store.dispatch('onLoad');
  await guest.store.dispatch('topage', link(page, 'car'));
  expect([guest.opened, guest.kwargsOf('clue_track_admin.create')]).toEqual([['feature-login'], []]);

  const buyer = openDetail();
  await buyer.store.dispatch('onLoad');
  // Two taps at the same moment must end in one lead and one opened page.
  await Promise.all([1, 2].map(() => buyer.store.dispatch('topage', link(page, 'car'))));
  expect(buyer.kwargsOf('clue_track_admin.create')).toEqual([
    { formData: { customer_uuid: 'member', car_info_uuid: 'car', source } },
  ]);
  expect(buyer.opened).toEqual([`${page} car_uuid=car replace`]);
});

// The guest opens these pages without a login or a lead. The empty link opens nothing, and the
// order is refused with the car's status text in the message, without sending the guest to the
// login first.
test('the other links need neither, and a car that is not on sale cannot be ordered', async () => {
  const sold = { ...car, data: { ...car.data, car_status: 'key_2', _car_status_display: '已售出' } };
  const page = openDetail({ 'car_info_admin.list': { objects: [sold] } }, { isLoggedIn: false });
  await page.store.dispatch('onLoad');
  for (const payload of [link('car_info', 'car'), link('page2'), link(), link('buy_car', 'car')])
    await page.store.dispatch('topage', payload);
  await page.store.dispatch('toDeatil', link('car_detail', 'other'));
  await page.store.dispatch('gotoHome');
  expect(page.opened).toEqual([
    'car_info car_uuid=car replace',
    'page2 replace',
    'car_detail car_uuid=other replace',
    'Root',
  ]);
  expect(page.said).toEqual(['当前车辆已售出']);
  expect(page.kwargsOf('clue_track_admin.create')).toEqual([]);
});

// The call goes to the number from the global configuration even though the login page opens as
// well.
test('a guest can call, too', async () => {
  const config = { 'global_config_admin.list': { objects: [{ data: { mobile: '400' } }] } };
  const { store, said, opened } = openDetail(config, { isLoggedIn: false });
  await store.dispatch('拨打客服电话咨询');
  expect([said, opened]).toEqual([['tel:400'], ['feature-login']]);
});
