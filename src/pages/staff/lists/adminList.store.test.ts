/*
 * Runs the list store without its screen, on a test page that answers backend calls with set
 * replies and records requests, opened pages, questions and messages. The tests cover the first
 * request and the navigation of the three kinds, how search texts add up, and what a delete does
 * to the loaded rows.
 */
import { makeRecords, openPage, pagesOf } from '../../common/testing';
import { adminListStore } from './adminList.store';
import { cars } from './carList';
import { members } from './staffList';
import { stores } from './storeList';

const [row] = makeRecords(1);
const config = { 'get/pagetemplate_web/get_pagetemplate_configs': { object: {} } };
/**
 * With pages of 16, the 40 records fill two pages and leave 8 for a third, so one scroll to the
 * end gives 32 rows.
 */
const openCars = () =>
  openPage(adminListStore(cars), { replies: { ...config, 'car_info_admin.list': pagesOf(makeRecords(40)) } });

// The search test installs fake timers, which would otherwise stay in place for the tests after
// it.
afterEach(() => jest.useRealTimers());

test.each([
  [cars, ['data__first_date__range'], ['car_add', 'car_add uuid=uuid-1', 'car_detail car_uuid=uuid-1']],
  [stores, [], ['store_add', 'store_add uuid=uuid-1']],
  [members, ['data__birthday__range'], ['staff_add', 'staff_add uuid=uuid-1']],
])('list %# asks for its table and opens its own pages', async (kind, ranges, opened) => {
  const page = openPage(adminListStore(kind), { replies: config });
  await page.show();
  const filters = Object.fromEntries(['created__range', ...ranges].map((key) => [key, [null, null]]));
  expect(page.kwargsOf(`${kind.table}_admin.list`)).toEqual([
    { aggs: {}, limit: 16, offset: 0, filters, order_by: ['-id', 'uuid'] },
  ]);

  // The three actions are fired for each kind, but stores and members have no `preview`, so their
  // third call opens nothing and two addresses are expected.
  for (const action of ['clickCreate', 'clickItem', 'previewItem'] as const) await page.fire(action, row);
  expect(page.opened).toEqual(opened);
});

test('the text under a former search field stays in force, and the default order reloads', async () => {
  jest.useFakeTimers();
  const page = openCars();
  await page.fire('handleSearchChange', undefined, { detail: { value: 'abc' } });
  page.store.commitAt('state.searchName', 'data__car_color__icontains');
  await page.fire('handleSearchChange', undefined, { detail: { value: '红' } });
  // The two changes lead to one request, sent when the typing has paused. `resetOrderBy` sends the
  // second, and both carry both texts.
  await jest.advanceTimersByTimeAsync(500);
  await page.fire('resetOrderBy');

  const searched = { filters: { data__name__icontains: 'abc', data__car_color__icontains: '红' } };
  expect(page.kwargsOf('car_info_admin.list')).toMatchObject([searched, searched]);
});

// The last column holds the offsets requested: 0 and 16 come from opening and scrolling. Only a
// delete that succeeds adds another 0, for the reload.
test.each([
  ['done', true, { status: 'success' }, ['删除成功'], [0, 16, 0]],
  ['refused', true, { status: 'error', message: '该车辆已有合同' }, ['提示: 该车辆已有合同'], [0, 16]],
  ['called off', false, { status: 'success' }, [], [0, 16]],
])('two taps on delete ask once: %s', async (_, confirms, reply, said, offsets) => {
  const page = openCars();
  page.confirms = confirms;
  page.replies['car_info_admin.delete'] = reply;
  await page.show();
  await page.fire('handleScrollToLower');

  // Both deletes start before the question is answered. The second is dropped and not queued, so
  // there is one question, and at most the first record is deleted.
  await Promise.all(page.state.items.slice(0, 2).map((item) => page.fire('deleteItem', item)));
  expect(page.modals).toHaveLength(1);
  expect(page.kwargsOf('car_info_admin.delete')).toEqual(confirms ? [{ id: 1 }] : []);
  expect(page.said).toEqual(said);
  // The rows are renewed where they stand.
  expect(page.kwargsOf('car_info_admin.list').map(({ offset }) => offset)).toEqual(offsets);
  expect(page.state.items).toHaveLength(32);
});
