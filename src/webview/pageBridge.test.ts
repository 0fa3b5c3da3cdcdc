/*
 * Drives a page bridge with the texts that a page would send, and checks what it pushes back and
 * what it does to the navigation. Each test gets its own bridge and fake navigation from open(),
 * but the global locals, the alert queue, the storage and the event emitter belong to imported
 * modules and outlive a single test. Both halves of a rule are usually checked: what is let
 * through and what is left undone.
 */
import { StackActions } from '@react-navigation/native';
import { EVENT_TO_WEBVIEW, globalEvents } from '../net/globals';
import { siteuserLogin } from '../net/session';
import { wechat } from '../platform/wechat';
import { alertQueue } from '../platform/alert';
import { VykProxyBase } from '../runtime/proxy';
import { getAllGlobalLocals, setAllGlobalLocals } from './globalLocals';
import { createPageBridge } from './pageBridge';

jest.mock('../net/session', () => ({ siteuserLogin: jest.fn(), reLaunch: jest.fn() }));

const slug = 'app_usedcar-qorsigned_contractdetail';

function open() {
  // Collects the messages that the bridge pushes, already parsed, in their order.
  const sent: { action: string; uuid?: string; response?: { message?: string } }[] = [];
  const navigation: any = {
    getState: () => ({ routes: [{ name: slug }], index: 0 }),
    getParent: () => undefined,
    navigate: jest.fn(),
    dispatch: jest.fn(),
    goBack: jest.fn(),
    // The test of a covered page replaces this method later, so the bridge's side must ask the
    // navigation object afresh each time.
    isFocused: () => true,
    canGoBack: () => true,
  };
  const vyk = new VykProxyBase({});
  vyk._setScreenNavigation(navigation);
  const bridge = createPageBridge({
    groupSlug: slug,
    groupSlugs: [slug, 'default-home', 'app_usedcar-car_detail'],
    bridgeKey: 'secret',
    getNavigation: () => navigation,
    vyk,
    // The array's push returns the new length, which is at least 1, so the bridge is told that the
    // page is still there.
    push: (text) => Boolean(sent.push(JSON.parse(text))),
    redraw: jest.fn(),
    showFailure: jest.fn(),
  });
  // The extra fields are spread last and can override the uuid or the key. A uuid given as
  // undefined is dropped by JSON.stringify, which makes a request that asks for no answer.
  const send = (action: string, params?: object, more: object = {}) =>
    bridge.onMessage(`json:${JSON.stringify({ action, params, uuid: '1', key: 'secret', ...more })}`);
  return { bridge, navigation, sent, send };
}

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('a page opens the pages of the app and a few routes of the shell, and nothing else', async () => {
  const { navigation, send } = open();
  const go = (path: string, options?: object, globalLocals?: object) =>
    send('bridge:navigate', { path, query: { uuid: 'a' }, options, globalLocals });

  await go('app_usedcar-car_detail', {}, { item: 1 });
  expect(navigation.dispatch).toHaveBeenLastCalledWith(StackActions.push('app_usedcar-car_detail', { uuid: 'a' }));
  expect(getAllGlobalLocals()).toEqual({ item: 1, _version: expect.any(Number) });

  // Neither the page's own slug nor an unknown path may touch the global locals or the navigation:
  // both return before those are set, so item is still 1 and dispatch has still been called once.
  await go(slug);
  expect(getAllGlobalLocals().item).toBe(1);
  await go('elsewhere');
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);

  // An accepted path given without global locals clears those of the page before, leaving only the
  // version.
  await go('charge', { redirectTo: true });
  expect(navigation.dispatch.mock.calls[1][0]).toMatchObject({ type: 'REPLACE', payload: { name: 'charge' } });
  expect(getAllGlobalLocals()).toEqual({ _version: expect.any(Number) });

  await go('default-home', { redirectTo: true });
  expect(navigation.navigate).toHaveBeenLastCalledWith(
    'Root',
    { screen: 'default-home', params: { uuid: 'a' } },
    { pop: true },
  );
});

// The cases stop at different guards: the key, the prefix, the parser and the lookup of handlers.
// The last needs an own-property check, since every plain object inherits a "constructor".
test.each([
  ['another page', 'json:{"action":"bridge:navigateBack","key":"guess"}'],
  ['no prefix', '{"action":"bridge:navigateBack","key":"secret"}'],
  ['no JSON', 'json:{'],
  ['an unknown action', 'json:{"action":"constructor","key":"secret"}'],
])('a message of %s is ignored', async (_what, text) => {
  const { bridge, navigation, sent } = open();
  await bridge.onMessage(text);
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(sent).toEqual([]);
});

test('a login is answered when the page asks for an answer, and its token is in no log', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.mocked(siteuserLogin).mockResolvedValue({ status: 'error', message: '登录已失效' });
  const { send, sent } = open();
  await send('bridge:login', { siteuserToken: 'top-secret' });
  // Sent without a uuid, so the login runs but isn't answered; that is why one message is expected
  // after two requests.
  await send('bridge:login', { siteuserToken: 'top-secret' }, { uuid: undefined });
  expect(sent).toEqual([{ action: 'bridge:login', uuid: '1', response: { status: 'error', message: '登录已失效' } }]);
  expect(JSON.stringify(log.mock.calls)).not.toContain('top-secret');
});

test('what the app can’t do is answered with the reason', async () => {
  const { send, sent } = open();
  await send('bridge:call', { name: 'fly' });
  await send('bridge:call', { name: 'constructor' });
  await send('bridge:call', { name: '_hidden' });
  // Rejects with a plain record instead of an Error, to check that its message is still read and
  // not turned into "[object Object]".
  wechat.share = () => Promise.reject({ message: 'no such target' });
  await send('bridge:share', { target: 'fly' });
  expect(sent.map(({ response }) => response?.message)).toEqual([
    '错误: 没有方法 fly',
    '错误: 没有方法 constructor',
    undefined,
    '分享错误: no such target',
  ]);
});

test('a page that is covered asks nothing over the one in front', async () => {
  const { navigation, sent, send } = open();
  const ask = () =>
    send('bridge:call', { name: 'callVykRuntime', option: { apiName: 'showModal', option: { content: '已签署' } } });
  // Not awaited, because the answer comes only once the dialog is closed, and nothing closes it
  // here.
  void ask();
  expect(alertQueue.get()).toMatchObject([{ message: '已签署' }]);
  navigation.isFocused = () => false;
  // Can be awaited: with the screen out of focus the question is answered at once as not
  // confirmed, and the queue still holds just the first dialog.
  await ask();
  expect([alertQueue.get().length, sent]).toMatchObject([1, [{ response: { confirm: false } }]]);
});

test('operations in the mini-program style answer through their callbacks', async () => {
  const { send, sent } = open();
  await send('bridge:executeWxApi', { name: 'getStorage', option: { key: 'none' } });
  await send('bridge:executeWxApi', { name: 'setStorage', option: { key: 'a', data: [1] } });
  await send('bridge:executeWxApi', { name: 'getStorage', option: { key: 'a' } });
  // Gives answers that are still pending a turn of the event loop before they are compared.
  await new Promise(setImmediate);
  expect(sent.map(({ response }) => response)).toEqual([
    { errMsg: 'getStorage:fail data not found' },
    { errMsg: 'setStorage:ok' },
    { errMsg: 'getStorage:ok', data: [1] },
  ]);
});

test('events of the device reach a page that listens once, until it is closed', async () => {
  const { bridge, send, sent } = open();
  await send('bridge:call', { name: 'startListernHost' });
  // Asking again must not add a second listener, or the one event below would arrive twice.
  await send('bridge:call', { name: 'startListernHost' });
  globalEvents.emit(EVENT_TO_WEBVIEW, { type: 'tts:start' });
  bridge.close();
  globalEvents.emit(EVENT_TO_WEBVIEW, { type: 'tts:finish' });
  expect(sent).toEqual([{ action: 'push:webview', response: { type: 'tts:start' } }]);
});

// Empties the global locals that the navigation test has filled.
afterAll(() => setAllGlobalLocals());
