/*
 * Drives launch, login and logout with canned backend replies and checks what is left in storage.
 * Installation and site state are the real modules, so the assertions read the login back through
 * them; only the alert and Api.fetch are replaced. Each test starts with user 7 logged in.
 */
import { settings } from '../config/settings';
import { systemAlert } from '../platform/alert';
import { Api } from './api';
import { getInstallation, getLoginSiteuserId, getZstoreState, setInstallation, setZstoreState } from './installation';
import { countEndedLogins } from './loginEnd';
import { launch, siteuserLogin, siteuserLogout } from './session';

jest.mock('../platform/alert', () => ({ systemAlert: jest.fn() }));

const guest = { company_id: settings.companyId, installation_id: 'device-1' };
const member = { ...guest, siteuser_token: 'secret-token' };
/**
 * Only siteuser matters to these tests; the cast lets the other parts stay empty.
 */
const stateOf = (siteuser: object) => ({ company: {}, page: {}, siteuser }) as never;

/**
 * Each call replaces the previous answer, and that answer then serves every request until the next
 * call.
 */
const answer = (data: unknown) => jest.spyOn(Api, 'fetch').mockResolvedValue({ data } as never);

beforeEach(() => {
  jest.mocked(systemAlert).mockClear();
  // Both writes are needed: a login counts only with a token in the installation and a user id in
  // the site state.
  setInstallation(member);
  setZstoreState(stateOf({ id: 7 }));
});

describe('launch', () => {
  // The backend's message wins over message_type. The last two rows end in the general hint, one
  // for want of any reason, the other because its message is only an address and an error.
  test.each([
    [{ status: 'error', message: '维护中' }, '应用启动失败: 维护中'],
    [{ status: 'error', message_type: 'blocked' }, '应用启动失败: blocked'],
    [{ status: 'error' }, '应用启动失败: 请检查网络连接'],
    [{ status: 'error', message: '网络错误: http://x TypeError' }, '应用启动失败: 请检查网络连接'],
  ])('%j is told, and the stored login stays', async (reply, message) => {
    answer(reply);
    await launch();
    expect(systemAlert).toHaveBeenCalledWith(message);
    expect(getLoginSiteuserId()).toBe(7);
  });

  test('a refresh without an installation leaves the device unregistered', async () => {
    // The missing installation fails isInstallation, so takeInstallation clears the stored login
    // data instead of replacing it.
    answer({ status: 'success', refresh_installation: true });
    await launch();
    expect(getInstallation()).toBeNull();
  });

  test.each([
    [500, true],
    [settings.companyId, true],
    [999, false],
  ])('an installation of company %i stays: %s', async (company_id, stays) => {
    setInstallation({ ...member, company_id });
    // This reply orders no refresh, so only the company check ahead of the request can have
    // removed the installation.
    answer({ status: 'success' });
    await launch();
    expect(getInstallation() !== null).toBe(stays);
  });

  test('offers a newer version at the start only', async () => {
    answer({ status: 'success', update_version: '26.1' });
    // reLaunch passes the same option, so going on as a new device brings no update prompt.
    await launch({ checkUpdate: false });
    expect(systemAlert).not.toHaveBeenCalled();
    await launch();
    expect(systemAlert).toHaveBeenCalledWith('更新提示', '新版本(26.1)已发布，是否立即更新？', expect.anything());
  });
});

describe('login and logout', () => {
  // The replies fail at different points: a text has no status, the second lacks an installation,
  // and the third's installation has no installation_id.
  test.each([['<html>502</html>'], [{ status: 'success' }], [{ status: 'success', installation: { company_id: 1 } }]])(
    'a login reply such as %j is an error and changes nothing',
    async (reply) => {
      answer(reply);
      expect((await siteuserLogin('other')).status).toBe('error');
      expect(getInstallation()).toEqual(member);
    },
  );

  test('a complete reply replaces the login', async () => {
    answer({ status: 'success', installation: { ...guest, siteuser_token: 'b' }, zstore_state: stateOf({ id: 8 }) });
    await siteuserLogin('b');
    expect(getLoginSiteuserId()).toBe(8);
  });

  // A login ends only if a user was logged in and the id then differs: 7 to 7 gives 0, 7 to 8
  // gives 1. A guest has no token, so the leftover id 7 counts for nobody.
  test.each([
    ['the same user again', member, 7, 0],
    ['another user', member, 8, 1],
    ['a guest, on a device that still holds a former user’s site state', guest, 8, 0],
  ])('what a login ends: %s', async (_name, stored, id, ends) => {
    setInstallation(stored);
    // Read after the setup, because storing the guest over the member already ends a login and
    // would be counted too.
    const before = countEndedLogins();
    answer({ status: 'success', installation: { ...guest, siteuser_token: 'b' }, zstore_state: stateOf({ id }) });
    await siteuserLogin('b');
    expect(countEndedLogins() - before).toBe(ends);
  });

  test('a failed logout changes nothing, a complete one ends the login', async () => {
    // Success without an installation counts as a failed logout, since there is no guest record to
    // store.
    answer({ status: 'success' });
    expect(await siteuserLogout()).toBe(false);
    expect(getLoginSiteuserId()).toBe(7);
    // The guest record has no token, and that alone ends the login; the new site state replaces
    // the one of user 7.
    answer({ status: 'success', installation: guest, zstore_state: stateOf({}) });
    expect(await siteuserLogout()).toBe(true);
    expect(getLoginSiteuserId()).toBeUndefined();
    expect(getZstoreState()?.siteuser).toEqual({});
  });

  test('no log line carries the token', async () => {
    const lines: unknown[] = [];
    for (const level of ['log', 'warn', 'error'] as const)
      jest.spyOn(console, level).mockImplementation((...args) => void lines.push(args));
    // One reply serves all three calls, so the token passes through the launch, the login and the
    // logout.
    answer({ status: 'success', installation: member, zstore_state: stateOf({ id: 7 }) });
    await launch();
    await siteuserLogin(member.siteuser_token);
    await siteuserLogout();
    // Without any captured line the next check would pass for nothing.
    expect(lines.length).toBeGreaterThan(0);
    expect(JSON.stringify(lines)).not.toContain(member.siteuser_token);
  });
});
