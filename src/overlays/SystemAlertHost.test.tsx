/*
 * Checks when `SystemAlertHost` opens Android dialogs and whose answers count, with React Native's
 * dialog module replaced by `mockDialogs` and the clock by fake timers. `ask` queues an alert
 * whose buttons write to `answers`, `press` plays the user's answer, and `pass` moves the time on.
 * The dialog in `mockDialogs.open` is what the user would see at that moment.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { systemAlert } from '../platform/alert';
import { Touchable } from '../runtime/views/Touchable';
import { SystemAlertHost } from './SystemAlertHost';

type Answer = (action: string, button?: number) => void;

const POSITIVE = -1;
const NEGATIVE = -2;

/** Android's own dialogs, as React Native's module handles them: one at a time, and none from the background. */
const mockDialogs = {
  isInForeground: true,
  open: null as { title: string; answer: Answer } | null,
  getConstants: () => ({
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: POSITIVE,
    buttonNegative: NEGATIVE,
    buttonNeutral: -3,
  }),
  showAlert({ title }: { title: string }, _fail: unknown, answer: Answer) {
    if (!this.isInForeground) return;
    const former = this.open;
    this.open = { title, answer };
    // The new dialog is already in place when the former one hears of its dismissal, as its
    // handler may look at or change what is open.
    former?.answer('dismissed');
  },
};
// Jest lifts this call above the imports and lets its factory name an outer variable only if that
// begins with `mock`.
jest.mock('react-native/Libraries/NativeModules/specs/NativeDialogManagerAndroid', () => ({
  __esModule: true,
  default: mockDialogs,
}));

const press = (button: number) =>
  act(async () => {
    const dialog = mockDialogs.open;
    // Emptied before the answer is given, because the answer may open the next dialog, which would
    // then be wiped out.
    mockDialogs.open = null;
    dialog?.answer('buttonClicked', button);
  });

let answers: string[];
const ask = (title: string) =>
  systemAlert(
    title,
    undefined,
    ['取消', '确定'].map((text) => ({ text, onPress: () => answers.push(`${title} ${text}`) })),
    { onDismiss: () => answers.push(`${title} dismissed`) },
  );

const pass = (milliseconds: number) => act(async () => void jest.advanceTimersByTime(milliseconds));
/** So long Android itself waits for the second half of a double tap. */
const pause = () => pass(300);

/**
 * The touch carries the time of the faked clock, so the gaps between taps are those that `pass`
 * makes.
 */
const tapPage = () =>
  fireEvent.press(screen.getByRole('button', { name: '删除' }), {
    nativeEvent: { changedTouches: [{ pageX: 100, pageY: 300, timestamp: performance.now() }] },
  });

/**
 * Set by the spy on `addEventListener`, so a test can play the system that moves the app to and
 * fro.
 */
let changeAppState: (state: 'active' | 'background') => void;

beforeAll(() => void jest.useFakeTimers());
afterAll(() => void jest.useRealTimers());
beforeEach(async () => {
  answers = [];
  mockDialogs.open = null;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeAppState = listener;
    return { remove: () => {} } as never;
  });
  await render(
    <>
      <Touchable accessibilityRole="button" accessibilityLabel="删除" onPress={() => void ask('删除？')} />
      <SystemAlertHost />
    </>,
  );
  // Lets a wait left by an earlier tap run out, since the tests below expect their first alert at
  // once.
  await pause();
});

test('an alert waits until the taps that have called for it end, and the further ones do nothing', async () => {
  await tapPage();
  // Each gap of 250 is shorter than the 300 of a double tap, so each tap starts the wait again and
  // no dialog opens until a full pause.
  for (let more = 0; more < 3; more++) {
    await pass(250);
    expect(mockDialogs.open).toBeNull();
    await tapPage();
  }
  await pause();
  expect(mockDialogs.open?.title).toBe('删除？');
  await press(POSITIVE);
  // A tap right after the answer still belongs to the old series: even 500 milliseconds later it
  // has opened nothing.
  await tapPage();
  await pass(500);
  expect([mockDialogs.open, answers]).toEqual([null, ['删除？ 确定']]);
  await tapPage();
  await pause();
  expect(mockDialogs.open?.title).toBe('删除？');
  await press(NEGATIVE);
});

test('a second alert waits until the first is answered', async () => {
  await act(async () => {
    ask('first');
    ask('second');
  });
  expect(mockDialogs.open?.title).toBe('first');
  await press(POSITIVE);
  expect(mockDialogs.open).toBeNull();
  await pause();
  expect(mockDialogs.open?.title).toBe('second');
  await press(NEGATIVE);
  expect(answers).toEqual(['first 确定', 'second 取消']);
});

test('one that came in the background, or was open before, is there when the app comes back', async () => {
  // The mock drops a dialog shown now, as from the background, so the alert must be shown again on
  // return.
  mockDialogs.isInForeground = false;
  await act(async () => void ask('late'));
  mockDialogs.isInForeground = true;
  await act(async () => changeAppState('active'));
  // If the host shows the alert a second time, the mock dismisses the former dialog; that must not
  // be written down as the user's answer.
  await act(async () => changeAppState('active'));
  expect(mockDialogs.open?.title).toBe('late');
  await press(POSITIVE);
  expect(answers).toEqual(['late 确定']);
});

test('one that was withdrawn takes no answer, and makes room for the next', async () => {
  let withdraw!: () => void;
  await act(async () => {
    withdraw = ask('withdrawn');
  });
  // Kept so that its button can be pressed after the withdrawal, as by a tap already on its way.
  const shown = mockDialogs.open;
  await act(async () => withdraw());
  shown?.answer('buttonClicked', POSITIVE);
  await act(async () => void ask('next'));
  expect(mockDialogs.open?.title).toBe('next');
  await press(POSITIVE);
  expect(answers).toEqual(['next 确定']);
});
