import { fireEvent, render, screen } from '@testing-library/react-native';
import { openBrowser } from '../platform/links';
import { WebPage } from './WebPage';

jest.mock('../platform/links', () => ({ openBrowser: jest.fn() }));

const mockDrawn: { onMessage: (event: object) => void; onShouldStartLoadWithRequest?: (request: object) => boolean }[] =
  [];
jest.mock('react-native-webview', () => ({
  WebView(props: (typeof mockDrawn)[number]) {
    mockDrawn.push(props);
    return null;
  },
}));

test('a view that has moved on is not heard, and does not take the camera along', async () => {
  const heard: string[] = [];
  await render(<WebPage url="https://rtc.test/room" isBoundToOrigin onMessage={(text) => heard.push(text)} />);
  const { onMessage, onShouldStartLoadWithRequest: mayLoad } = mockDrawn[0];
  onMessage({ nativeEvent: { url: 'https://rtc.test/other', data: 'own' } });
  onMessage({ nativeEvent: { url: 'https://rtc.test.evil.test/', data: 'foreign' } });
  expect(heard).toEqual(['own']);

  expect(mayLoad?.({ url: 'https://rtc.test/next', isTopFrame: true })).toBe(true);
  expect(mayLoad?.({ url: 'https://frame.test/', isTopFrame: false })).toBe(true);
  expect(mayLoad?.({ url: 'https://evil.test/', isTopFrame: true })).toBe(false);
  expect(openBrowser).toHaveBeenCalledWith('https://evil.test/');
});

test('a release leaves what is not encrypted to the browser', async () => {
  Object.assign(globalThis, { __DEV__: false });
  jest.mocked(openBrowser).mockClear();
  await render(<WebPage url="http://old.test/" />);
  await fireEvent.press(screen.getByText('在浏览器中打开'));
  await screen.rerender(<WebPage url="https://new.test/" />);
  const mayLoad = mockDrawn.at(-1)?.onShouldStartLoadWithRequest;
  expect(mayLoad?.({ url: 'http://old.test/next', isTopFrame: true })).toBe(false);
  expect(mayLoad?.({ url: 'https://other.test/', isTopFrame: true })).toBe(true);
  Object.assign(globalThis, { __DEV__: true });
  expect(jest.mocked(openBrowser).mock.calls.flat()).toEqual([
    'http://old.test/',
    'http://old.test/',
    'http://old.test/next',
  ]);
});
