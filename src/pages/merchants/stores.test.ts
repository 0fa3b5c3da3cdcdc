/*
 * Drives the merchant stores through openPage, without their layouts. Replies are canned by server
 * method and can be swapped between two calls, which is how a refusal, a logout or a changed
 * record is played. show and fire stand for opening the page and tapping it; the checks then read
 * the state, the messages in said, the pages in opened and the arguments kept by kwargsOf.
 */
import { makeRecords, openPage, pagesOf } from '../common/testing';
import { applicationStore } from './application.store';
import { centreStore } from './centre.store';
import { directoryStore } from './directory.store';
import { panelStore } from './panel.store';
import { profileStore } from './profile.store';

/**
 * A granted reply around one record. The id of 1 is what the centre's test looks for later.
 */
const found = (data: object) => ({ status: 'success', object: { id: 1, uuid: 'store', data } });

describe('the application', () => {
  // Each field holds its own name as its value, so none is blank and a mixed-up field would show
  // in the comparison.
  const stored = {
    ...Object.fromEntries(
      'name detail address type_uuid contact_name category_uuid delivery_type contact_mobile image license_image'
        .split(' ')
        .map((field) => [field, field]),
    ),
  };
  // Only the reply about the member's own store varies. Categories and types are empty lists,
  // which the test of the dropped category relies on.
  const open = (get: object) =>
    openPage(applicationStore, {
      replies: {
        'qorstore_category_admin.all_list': { objects: [] },
        'qorstore_type_web.list': { objects: [] },
        'qorstore_web.get': get,
        'qorstore_web.create': { status: 'success' },
        'get/pagetemplate_web/get_pagetemplate_configs': { object: {} },
      },
    });

  // Three shows in a row: the first is refused and leaves ready false, the second loads the stored
  // record, and the third comes after typing and must not load over it.
  test('shows no form before it knows the store, and then keeps what was typed', async () => {
    const page = open({ status: 'error', message: '稍后再试' });
    await page.show();
    expect([page.state.ready, page.said]).toEqual([false, ['提示: 稍后再试']]);

    page.replies['qorstore_web.get'] = found(stored);
    await page.show();
    await page.fire('handleChange', 'name', '新名字');
    // Coming back to the page with the server still answering the old name; the typed one has to
    // survive.
    await page.show();
    expect(page.state.formData).toMatchObject({ ...stored, name: '新名字' });
  });

  // The stored record names a category while the offered list is empty, so the choice counts as
  // not made and the user is asked for one.
  test('highlights no category that is no longer offered', async () => {
    const page = open(found(stored));
    await page.show();
    await page.fire('selectCategory');
    expect(page.said).toEqual(['提示: 请先选择类目']);
  });

  // Three required questions, whose key is also the label that the message quotes.
  const questions = ['甲', '乙', '丙'].map((key) => ({ key, label: key, required: true }));
  // A name of 254 characters passes and one of 255 does not. With contact name and address both
  // blank, just the address is told. Of the three questions 甲 has no answer entered, 乙 is false
  // and 丙 an empty list, and the single message names 乙.
  test.each([
    [{ name: '名'.repeat(254) }, []],
    [{ name: '名'.repeat(255) }, ['提示: 请填写商家名称']],
    [{ contact_name: '', detail: '' }, ['提示: 请填写详细地址']],
    [{ infoform: { fields: questions }, infoformdata: { 乙: false, 丙: [] } }, ['提示: 乙 必须填写']],
  ])('checks the second step (%#)', async (changes, said) => {
    const page = open(found({ ...stored, ...changes }));
    await page.show();
    // The first call leaves step one and the second runs the checks under test. A refusal
    // therefore ends on step 2 with one message, a pass on step 3 with none.
    await page.fire('nextStep');
    await page.fire('nextStep');
    expect([page.said, page.state.activeStep]).toEqual([said, said.length ? 2 : 3]);
  });
});

// A store with exactly one kind opens that kind's own page; both kinds, or no features at all,
// lead to the store centre.
test.each([
  [['qorprod'], 'qorprod_storedetail'],
  [['qorsvc'], 'qorsvc_storedetail'],
  [['qorprod', 'qorsvc'], 'qorstore_storecenter'],
  [undefined, 'qorstore_storecenter'],
])('a store of the kinds %j opens %s', async (features, target) => {
  const page = openPage(directoryStore);
  await page.fire('clickItem', { uuid: 'store', data: { features } });
  expect(page.opened).toEqual([`${target} uuid=store`]);
});

// Twelve categories are offered and the tree keeps ten. The list is then asked for twice, once by
// the show and once by the choice, and the empty name filter goes along both times.
test('the directory always sends the name, and the category only when one is chosen', async () => {
  const page = openPage(directoryStore, {
    replies: {
      'qorstore_category_admin.get_category_tree': { objects: makeRecords(12) },
      'qorstore_web.list': pagesOf(makeRecords(3)),
    },
  });
  await page.show();
  const { categoryTree } = page.state;
  expect(categoryTree).toHaveLength(10);
  await page.fire('clickCategory', categoryTree[2]);
  expect(page.kwargsOf('qorstore_web.list').map(({ filters }) => filters)).toEqual([
    { data__name__icontains: '' },
    { data__name__icontains: '', data__category_uuid: categoryTree[2].uuid },
  ]);
});

// The second column is the whole list of calls: one call with one argument, or none. A lone "91.1"
// has no latitude and so must not open the map.
test.each([
  ['91.1,29.6', [[expect.objectContaining({ longitude: 91.1, latitude: 29.6 })]]],
  ['', []],
  ['91.1', []],
])('the map of a store at %j', async (position, calls) => {
  const openLocation = jest.fn();
  // asPromiseNoReject is replaced by a direct call, so that openLocation receives the place object
  // itself.
  const page = openPage(profileStore, {
    replies: { 'qorstore_web.detail': found({ position }) },
    proxy: { wx: { openLocation }, asPromiseNoReject: (call: (place: object) => void, place: object) => call(place) },
  });
  await page.show();
  await page.fire('navigation');
  expect(openLocation.mock.calls).toEqual(calls);
});

describe('the panel', () => {
  const INFO = 'qorstore_store_admin.get_store_info';
  const SWITCH = 'qorstore_web.change_state';

  // Open turns to pause, while pause and close both turn to open.
  test.each([
    ['open', 'pause', '辛苦了，请好好休息一下吧~'],
    ['pause', 'open', '开始营业了，加油哦'],
    ['close', 'open', '开始营业了，加油哦'],
  ])('switches a store from %s to %s, once for two taps', async (state, next, toast) => {
    const page = openPage(panelStore, { replies: { [INFO]: found({ state }), [SWITCH]: { status: 'success' } } });
    await page.show();
    // Swapped before the taps, so that a load following the switch already finds the new state.
    page.replies[INFO] = found({ state: next });
    // Both taps start before either has finished. Exactly one request and one toast may come of
    // them.
    await Promise.all([page.fire('changeState'), page.fire('changeState')]);
    expect([page.kwargsOf(SWITCH), page.said, page.state.item?.data.state]).toEqual([[{ state: next }], [toast], next]);
  });

  // A successful reply without an object means that the user has no store. The later tap must then
  // send nothing.
  test('tells a user without a store so, and switches nothing', async () => {
    const page = openPage(panelStore, { replies: { [INFO]: { status: 'success' } } });
    await page.show();
    await page.fire('changeState');
    expect([page.said, page.kwargsOf(SWITCH)]).toEqual([['提示: 仅限商家查看该页面'], []]);
  });
});

// Signs in, logs out and shows the page again. Member and store are cleared, the refusals are
// neither told nor counted as a failure, and the settings from the first show stay although their
// own request is now refused as well.
test('after a logout the centre forgets member and store, and keeps its settings through a refusal', async () => {
  const config = { data: { is_open_apply: true } };
  const replies = {
    'qoruser_member_web.get_create_member': found({}),
    'qorstore_store_admin.get_store_info': found({}),
    'qorstore_config.get': config,
  };
  const page = openPage(centreStore, { replies });
  await page.show();
  expect(page.state).toMatchObject({ member: { id: 1 }, storeObject: { id: 1 } });

  page.isLoggedIn = false;
  // Each of the three methods now refuses, the settings' one included.
  for (const method of Object.keys(replies)) page.replies[method] = { status: 'error', message: '请先登录' };
  await page.show();
  expect(page.state).toMatchObject({ load: true, hasFailed: false, member: null, storeObject: null, config });
  expect([page.said, page.opened]).toEqual([[], []]);
  // A page for members must not open after the logout.
  await page.fire('goToHref', 'qorstar_list');
  expect(page.opened).not.toContain('qorstar_list');
});
