/*
 * Runs the store's events against a stub proxy with canned replies and checks what reaches the
 * user. Both modules that would hand something on are mocked, so their calls can be compared
 * together with the modals.
 */
import { promptUpdate } from '../../net/promptUpdate';
import { openWithSystem } from '../../platform/links';
import { openPage } from '../common/testing';
import { aboutStore } from './about.store';

jest.mock('../../net/promptUpdate');
jest.mock('../../platform/links');

const appsettings = { package_name: 'a.b' };
const showZconsole = jest.fn();
const proxy = { config: { page: {}, company: {} }, getReleaseInfo: () => ({ releaseId: 1 }), showZconsole };

beforeEach(() => jest.clearAllMocks());

test.each([
  [new Error('offline'), '应用配置错误'],
  [{ appsettings, release: { channel: 'store' } }, 'market://details?id=a.b'],
  [{ appsettings, release: { channel: 'self' }, update_version: '2.0' }, '2.0'],
  [{ appsettings, release: { channel: 'self' } }, '已经是最新版本了'],
])('the update check %j ends in %s', async (reply, outcome) => {
  const page = openPage(aboutStore, { proxy, replies: { 'post/darur/get_installation_detail': reply } });
  await page.fire('checkUpdate');
  // The arguments of both mocks and the modal texts end up in one list, so equality with a single
  // item also proves that no second outcome came along.
  const handedOn = [...jest.mocked(openWithSystem).mock.calls, ...jest.mocked(promptUpdate).mock.calls].flat();
  expect([...handedOn, ...page.modals.map(({ content }) => content)]).toEqual([outcome]);
});

test('every tenth tap on the version opens the console', async () => {
  const page = openPage(aboutStore, { proxy });
  for (let taps = 1; taps <= 20; taps += 1) {
    await page.fire('showZconsole');
    // The floor gives 0 for taps 1 to 9, 1 for 10 to 19 and 2 at 20, so the store must count from
    // zero again after each opening.
    expect(showZconsole).toHaveBeenCalledTimes(Math.floor(taps / 10));
  }
});
