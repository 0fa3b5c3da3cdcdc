/*
 * Tests the car list store through openPage, with canned replies in place of the server. A test
 * puts the pickers' choices into global locals, dispatches the actions the screen would, and
 * checks the requests sent and the state left behind. The two factories cover the paged list of
 * used cars and the list of new cars that is loaded whole.
 */
import { openPage } from '../common/testing/testPage';
import { carListStore } from './carList.store';

const usedCars = carListStore({ pageName: 'page2', carType: 'key_1' });
const newCars = carListStore({ pageName: 'new_car_page', carType: 'key_0', loadsAll: true });
const SEARCH = 'car_complex_query';

const option = (data: string, data2: string | number, name: string) => ({ id: 1, data, data2, name });
/**
 * The captions of the chips come from these replies: brand 101 gives 霁川, the price value '5-8'
 * gives 5-8万 and the number 7 gives 7座. No colour is listed, which the chip test relies on.
 */
const replies = {
  'regions_admin.list': { objects: [{ id: 1, uuid: 'lhasa', data: {} }] },
  'brand_admin.list': { objects: [{ id: 1, data: { brand_id: '101', brand_name: '霁川' } }] },
  'series_admin.list': { objects: [{ id: 1, data: { name: '晴岚' } }] },
  search_condition: {
    data: [
      { id: 1, item: [{ item: [] }, { item: [option('carPrice', '5-8', '5-8万')] }] },
      { id: 2, item: [{ item: [option('carZws', 5, '5座'), option('carZws', 7, '7座')] }] },
    ],
  },
  // Holds 25 cars in total: limits of 10 and 20 are filled, while 30 brings back 25, and the short
  // answer marks the end of the list.
  [SEARCH]: ({ limit }: { limit: number }) => ({
    objects: Array.from({ length: Math.min(limit, 25) }, (_, index) => ({
      id: index + 1,
      uuid: `car${index}`,
      data: {},
    })),
  }),
};
/**
 * A reply function that returns this Error makes the request reject with the same object, so tests
 * can compare with toBe.
 */
const failure = new Error('offline');
const lastForm = (page: ReturnType<typeof openList>) => page.kwargsOf(SEARCH).at(-1).filters;

function openList(handOff: Record<string, unknown> = {}, factory = usedCars, more: object = {}) {
  // The spread gives each page its own table of replies, since several tests overwrite entries in
  // page.replies while the page is open.
  const page = openPage(factory, { replies: { ...replies, ...more } });
  for (const [key, value] of Object.entries(handOff)) page.vyk.setGlobalLocals(key as never, value as never);
  return page;
}

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test('without a choice the list asks once for the used cars of the city, newest first', async () => {
  const page = openList();
  // Deliberately not awaited yet: the first onShow arrives while onLoad is still running, and the
  // two together may send a single search.
  const load = page.store.dispatch('onLoad');
  await page.store.dispatch('onShow', { onShowType: 'init' });
  await load;
  const [kwargs, ...more] = page.kwargsOf(SEARCH);
  expect(more).toEqual([]);
  expect(kwargs).toMatchObject({ limit: 10, offset: 0, order_by: ['-created', 'id'] });
  // Compares the order of the fields as well as their names, so moving a field in the form fails
  // here.
  expect(Object.keys(kwargs.filters).join()).toBe(
    'brand_id,priceType,firstPriceType,monthPriceType,scaleType,zwsType,carAgeType,mileageType,instalmentType,' +
      'transferType,energyType,bsxType,effluentType,qgsType,yearType,colorType,search_name,series_id,city_uuid,car_type',
  );
  // Leaves out the empty fields, which are sent too. What remains is the city from the regions
  // reply and the car type of the factory.
  expect(Object.entries(kwargs.filters).filter(([, value]) => value)).toEqual([
    ['city_uuid', 'lhasa'],
    ['car_type', 'key_1'],
  ]);
  expect(page.state).toMatchObject({ isReady: true, isCar: true, searchType: false, serchItems: [] });
});

test('what the pickers chose goes into the form, and shows as chips that can be taken away', async () => {
  // Frozen so that a store writing into the pickers' object would throw. The empty yearType and
  // the page_name must not turn into chips.
  const condition = Object.freeze({ priceType: '5-8', zwsType: 7, colorType: '紫', yearType: '', page_name: 'page2' });
  const page = openList({ brand_id: '101', condition, series_id: '2001', search_name: '100%' });
  await page.store.dispatch('onLoad');
  expect(lastForm(page)).toMatchObject({
    brand_id: '101',
    priceType: '5-8',
    zwsType: 7,
    colorType: '紫',
    series_id: '2001',
    search_name: '100%',
  });
  // The colour has no caption in the replies and still gets a chip, with an empty name. The search
  // text gets none.
  expect(page.state.serchItems).toEqual([
    { type: 'brand_id', name: '霁川' },
    { type: 'priceType', name: '5-8万' },
    { type: 'zwsType', name: '7座' },
    { type: 'colorType', name: '' },
    { type: 'series_id', name: '晴岚' },
  ]);

  for (const type of ['brand_id', 'zwsType', 'colorType', 'series_id'])
    await page.store.dispatch('清空单个', { context: { eventData: type } });
  expect(page.state).toMatchObject({
    serchItems: [{ type: 'priceType', name: '5-8万' }],
    searchType: true,
    searchBrandType: false,
    searchConType: true,
  });
  // Removing the last condition also resets the global one, or the next onShow would bring it
  // back. The search text is no chip and survives until 清空全部.
  await page.store.dispatch('清空单个', { context: { eventData: 'priceType' } });
  expect(page.vyk.getGlobalLocals('condition')).toBe('');
  expect([page.state.searchType, lastForm(page).search_name]).toEqual([false, '100%']);

  await page.store.dispatch('清空全部');
  expect(lastForm(page)).toMatchObject({ search_name: '' });
});

test.each(['handlePullRefresh', 'onShow'] as const)(
  'captions don’t stop the search while they are missing, until %s',
  async (way) => {
    const page = openList({ brand_id: '101', series_id: '2001' }, usedCars, {
      'brand_admin.list': () => failure,
      'series_admin.list': () => failure,
    });
    await page.store.dispatch('onLoad');
    expect(page.state.carData).toHaveLength(10);
    expect(page.state.serchItems.map(({ name }) => name)).toEqual(['', '']);
    // The replies recover while the page is open; a pull to refresh or a return to the page must
    // then fetch the missing captions.
    Object.assign(page.replies, replies);
    await page.store.dispatch(way, { onShowType: 'active' });
    expect(page.state.serchItems.map(({ name }) => name)).toEqual(['霁川', '晴岚']);
  },
);

test('the list grows by ten until it ends, and other filters reach their own end', async () => {
  const page = openList();
  await page.store.dispatch('onLoad');
  const end = page.store.dispatch('handleScrollToLower');
  expect(page.state.isGrowing).toBe(true);
  await end;
  expect(page.state.isGrowing).toBe(false);
  // The first of these three asks for 30 and receives 25, which ends the list; the other two must
  // send nothing.
  for (let turn = 0; turn < 3; turn += 1) await page.store.dispatch('handleScrollToLower');
  expect(page.kwargsOf(SEARCH).map(({ limit }) => limit)).toEqual([10, 20, 30]);
  expect(page.state.reachBottom).toBe(true);

  // From here on the server fills any limit, so the end reached above can only be remembered by
  // the store.
  Object.assign(page.replies, {
    [SEARCH]: ({ limit }: { limit: number }) => ({ objects: Array(limit).fill({ id: 1, data: {} }) }),
  });
  page.vyk.setGlobalLocals('brand_id', '101');
  await page.store.dispatch('onShow', { onShowType: 'focus' });
  await page.store.dispatch('handleScrollToLower');
  // The new filter lifts the old end but keeps the limit of 30, and one more scroll makes it 40.
  expect(page.state.carData).toHaveLength(40);
});

test('cars of an earlier search are not shown for a later one, whether late or for want of newer ones', async () => {
  // Collects the resolvers, so that the test decides in which order the two searches are answered.
  const answers: ((reply: object) => void)[] = [];
  const page = openList({}, usedCars, { [SEARCH]: () => new Promise((answer) => answers.push(answer)) });
  const first = page.store.dispatch('查询车辆');
  page.store.commit('setState', { 'state.orderBy': ['data__price__float', 'id'] });
  const second = page.store.dispatch('查询车辆');
  // Gives both searches time to send their requests; until then answers has no entries to call.
  await new Promise(setImmediate);
  answers[1]({ objects: [{ id: 2, uuid: 'b', data: {} }] });
  // The older search answers last and must be dropped, leaving only car 2.
  answers[0]({ objects: [{ id: 1, uuid: 'a', data: {} }] });
  await Promise.all([first, second]);
  expect(page.state.carData.map(({ id }) => id)).toEqual([2]);

  // The same search failing again keeps car 2. Once the search text differs, the failure has to
  // empty the list, because the old cars don't match the new search.
  Object.assign(page.replies, { [SEARCH]: () => failure });
  await expect(page.store.dispatch('查询车辆')).rejects.toBe(failure);
  expect(page.state).toMatchObject({ hasFailed: true, carData: [{ id: 2 }] });
  page.vyk.setGlobalLocals('search_name', '晴岚');
  await expect(page.store.dispatch('查询车辆')).rejects.toBe(failure);
  expect(page.state).toMatchObject({ hasFailed: true, carData: [], isCar: true });

  Object.assign(page.replies, replies);
  const retry = page.store.dispatch('查询车辆');
  // Checked before the retry is awaited: with no cars to keep, the page must go back to waiting at
  // once and drop the old failure.
  expect(page.state).toMatchObject({ hasFailed: false, isCar: false });
  await retry;
  expect(page.state.carData).toHaveLength(10);
});

test('the list of new cars asks for all of them, under its own name', async () => {
  const page = openList({}, newCars);
  await page.store.dispatch('onLoad');
  expect(page.kwargsOf(SEARCH)).toMatchObject([{ limit: 9999, offset: 0, filters: { car_type: 'key_0' } }]);
  expect(page.kwargsOf('qorads_group_web.list')).toEqual([{ slug: 'new_car_page' }]);
  // The whole list is already there, so reaching the bottom must not show it as growing, not even
  // while the action runs.
  const end = page.store.dispatch('handleScrollToLower');
  expect(page.state).toMatchObject({ isGrowing: false, carData: { length: 25 } });
  await end;
  await page.store.dispatch('topage', { context: { eventData: 'brand_select' } });
  expect(page.opened).toEqual(['brand_select page_name=new_car_page']);
});
