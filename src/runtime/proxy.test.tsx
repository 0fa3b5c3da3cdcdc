/*
 * Mounts a page in a real stack, takes hold of its proxy, and checks that what the proxy opens
 * appears only while that page is in front and goes away with it. The factory passed to definePage
 * hands the proxy out through a shared variable, so a test can go on calling it after the page is
 * covered or left. The results are read from the navigation state, the alert queue and the toast
 * store. Every test starts with the page pushed above the list.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { globalEvents } from '../net/globals';
import { alertQueue, closeAlert } from '../platform/alert';
import { deviceLocation } from '../platform/location';
import { photoAlbum } from '../platform/photoAlbum';
import { definePage } from './definePage';
import type { DarurVykProxy } from './proxy';
import { defineStore } from './store';
import { toastStore } from './toasts';

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<ParamListBase>();

const Empty = () => null;

/**
 * Holds the proxy of the page mounted last; a test with two such pages has to save the first one
 * before it pushes the second.
 */
let page: DarurVykProxy;
let timesCovered = 0;
const Page = definePage({
  slug: 'app_usedcar-test',
  workflowStoreOptionsFactory: (vyk) => {
    page = vyk;
    // A listener is dropped once it has been told, so it is registered again at each show.
    return defineStore({}, { onShow: () => vyk.onCovered(() => (timesCovered += 1)) });
  },
  Layout: Empty,
});

/**
 * Waits for a timer, not just for promises: the proxy holds back links asked for on arrival until
 * a timeout has run.
 */
const settle = (time = 0) => act(() => new Promise((done) => setTimeout(done, time)));

async function push(name: string) {
  await act(async () => container.dispatch(StackActions.push(name)));
  await settle();
}

async function back() {
  await act(async () => container.goBack());
  await settle();
}

/** What the user sees: the screens above the first, and what lies over them. */
const seen = () => ({
  screens: container
    .getRootState()!
    .routes.slice(1)
    .map(({ name }) => name),
  alerts: alertQueue.get().map(({ message, title }) => message || title),
  toast: toastStore.get()?.title,
});

beforeEach(async () => {
  await render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        {['list', 'other', 'feature-login'].map((name) => (
          <Stack.Screen key={name} name={name} component={Empty} />
        ))}
        <Stack.Screen name="page">{(screen) => <Page {...screen} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The list is the first screen and is left out of what is seen, so the screens start as "page".
  await push('page');
});

/**
 * Each row names just the part of the view that it changes. For the alert that is its message,
 * which is taken before its title. The login row counts on nobody being logged in.
 */
const opened: [string, () => unknown, Partial<ReturnType<typeof seen>>][] = [
  ['a question', () => page.showModal({ content: '确定支付？' }), { alerts: ['确定支付？'] }],
  ['an alert', () => page.alert('提示', '加载错误'), { alerts: ['加载错误'] }],
  ['a loading', () => page.showLoading(), { toast: '加载中...' }],
  ['a next page', () => page.goToHref('other'), { screens: ['page', 'other'] }],
  ['the login', () => page.app.wxLogin(), { screens: ['page', 'feature-login'] }],
];

describe.each(opened)('%s', (_name, open, shown) => {
  // The promise is dropped on purpose: a question answers when it is closed, so waiting for it
  // here would not end.
  const openIt = () => act(async () => void open());

  test('is opened by the page in front, and goes with it', async () => {
    await openIt();
    expect(seen()).toMatchObject(shown);
    await act(async () => container.dispatch(StackActions.popToTop()));
    expect(seen()).toEqual({ screens: [], alerts: [], toast: undefined });
  });

  test('is not opened by a page that was left, or that another one covers', async () => {
    await push('other');
    await openIt();
    expect(seen()).toEqual({ screens: ['page', 'other'], alerts: [], toast: undefined });
    await back();
    // The first step back uncovers the page and the second removes it, so the next call comes from
    // a page that was left.
    await back();
    await openIt();
    expect(seen()).toEqual({ screens: [], alerts: [], toast: undefined });
  });
});

test('a question is a no when its page is left, or was left before', async () => {
  // Not awaited yet, because going back is what settles it.
  const asked = page.showModal({ content: '取消订单？' });
  await back();
  expect(await asked).toMatchObject({ confirm: false, cancel: true });
  expect(await page.showModal({ content: '取消订单？' })).toMatchObject({ confirm: false, cancel: true });
});

test.each<[string, () => Promise<object>]>([
  ['the position', () => page.getLocation()],
  ['the position of a sign-in', () => page.app.DarurBridge.call('amapGetCurrentPositionSignIn')],
  ['the album', () => page.saveImageToPhotosAlbum({ filePath: 'a.jpg' })],
])('before %s is asked for, the explanation goes with its page too', async (_what, ask) => {
  // An undecided permission is what brings up the explanation before the device is asked.
  for (const device of [deviceLocation, photoAlbum])
    jest.spyOn(device, 'getPermission').mockResolvedValue('undetermined');
  let isExplained = false;
  globalEvents.on('useCustomShowModal.show', (isVisible) => (isExplained = isVisible));
  const asked = ask();
  await settle();
  expect(isExplained).toBe(true);
  await back();
  expect(isExplained).toBe(false);
  const answer = await asked;
  // A page that was left gets the same answer as one whose explanation was withdrawn, and nothing
  // is shown for it.
  expect(await ask()).toEqual(answer);
  expect(isExplained).toBe(false);
});

test('a page that is shown again asks again', async () => {
  await push('other');
  await back();
  const asked = page.showModal({ content: '取消订单？' });
  const [alert] = alertQueue.get();
  // The second button is the one that confirms, so the answer below comes from a choice and not
  // from the page closing the question.
  closeAlert(alert, alert.buttons[1]);
  expect((await asked).confirm).toBe(true);
});

test('who asks at each show hears of each time that the page is covered, and of its end', async () => {
  timesCovered = 0;
  // A focus that comes sooner is taken for that of the mounting.
  await settle(60);
  // Each round covers the page once, and going back shows it again, which registers the listener
  // for the next round.
  for (const times of [1, 2]) {
    await push('other');
    expect(timesCovered).toBe(times);
    await back();
  }
  await back();
  // Two coverings and the leaving make three. The list of closers is emptied as it is run, so a
  // blur and an unmount together count once.
  expect(timesCovered).toBe(3);
});

test('the end of a late loading leaves the next page its own', async () => {
  // Pushing another "page" below puts a new proxy into the shared variable.
  const first = page;
  await act(async () => void first.showLoading());
  await push('page');
  await act(async () => void page.showLoading({ title: '保存中' }));
  // The first page is covered, so its call answers without touching the toast that the second one
  // shows.
  first.hideLoading();
  expect(seen().toast).toBe('保存中');
});
