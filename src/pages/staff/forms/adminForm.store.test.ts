/*
 * Checks the form's store on a test page with canned replies: what is sent, what is said and where
 * the page goes. `openForm` starts the car form with one record to be found, and a test replaces a
 * reply by its key.
 */
import { openPage } from '../../common/testing';
import { adminFormStore } from './adminForm.store';
import { car } from './carForm';

const CONFIG = 'get/pagetemplate_web/get_pagetemplate_configs';
/**
 * The spaces round the name and the `_version` would show up any trimming or dropping on the way
 * back.
 */
const record = { id: 12, uuid: 'car', data: { name: ' 朔风 ', price: 9, _version: 'a' } };

async function openForm(query: Record<string, string>, replies = {}) {
  const page = openPage(adminFormStore(car), {
    query,
    replies: { [CONFIG]: { object: {} }, 'car_info_admin.list': { objects: [record] }, ...replies },
  });
  await page.show();
  return page;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a new record goes out as the defaults, once, and the form goes back after 300 ms', async () => {
  const page = await openForm({ uuid: '' });
  // Not awaited, as the 300 ms can pass only when the clock is moved below.
  void page.fire('clickSubmit');
  await jest.advanceTimersByTimeAsync(299);
  // A second tap at 299 ms, while the first is still under way, must send nothing.
  await page.fire('clickSubmit');
  expect(page.kwargsOf('car_info_admin.create')).toEqual([
    { formData: { ...car.defaults, _resource_uri: 'db.dataset.data?table_name=car_info' } },
  ]);
  expect([page.said, page.opened]).toEqual([['创建成功！'], []]);
  await jest.advanceTimersByTimeAsync(1);
  expect(page.opened).toEqual(['back']);
});

test('an edited record goes back whole, again after a refusal, and a covered form stays', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const refusal = { 'car_info_admin.update': { status: 'error' } };
  const page = await openForm({ uuid: 'car' }, { [CONFIG]: new Error('网络错误'), ...refusal });
  page.store.commitAt('state.formData.transfer_num', '03');
  // Showing the page again must not load the record afresh, or the '03' would be lost.
  await page.show();
  await page.fire('clickSubmit');
  // A refusal must leave the form open to another try, so the same body is expected twice.
  page.replies['car_info_admin.update'] = { status: 'success' };
  void page.fire('clickSubmit');
  // Covered before the 300 ms are up, so no way back is expected.
  page.cover();
  await jest.advanceTimersByTimeAsync(300);

  const sent = { id: 12, formData: { ...record.data, transfer_num: '03' } };
  expect(page.kwargsOf('car_info_admin.update')).toEqual([sent, sent]);
  expect([page.said, page.opened]).toEqual([['提示: 操作错误！', '保存成功！'], []]);
});

// Only a missing record brings a message and the way back; the other failures leave the page open
// with `hasFailed` set.
test.each([
  ['is not there', { objects: [] }, ['加载错误'], ['back']],
  ['is refused', { status: 'error' }, [], []],
  ['can’t be had', new Error('网络错误'), [], []],
])('there is no form for a record that %s', async (_, reply, said, opened) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const page = await openForm({ uuid: 'car' }, { 'car_info_admin.list': reply });
  expect([page.state.formData, page.state.hasFailed, page.said, page.opened]).toEqual([null, true, said, opened]);
});
