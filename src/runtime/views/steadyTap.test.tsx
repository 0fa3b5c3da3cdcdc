/*
 * Taps buttons that change under the finger and checks which of the following taps still reach
 * their handler. The clock is `now`: it stands in for `performance.now` and stamps the touches, so
 * a test sets each pause by adding to it. steadyTap keeps its last run of touches between tests,
 * which is why the clock only ever goes forward. Captions of taps that counted gather in `tapped`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { noteTouch } from './steadyTap';
import { ZorbelcText } from './ZorbelcText';
import { ZorbelcView } from './ZorbelcView';

interface Button {
  id: string;
  caption: string;
  /** What a screen reader says. */
  label?: string;
}

const tapped = jest.fn();
let draw: (buttons: Button[]) => void;

/** A tap on a button is told, and puts others in their place. */
function Buttons({ first, then }: { first: Button[]; then: Button[] }) {
  const [buttons, setButtons] = useState(first);
  // Lets a test change the buttons without a tap. `void` matters: React would take a returned
  // setter for the effect's cleanup.
  useEffect(() => void (draw = setButtons), []);
  // The id decides what is the same control: one that stays keeps its history under a new caption,
  // while a new id starts afresh.
  return buttons.map(({ id, caption, label }) => (
    <ZorbelcView
      key={id}
      accessibilityLabel={label}
      onClick={() => {
        tapped(caption);
        setButtons(then);
      }}
    >
      <ZorbelcText>{caption}</ZorbelcText>
    </ZorbelcView>
  ));
}

let now = 10_000;

/** A touch, as Android tells of its end. */
const touchAt = (pageY: number) => ({ nativeEvent: { changedTouches: [{ pageX: 100, pageY, timestamp: now }] } });
/** A click, as a browser tells of it. */
const clickOf = (detail: number, pointerType = 'mouse') => ({
  nativeEvent: { changedTouches: undefined, pageX: 100, pageY: HERE, timeStamp: now, pointerType, detail },
});
const HERE = 300;
/**
 * 40 pixels off: too far for the same finger place (16), but within a hurried thumb's reach (48).
 */
const BESIDE = 340;
/**
 * 50 pixels off, just out of the thumb's reach.
 */
const ELSEWHERE = 350;
const tap = (caption: string, event: ReturnType<typeof touchAt | typeof clickOf> = touchAt(HERE)) =>
  fireEvent.press(screen.getByText(caption), event);
/**
 * Reported without any control, as a touch that hits nothing.
 */
const touchNothing = () => noteTouch(touchAt(HERE) as unknown as GestureResponderEvent);

async function show(first: Button[], then: Button[] = first) {
  await render(<Buttons first={first} then={then} />);
  // What is drawn must be older than the first tap: a neighbour counts only if it came strictly
  // before that.
  now += 1000;
}

beforeEach(() => {
  tapped.mockClear();
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  // Longer than the 3000 ms for which an earlier tap matters, so a test's first tap has nothing
  // before it.
  now += 10_000;
});

const [remove, next] = [
  { id: 'a', caption: '删除一' },
  { id: 'b', caption: '删除二' },
];
const question = { id: 'q', caption: '确定' };
const plus = { id: 'a', caption: '+' };

// The last entry tells whether the three quick taps on the second caption count, too.
test.each([
  ['a question that appears is not answered', [remove], [remove, question], '确定'],
  ['a row that moves up is not removed, too', [remove, next], [next], '删除二'],
  ['a button that says something else now does not do that', [remove], [{ ...remove, caption: '恢复' }], '恢复'],
  ['a stepper takes quick taps', [plus], [plus], '+', true],
  [
    'a number that counts on changes nothing',
    [{ ...plus, caption: '1 件' }],
    [{ ...plus, caption: '2 件' }],
    '2 件',
    true,
  ],
  [
    'nor does a label that only tells how things stand',
    [{ ...plus, caption: '价格' }],
    [{ ...plus, caption: '价格', label: '价格，升序' }],
    '价格',
    true,
  ],
])('%s', async (_, first, then, second, counts = false) => {
  await show(first, then);
  await tap(first[0].caption);
  for (let more = 0; more < 3; more++) {
    // Under the 500 ms that end a run, so all of these belong to the first tap, though the last
    // comes 900 ms after it.
    now += 300;
    await tap(second);
  }
  expect(tapped.mock.calls.flat()).toEqual([first[0].caption, ...(counts ? [second, second, second] : [])]);
  // Exactly 500 ms is no longer quick: a new run begins, and what has been in sight since the
  // first tap counts.
  now += 500;
  await tap(second);
  expect(tapped).toHaveBeenLastCalledWith(second);
});

test.each([
  ['what a tap brings is not hit by a thumb that comes down beside it', [remove], [remove, question], '确定'],
  ['nor is what it lays open', [remove, next], [next], '删除二'],
  ['what has stood beside it takes quick taps', [remove, next], [remove, next], '删除二', true],
  ['also if the first says something new', [remove, next], [{ ...remove, caption: '恢复' }, next], '删除二', true],
])('%s', async (_, first, then, second, counts = false) => {
  await show(first, then);
  await tap(first[0].caption);
  // Every touch lands 40 pixels from the one before, so each starts a run of its own. If one
  // doesn't count, the next is still judged by what was there at the first tap.
  for (const place of [BESIDE, HERE, BESIDE]) {
    now += 450;
    await tap(second, touchAt(place));
  }
  expect(tapped.mock.calls.flat()).toEqual([first[0].caption, ...(counts ? [second, second, second] : [])]);
  now += 500;
  await tap(second, touchAt(HERE));
  expect(tapped).toHaveBeenLastCalledWith(second);
});

test('what is tapped at another place counts at once, however new it is', async () => {
  await show([remove], [remove, question]);
  await tap('删除一');
  for (const place of [ELSEWHERE, HERE]) {
    now += 50;
    await tap('确定', touchAt(place));
  }
  expect(tapped.mock.calls.flat()).toEqual(['删除一', '确定', '确定']);
});

test('tapping on while something loads does nothing to what then appears', async () => {
  await show([remove], []);
  await tap('删除一');
  // No gap reaches 500 ms, so the tap on the question, 2000 ms after the first, still belongs to
  // the run that hit 删除一.
  for (let touch = 0; touch < 4; touch++) {
    now += 400;
    touchNothing();
  }
  await act(async () => draw([question]));
  now += 400;
  await tap('确定');
  expect(tapped.mock.calls.flat()).toEqual(['删除一']);
});

test.each([
  ['appears', [remove], [remove, question]],
  ['comes to light', [remove, question], [question]],
  ['says something new', [{ ...question, caption: '删除一' }], [question]],
])('nor does one more tap just as that %s, which a moment later counts', async (_, first, then) => {
  await show(first);
  await tap('删除一');
  now += 700;
  await act(async () => draw(then));
  // The tap comes 900 ms after the first, so it starts a new run, but what changed in the last 300
  // ms before it is taken as unseen, and this change is 200 ms old.
  now += 200;
  await tap('确定');
  expect(tapped.mock.calls.flat()).toEqual(['删除一']);
  // Now the change is 700 ms old.
  now += 500;
  await tap('确定');
  expect(tapped.mock.calls.flat()).toEqual(['删除一', '确定']);
});

test("a mouse's clicks are repeated only if the browser counts them so", async () => {
  await show([remove], [question]);
  await tap('删除一', clickOf(1));
  now += 50;
  // A second click of a double click goes on with the run, and that has hit another button.
  await tap('确定', clickOf(2));
  expect(tapped).toHaveBeenCalledTimes(1);
  now += 50;
  // A count of 1 starts afresh, however short the pause.
  await tap('确定', clickOf(1));
  expect(tapped.mock.calls.flat()).toEqual(['删除一', '确定']);
  now += 50;
  await act(async () => draw([next]));
  // For a finger the browser's count is not used; place and time decide, and both say that this
  // repeats the last tap.
  await tap('删除二', clickOf(1, 'touch'));
  expect(tapped).toHaveBeenCalledTimes(2);
});

test('a screen reader needs no pause', async () => {
  await render(<Buttons first={[remove]} then={[next]} />);
  // With neither touches nor a click count there is nothing to compare, so both presses count
  // although the clock stands still.
  for (const caption of ['删除一', '删除二'])
    await fireEvent.press(screen.getByText(caption), { nativeEvent: { changedTouches: undefined } });
  expect(tapped).toHaveBeenCalledTimes(2);
});
