/*
 * Runs the stores of the selling pages without their screens. `openPage` sets a store up with
 * replies given by method name; a test then shows the page or fires an action and looks at the
 * outcome: the state, the messages in `said`, the pages in `opened` and the arguments in
 * `kwargsOf`. Where the order of answers matters, `heldReplies` lets the test decide when each one
 * arrives. The small helpers build records and lists in the backend's shape.
 */
import { toTimeText } from '../../runtime/dateformat';
import { wait } from '../common/behaviours';
import { MAY_BE_DONE } from '../common/behaviours/attempt';
import { heldReplies, openPage } from '../common/testing';
import { carFormStore } from './carForm.store';
import { editRequestStore } from './editRequest.store';
import { garageStore } from './garage.store';
import { myCarsStore } from './myCars.store';
import { newRequestStore } from './newRequest.store';
import { sellTabStore } from './sellTab.store';

const CONFIGURATION = 'get/pagetemplate_web/get_pagetemplate_configs';
/**
 * The id is 1 for each record made here, so the tests tell them apart by uuid.
 */
const record = (uuid: string, data: object = {}) => ({ id: 1, uuid, data });
const listOf = (...objects: object[]) => ({ status: 'success', objects });
const account = { account_bank: '甲', account_name: '乙', account_number: '1' };

/**
 * Opens the form with a car on offer, as the store turns a request without one down before it
 * checks anything else. The entered fields are laid over the form only after the show, so that the
 * load cannot replace them.
 */
async function openSaleForm(entered: object, replies: Record<string, object> = {}) {
  const page = openPage(newRequestStore, { replies: { 'user_vehicle_admin.list': listOf(record('car')), ...replies } });
  await page.show();
  page.store.commit('setState', { 'state.formData': { ...page.state.formData, ...entered } });
  return page;
}

// Each row fails at a different check. A bank name of 255 characters is turned down and one of 254
// passes, so the second row is asked for the bank and the third gets as far as the account's name.
// The first row lacks the account too, but only the photo is mentioned.
test.each([
  [{}, '请上传至少一张车辆照片'],
  [{ img6: 'a', ...account, account_bank: 'x'.repeat(255) }, '提示: 请填写开户银行'],
  [{ img6: 'a', account_bank: 'x'.repeat(254) }, '提示: 请填写银行户名'],
  [{ img6: 'a', ...account, account_number: '' }, '提示: 请填写银行卡号'],
])('an incomplete request is not sent (%#)', async (entered, said) => {
  const page = await openSaleForm(entered);
  await page.fire('提交车辆');
  expect([page.said, page.kwargsOf('sale_car_admin.create')]).toEqual([[said], []]);
});

// The second tap comes while the first is still being handled. The lead's call throws, but by then
// the request has been accepted, so the message and the garage must follow all the same.
test('two taps make one request, and a failed lead stops neither toast nor garage', async () => {
  const page = await openSaleForm({ img1: 'a', ...account }, { 'clue_track_admin.create': new Error('offline') });
  await Promise.all([page.fire('提交车辆'), page.fire('提交车辆')]);
  expect(page.kwargsOf('sale_car_admin.create')).toHaveLength(1);
  expect([page.said, page.opened]).toEqual([['提交成功'], ['order_list']]);
});

// The stub tells the two lookups apart by `filters.uuid`: the car from the route is not found, so
// the default one is taken. At the second show neither is found, and the car from before must not
// stay in the state.
test('an unknown car gives way to the default one, and a deleted one leaves the card', async () => {
  const cars = ({ filters }: { filters: { uuid?: string } }) => (filters.uuid ? listOf() : listOf(record('default')));
  const page = openPage(newRequestStore, { query: { uuid: 'gone' }, replies: { 'user_vehicle_admin.list': cars } });
  await page.show();
  expect(page.state.myCar?.uuid).toBe('default');
  page.replies['user_vehicle_admin.list'] = listOf();
  await page.show();
  expect(page.state.myCar).toBeNull();
});

// Only the questions fail here. The member was found, so the page is ready, and the car's lookup
// has to finish although the one beside it throws. `isQut` is set only after the questions have
// come, so it stays false.
test('a part of the tab that could not be loaded is told', async () => {
  const page = openPage(sellTabStore, { replies: { 'questions_answers_admin.list': new Error('offline') } });
  await page.show();
  expect(page.state).toMatchObject({ isReady: true, hasFailed: true, isCar: true, isQut: false });
});

// An empty answer proves that there is no car, and the tap leads to adding one. A failed lookup
// proves nothing: `isCar` stays false, and the tap goes to the form, which looks for a car itself.
test.each([
  [listOf(), 'add_my_car'],
  [listOf(record('car')), 'page3'],
  [new Error('offline'), 'page3'],
])('the tab asks for a car only of somebody who is known to have none (%#)', async (cars, opened) => {
  const page = openPage(sellTabStore, { replies: { 'user_vehicle_admin.list': cars } });
  await page.show();
  await page.fire('topage', 'page3');
  expect(page.opened).toEqual([`${opened} pageName=page6`]);
});

// The tab turns down a chosen car whose mark is false and falls back on the default one, while the
// form takes the chosen car whatever its mark. That is why the last two rows differ for the same
// car.
test.each([
  ['tab', true, 'chosen'],
  ['tab', false, 'default'],
  ['form', false, 'chosen'],
] as const)('the %s, given a car whose mark is %s, shows the %s one', async (name, mark, shown) => {
  const cars = ({ filters }: { filters: { uuid?: string } }) =>
    listOf(filters.uuid ? record('chosen', { mark }) : record('default'));
  const options = { query: { uuid: 'chosen' }, replies: { 'user_vehicle_admin.list': cars } };
  const page = name === 'tab' ? openPage(sellTabStore, options) : openPage(newRequestStore, options);
  await page.show();
  expect(page.state.myCar?.uuid).toBe(shown);
});

// The name was not touched in the form, so the second show takes over the new 乙. The picture was
// changed, and must survive although the stored record still says old.
test('a show of the edit form keeps what was changed, and renews the rest', async () => {
  const stored = (name: string) => listOf(record('sale', { name, img1: 'old' }));
  const page = openPage(editRequestStore, {
    query: { uuid: 'sale' },
    replies: { 'sale_car_admin.list': stored('甲') },
  });
  await page.show();
  page.store.commit('setState', { 'state.formData.img1': 'new' });
  page.replies['sale_car_admin.list'] = stored('乙');
  await page.show();
  expect(page.state.formData).toMatchObject({ name: '乙', img1: 'new' });
});

const region = (regions_id: string) => ({ data: { regions_id, name: regions_id } });
const storedCar = record('car', {
  brand_uuid__toone: { data: { brand_id: 'b', brand_name: '甲' } },
  series_uuid__toone: { data: { series_id: 's', name: '乙' } },
  models_uuid__toone: { data: { models_id: 'm', name: '丙' } },
  province_uuid__toone: region('540000'),
  regions_uuid__toone: region('540100'),
  district_uuid__toone: region('540102'),
});

/**
 * Opens the car form with the stored car. Each lookup answers with a record whose uuid is the
 * value of its first filter, so a saved uuid shows which id was looked up: 540100 comes back as
 * 540100. `stored` adds to what the device has stored, or replaces the position.
 */
async function openStoredCar(stored: object = {}) {
  const echo = ({ filters }: { filters: object }) => listOf(record(Object.values(filters)[0]));
  const lookups = ['brand', 'series', 'models', 'regions'].map((table) => [`${table}_admin.list`, echo]);
  const replies = {
    ...Object.fromEntries(lookups),
    'user_vehicle_admin.list': listOf(storedCar),
    [CONFIGURATION]: { object: {} },
  };
  const position = { time: toTimeText(), adcode: '310117', city: '上海市', longitude_latitude: '121,31' };
  const page = openPage(carFormStore, { query: { uuid: 'car' }, replies, storage: { position, ...stored } });
  await page.show();
  return page;
}

// The device's position is in 上海市, and must not replace the car's own region: the saved uuids are
// those of the stored car. The expected array has one entry, so the two taps may make only one
// update.
test('an edited car is saved once, in the region that it had', async () => {
  const page = await openStoredCar();
  await Promise.all([page.fire('clickSubmit'), page.fire('clickSubmit')]);
  expect(page.kwargsOf('user_vehicle_admin.update')).toMatchObject([
    { formData: { province_uuid: '540000', regions_uuid: '540100', district_uuid: '540102', member_uuid: 'member' } },
  ]);
  expect([page.said, page.opened]).toEqual([['保存成功！'], ['back']]);
});

// The network fails only after the car was loaded, when the series is looked up for the check. The
// error has to reach the caller as well as the message, and no update may go out.
test('a car that can’t be checked for want of a network is not saved, and the button says so', async () => {
  const page = await openStoredCar();
  page.replies['series_admin.list'] = new Error('offline');
  await expect(page.fire('clickSubmit')).rejects.toThrow();
  expect([page.said, page.kwargsOf('user_vehicle_admin.update')]).toEqual([[`提示: ${MAY_BE_DONE}`], []]);
});

// The first page has a chosen city in its storage, the second only the position. `wait(0)` lets
// work that the show has started come to its end. The located code 310117 is stored as the city
// 310100, and the form of that car gets no city.
test('the chosen city goes into the car’s form; where there is none, the located one is only stored', async () => {
  const [chosen, located] = [await openStoredCar({ city: { code: '540100', name: '拉萨市' } }), await openStoredCar()];
  await wait(0);
  expect(chosen.state.formData).toMatchObject({ city_code: '540100', city_name: '拉萨市' });
  expect(located.storage.city).toEqual({ code: '310100', name: '上海市' });
  expect(located.state.formData.city_code).toBeUndefined();
});

// The car already has brand b, so choosing it again must leave the model 丙 alone.
test('only another brand clears series and model, and drops the series that were on their way', async () => {
  const page = await openStoredCar();
  const choose = (id: string) => page.store.dispatch('确认品牌', { context: { eventData: '甲', eventData2: id } });
  await choose('b');
  expect(page.state.formData.models_name).toBe('丙');

  // The brand changes between the question for the series and its answer. The late answer belongs
  // to the former brand, so it must not fill the list.
  const held = heldReplies();
  page.replies['series_admin.list'] = held.reply;
  const opening = page.fire('选择车系');
  await choose('other');
  await held.answer(0, listOf(record('series', { name: '乙' })));
  await opening;
  expect(page.state).toMatchObject({ seriesItem: null, formData: { series_name: '', models_name: '' } });
});

// Two requests for the series overlap. The first answer is out of date when it comes, and its
// empty list must not look like a brand without series. Only the failure of the newer request is
// told.
test('a list of series has no entries, and no empty one either, until the answer', async () => {
  const page = await openStoredCar();
  const held = heldReplies();
  page.replies['series_admin.list'] = held.reply;
  const [failing, searching] = [page.fire('选择车系'), page.fire('选择车系')];
  await held.answer(0, listOf());
  expect(page.state).toMatchObject({ seriesItem: null, haveEntriesFailed: false });
  await held.answer(1, new Error('offline'));
  await Promise.all([failing, searching]);
  expect(page.state).toMatchObject({ seriesItem: null, haveEntriesFailed: true });
});

// Both loads find no requests. Under 全部 that brings the empty page; with key_3 chosen the list
// stays, so that the tabs remain within reach.
test('the garage’s empty page is for "全部" alone', async () => {
  const page = openPage(garageStore);
  await page.show();
  expect(page.state.show).toBe(false);
  page.store.commit('setState', { 'state.formData.data__sale_car_status': 'key_3' });
  await page.fire('handlePullRefresh');
  expect(page.state.show).toBe(true);
});

test('a tab’s tap that overtakes a pull does not bring the empty page', async () => {
  const page = openPage(garageStore, { replies: { 'sale_car_admin.list': listOf(record('sale')) } });
  const chooseTab = (id: string) => {
    page.store.commit('setState', { 'state.formData.data__sale_car_status': id });
    return page.fire('获取用户卖车记录');
  };
  await page.show();
  await chooseTab('key_3');
  const held = heldReplies();
  page.replies['sale_car_admin.list'] = held.reply;
  const pull = page.fire('handlePullRefresh');
  // Lets the pull get as far as its request, so that it takes the first held reply and the tab's
  // tap does not.
  await wait(0);
  // This load is never answered, so the list is still waiting when the pull ends. The chosen tab
  // is 全部 by then, and without the store's look at `isWaiting` the pull would take the missing
  // cards for an empty garage.
  void chooseTab('');
  await held.answer(0, listOf());
  await pull;
  expect(page.state.show).toBe(true);
});

// A refusal has to stop the load at the member. If it passed for an answer without a member, the
// page would become ready with no car, and a tap would lead to adding one.
test('a member that the backend refuses fails the tab’s load, and is not taken for one without a car', async () => {
  const page = openPage(sellTabStore, { replies: { 'qoruser_member_web.get_create_member': { status: 'error' } } });
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  await page.show();
  expect(page.state).toMatchObject({ isReady: false, hasFailed: true });
});

// Car 2 is tapped, and car 3 while the first choice is still being handled, so the second tap must
// do nothing. The marked list holds 2 and 1; car 2 is left out, which gives one call that marks 2
// and one that unmarks 1.
test('choosing a car makes it the only default one, once, and hands it to the page that asked', async () => {
  const cars = [3, 2, 1].map((id) => ({ id, uuid: `car${id}`, data: {} }));
  // The first car is marked too, and is not among the loaded ones.
  const list = ({ filters }: { filters: object }) =>
    listOf(...('data__mark' in filters ? cars.slice(1) : cars.slice(0, 2)));
  const replies = { 'user_vehicle_admin.list': list, [CONFIGURATION]: { object: {} } };
  const page = openPage(myCarsStore, { query: { pageName: 'page3' }, replies });
  await page.show();
  await Promise.all([page.fire('previewItem', cars[1]), page.fire('previewItem', cars[0])]);
  expect(page.kwargsOf('user_vehicle_admin.update')).toEqual([
    { id: 2, formData: { mark: true } },
    { id: 1, formData: { mark: false } },
  ]);
  expect(page.opened).toEqual(['page3 uuid=car2']);
});
