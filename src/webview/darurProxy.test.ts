import { speak } from 'expo-speech';
import { asyncGetRootUrl } from '../config/appConfig';
import { EVENT_TO_WEBVIEW, globalEvents } from '../net/globals';
import { connectTcp } from '../platform/tcp';
import { runtimeApi } from '../runtime/runtimeApi';
import { wx } from './darurProxy';

jest.mock('expo-speech', () => ({ speak: jest.fn() }));
jest.mock('../platform/tcp', () => ({ connectTcp: jest.fn() }));

test('native and web pages share the page storage', async () => {
  await wx.vykSetStorage({ key: 'city', value: { code: '540100' } });
  expect(await runtimeApi.getStorage('city')).toEqual({ code: '540100' });
  expect(await wx.multiGetStorage({ keys: ['city', 'none'] })).toEqual([{ code: '540100' }, null]);
  expect(await wx.multiGetStorage({ keys: [] })).toEqual([]);
});

test('only an address of the web becomes the backend’s', () => {
  const before = asyncGetRootUrl();
  for (const rootUrl of ['', 'javascript:1', 'file:///etc', 'nowhere']) wx.setRootConfig({ rootUrl });
  expect(wx.getRootConfig()).toEqual({ rootUrl: before });
  expect(wx.setRootConfig({ rootUrl: 'https://other.example/' })).toEqual({ rootUrl: 'https://other.example' });
  expect(wx.setRootConfig({ rootUrl: ' http:other.example/a/?b#c' })).toEqual({ rootUrl: 'http://other.example/a' });
  wx.setRootConfig({ rootUrl: before });
});

test('numbers go over TCP as 16-bit units, and only the newest connection counts', async () => {
  const write = jest.fn();
  jest.mocked(connectTcp).mockReturnValue({ write, destroy: jest.fn() });
  await wx.tcpWrite({ data: [1] });
  await wx.tcpCreateConnection({ host: 'printer', port: 9100 });
  const [, first] = jest.mocked(connectTcp).mock.calls[0];
  await wx.tcpWrite({ data: [1, 2, 258] });
  expect(write.mock.calls).toEqual([[Uint8Array.from([1, 0, 2, 0, 2, 1])]]);
  first.onConnect();
  expect(await wx.tcpGetState()).toEqual({ client: true, state: 'connect' });

  jest.mocked(connectTcp).mockReturnValue({ write, destroy: jest.fn() });
  await wx.tcpCreateConnection({ host: 'printer', port: 9100 });
  first.onClose();
  expect(await wx.tcpGetState()).toEqual({ client: true, state: 'pending' });
});

test.each([
  ['return context.params.a + 1', 3],
  ['return Promise.reject("no")', 'no'],
  ['callback(1); return 2', 1],
  ['throw new Error("broken")', 'Error: broken'],
  ['', undefined],
])('the script "%s" ends with %j', async (script, expected) => {
  expect(await wx.executeScript({ script, params: { a: 2 } })).toEqual(expected);
});

test('permissions outside the list, and printers that are not there, are refused', async () => {
  await expect(wx.requestAndroidPermission({ permission: 'android.permission.INTERNET' })).rejects.toThrow(
    '无效的权限',
  );
  expect(await wx.callPackagePrinter({ method: 'reset' })).toEqual({ status: 'error', message: '非法的方法: reset' });
  expect(await wx.callPackagePrinter({ method: 'show' })).toMatchObject({
    message: expect.stringMatching(/^执行失败: /),
  });
});

test('a success that throws is followed by complete, and not by fail', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const [fail, complete] = [jest.fn(), jest.fn()];
  const success = () => {
    throw new Error('broken');
  };
  await wx.setStorage({ key: 'a', data: 1, success, fail, complete });
  expect(fail).not.toHaveBeenCalled();
  expect(complete).toHaveBeenCalledWith({ errMsg: 'setStorage:ok' });
});

test('the events of speech tell which text they are about', async () => {
  const heard: unknown[] = [];
  globalEvents.on(EVENT_TO_WEBVIEW, (event) => heard.push(event));
  await wx.ttsSpeak({ text: '一' });
  await wx.ttsSpeak({ text: '二' });
  const [first, second] = jest.mocked(speak).mock.calls.map(([, options]) => options as Record<string, () => void>);
  first.onStart();
  first.onDone();
  second.onStopped();
  expect(heard).toEqual([
    { type: 'tts:start', data: { utteranceId: 1 } },
    { type: 'tts:finish', data: { utteranceId: 1 } },
    { type: 'tts:cancel', data: { utteranceId: 2 } },
  ]);
});
