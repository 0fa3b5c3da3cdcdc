/*
 * Checks the device list through a page opened on devicesStore with canned replies: how rows are
 * named, which one is marked as current, and what a removal says and reloads. The replies name
 * installation 2 as this device, so tests with two rows have the second one marked.
 */
import { openPage } from '../common/testing';
import { devicesStore } from './devices.store';

const DETAIL = 'post/darur/get_installation_detail';
const LIST = 'qoraccount_installation_web.list';
const REMOVE = 'qoraccount_installation_web.logout_installation';

async function openDevices(...listed: object[]) {
  // Ids count from 1 in the order given, so the second device matches the installation above.
  const objects = listed.map((fields, index) => ({ id: index + 1, ...fields }));
  const page = openPage(devicesStore, { replies: { [DETAIL]: { installation: { id: 2 } }, [LIST]: { objects } } });
  await page.show();
  return page;
}

// 'S9<2309>' is cut at the '<' to 'S9'; '<2309>' leaves an empty text and so becomes 未知, as does a
// brand that is an object.
test.each([
  [{ mobile_platform: 'darur', mobile_model: 'X5', system_info: { deviceName: '我的' } }, 'X5(我的)', 'App'],
  [{ mobile_platform: 'darur', system_info: null }, '未知(未知)', 'App'],
  [{ mobile_platform: 'vykapp', system_info: { model: 'S9<2309>', brand: '星澜' } }, 'S9(星澜)', '小程序'],
  [{ mobile_platform: 'vykapp', system_info: { model: '<2309>', brand: {} } }, '未知(未知)', '小程序'],
  [{ system_info: { user_agent: '轻舟' } }, '轻舟', '网页'],
])('%j is named %s', async (listed, _display_name, _platform_name) => {
  expect((await openDevices(listed)).state.items[0].data).toMatchObject({ _display_name, _platform_name });
});

test('this device stays marked when its detail fails later', async () => {
  const page = await openDevices({}, {});
  // The second showing gets no id, so the mark can only come from the one stored before.
  page.replies[DETAIL] = new Error('网络错误');
  await page.show();
  expect(page.state.items.map(({ data }) => data._is_current)).toEqual([false, true]);
});

// The last column counts list loads: opening the page makes one, and a completed removal adds the
// second.
test.each([
  [{ status: 'success', object: {} }, ['移除成功'], [], 2],
  [{ status: 'success' }, [], ['移除失败'], 1],
  [{ status: 'error', message: '不能移除' }, [], ['不能移除'], 1],
])('a removal answered by %j', async (reply, toasts, told, loads) => {
  const page = await openDevices({}, {});
  page.replies[REMOVE] = reply;
  await page.fire('clickItem', page.state.items[0]);
  expect(page.kwargsOf(REMOVE)).toEqual([{ id: 1 }]);
  expect(page.modals.map(({ content }) => content)).toEqual(['是否移除此设备？移除之后设备自动退出登录', ...told]);
  expect([page.said, page.kwargsOf(LIST).length]).toEqual([toasts, loads]);
});
