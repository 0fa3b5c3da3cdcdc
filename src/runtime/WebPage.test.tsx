/*
 * Tests which messages and page loads WebPage lets through, by playing the native side of the web
 * view. Events go in through the package's module on React Native's bridge, and the verdict on a
 * load comes back through a mocked native module into mockAnswers. The link functions are mocked
 * as well, so the tests can compare which addresses were handed to the browser or the system.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { openBrowser, openWithSystem } from '../platform/links';
import { WebPage } from './WebPage';

jest.mock('../platform/links', () => ({ openBrowser: jest.fn(), openWithSystem: jest.fn() }));

/**
 * Jest lifts the mock below above the imports, and its factory may use a variable of the file only
 * if the name starts with "mock".
 */
const mockAnswers: boolean[] = [];
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  shouldStartLoadWithLockIdentifier: (mayLoad: boolean) => mockAnswers.push(mayLoad),
}));

const { default: bridge } = jest.requireActual('react-native/Libraries/BatchedBridge/BatchedBridge');

/** Android's half of the view, with the fields that it sends; the package's other half runs as it is. */
function tell(event: 'onMessage' | 'onShouldStartLoadWithRequest', url: string, more: object): void {
  const [view] = screen.container.queryAll(({ type }) => type === 'RNCWebView');
  const nativeEvent = { target: 1, url, loading: false, title: '', canGoBack: false, canGoForward: false, ...more };
  // The event carries the name from the view's own props, by which the package finds the view it
  // is meant for.
  const { messagingModuleName } = view.props;
  bridge.getCallableModule('RNCWebViewMessagingModule')[event]({ nativeEvent, messagingModuleName });
}

/** Asked for a link or a redirect, not for what the app itself opens, nor for a frame within the page. */
function mayLoad(url: string): boolean | undefined {
  tell('onShouldStartLoadWithRequest', url, { lockIdentifier: 1 });
  // Taking the verdict out leaves none behind for the next question; undefined means that none was
  // given.
  return mockAnswers.pop();
}

beforeEach(() => jest.mocked(openBrowser).mockClear());

test('a view that has moved on is not heard, and does not take the camera along', async () => {
  const heard: string[] = [];
  await render(<WebPage url="https://rtc.test/room" isBoundToOrigin onMessage={(text) => heard.push(text)} />);
  tell('onMessage', 'https://rtc.test', { data: 'own' });
  // This address starts with the page's own origin, so a check by prefix would wrongly accept it.
  tell('onMessage', 'https://rtc.test.evil.test', { data: 'foreign' });
  expect(heard).toEqual(['own']);

  expect(mayLoad('https://rtc.test/next')).toBe(true);
  expect(mayLoad('https://evil.test/')).toBe(false);
  expect(mayLoad('tel:10086')).toBe(false);
  expect(jest.mocked(openBrowser).mock.calls).toEqual([['https://evil.test/']]);
  expect(jest.mocked(openWithSystem).mock.calls).toEqual([['tel:10086']]);
});

test('a release leaves what is not encrypted to the browser', async () => {
  // WebPage reads the flag at each check, so setting it after the import is enough.
  Object.assign(globalThis, { __DEV__: false });
  await render(<WebPage url="http://old.test/" />);
  await fireEvent.press(screen.getByText('在浏览器中打开'));
  await screen.rerender(<WebPage url="https://new.test/" />);
  expect(mayLoad('http://old.test/next')).toBe(false);
  expect(mayLoad('https://other.test/')).toBe(true);
  Object.assign(globalThis, { __DEV__: true });
  // The first entry comes from mounting, the second from the press and the third from the refused
  // link. The https address is absent because this view isn't bound to its origin.
  expect(jest.mocked(openBrowser).mock.calls.flat()).toEqual([
    'http://old.test/',
    'http://old.test/',
    'http://old.test/next',
  ]);
});
