// Comes first: what it replaces must not have been loaded yet.
import './testing/nativeModules';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { getReleaseInfo } from '../config/appConfig';
import { Api, clearRegisterPromiseCache } from '../net/api';
import { deleteLoginData, getLoginSiteuserId } from '../net/installation';
import { MMKVS } from '../platform/fastStore';
import { startSampleBackend } from './testing/sampleBackend';

jest.setTimeout(180_000);
/**
 * One wait may take a minute and a test chains several, hence the longer limit for the test as a
 * whole.
 */
const patiently = { timeout: 60_000 };

let backend: Awaited<ReturnType<typeof startSampleBackend>>;
beforeAll(async () => void (backend = await startSampleBackend()));
afterAll(() => backend.close());

const textAt = async (url: string) => (await fetch(url, { headers: { 'User-Agent': 'Android 14' } })).text();
/**
 * Takes the last match, because a text can stand on the screen more than once.
 */
const tap = async (text: string) => fireEvent.press((await screen.findAllByText(text, {}, patiently)).at(-1)!);

async function logInByCode(root: string, mobile: string) {
  await tap('验证码登录');
  await fireEvent.changeText(screen.getByPlaceholderText('请输入手机号'), mobile);
  await tap('我已阅读并同意');
  await tap('发送验证码');
  await screen.findByText(/^验证码\(\d+\)$/, {}, patiently);
  const inbox = await textAt(`${root}/sms`);
  // The inbox is cut at the first mention of this number, so the code found is the first one after
  // it and not one listed earlier for another number. Each case therefore registers a number of
  // its own.
  const [, code] = /验证码 (\d{6})/.exec(inbox.slice(inbox.indexOf(mobile)))!;
  await fireEvent.changeText(screen.getByPlaceholderText('请输入验证码'), code);
  await tap('验证码登录');
}

test.each([
  ['starts the app', true, '13900001711'],
  ['reaches the running app', false, '13900001712'],
])('on Android a friend registers below the promoter whose link %s', async (_how, starts, mobile) => {
  // Only the first visit is needed: what it has stored holds the promoter's login and the
  // backend's address. `bePromoter` writes these back whenever the test has to act as the
  // promoter.
  const { stored } = (await backend.visitsOf('app_usedcar-qorpsp_share').next()).value!;
  const bePromoter = () => Object.entries<string>(stored).forEach(([key, text]) => MMKVS.set(key, text));
  const root = stored['app:rootUrl'];
  bePromoter();
  const site = await textAt(`${root}${new URL(getReleaseInfo().pageUrl).pathname}?pshop_id=${getLoginSiteuserId()}`);
  const [, url] = /href="([^"]+)">在应用中打开/.exec(site)!;

  // From here on the device is the friend's, so the promoter's login must be gone before the app
  // is rendered.
  deleteLoginData();
  clearRegisterPromiseCache();
  // A link that starts the app is its initial URL. Otherwise that is null, and the link is handed
  // to the listener once the home screen stands.
  jest.mocked(Linking.getInitialURL).mockResolvedValue(starts ? url : null);
  const { LaunchedApp } = await import('./LaunchedApp');
  await render(<LaunchedApp />);
  if (!starts) {
    await screen.findByText('我的', {}, patiently);
    const [, listener] = jest.mocked(Linking.addEventListener).mock.lastCall!;
    await act(() => listener({ url }));
  }
  await logInByCode(root, mobile);
  await screen.findByText('我的', {}, patiently);
  // Read before `bePromoter` puts the promoter's login back over the friend's.
  const friend = getLoginSiteuserId();
  await screen.unmount();

  bePromoter();
  // Asked as the promoter: the friend must come first in the list of those below them.
  const { data } = await Api.fetch('post/ccode/run_ccode', { action: 'qorpsp_user.get_child_list', kwargs: {} });
  expect(data.result.objects[0].data.siteuser_id).toBe(friend);
});
