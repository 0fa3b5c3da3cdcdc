import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { notePageShown, noteTouch } from './steadyTap';
import { ZorbelcText } from './ZorbelcText';
import { ZorbelcView } from './ZorbelcView';

interface Button {
  id: string;
  caption: string;
  keepsMeaning?: boolean;
}

const tapped = jest.fn();
let draw: (buttons: Button[]) => void;

/** Buttons below each other. A tap on one is told, and puts others in their place. */
function Buttons({ first, then }: { first: Button[]; then: Button[] }) {
  const [buttons, setButtons] = useState(first);
  useEffect(() => void (draw = setButtons), []);
  return buttons.map(({ id, caption, keepsMeaning }) => (
    <ZorbelcView
      key={id}
      keepsMeaning={keepsMeaning}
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
const touchAt = (pageX: number, pageY: number) => ({
  nativeEvent: { changedTouches: [{ pageX, pageY, timestamp: now }] },
});
const tap = (caption: string, pageY = 300) => fireEvent.press(screen.getByText(caption), touchAt(100, pageY));
const touchNothing = () => noteTouch(touchAt(200, 700) as unknown as GestureResponderEvent);

async function show(first: Button[], then: Button[] = first) {
  await render(<Buttons first={first} then={then} />);
  now += 1000;
}

beforeEach(() => {
  tapped.mockClear();
  jest.spyOn(performance, 'now').mockImplementation(() => now);
  now += 10_000;
});

const [remove, next] = [
  { id: 'a', caption: '删除一' },
  { id: 'b', caption: '删除二' },
];
const question = { id: 'q', caption: '确定' };
const plus = { id: 'a', caption: '+' };

test.each([
  ['a question that appears is not answered', [remove], [remove, question], '确定', 400],
  ['a row that moves up is not removed, too', [remove, next], [next], '删除二', 300],
  ['a button that says something else now does not do that', [remove], [{ ...remove, caption: '恢复' }], '恢复', 300],
  ['a stepper takes quick taps', [plus], [plus], '+', 300, true],
  ['so do two buttons that both stood there', [remove, next], [remove, next], '删除二', 360, true],
  [
    'so does one whose words tell how things stand',
    [{ ...plus, caption: '价格', keepsMeaning: true }],
    [{ ...plus, caption: '价格，升序', keepsMeaning: true }],
    '价格，升序',
    300,
    true,
  ],
  [
    'so does an arrow that leads back from what appears',
    [remove],
    [{ id: 'x', caption: '返回', keepsMeaning: true }],
    '返回',
    20,
    true,
  ],
  [
    'a number that counts on changes nothing',
    [{ ...plus, caption: '结算(1)' }],
    [{ ...plus, caption: '结算(2)' }],
    '结算(2)',
    300,
    true,
  ],
])('%s', async (_, first, then, second, pageY, counts = false) => {
  await show(first, then);
  await tap(first[0].caption);
  for (let more = 0; more < 3; more++) {
    now += 300;
    await tap(second, pageY);
  }
  expect(tapped.mock.calls.flat()).toEqual([first[0].caption, ...(counts ? [second, second, second] : [])]);
  now += 500;
  await tap(second, pageY);
  expect(tapped).toHaveBeenLastCalledWith(second);
});

test('tapping on while something loads does nothing to what then appears', async () => {
  await show([remove], []);
  await tap('删除一');
  for (let touch = 0; touch < 4; touch++) {
    now += 400;
    touchNothing();
  }
  await act(async () => draw([question]));
  now += 400;
  await tap('确定');
  expect(tapped.mock.calls.flat()).toEqual(['删除一']);
});

test('what has just appeared, or says something new, takes its first tap once it can have been seen', async () => {
  await show([remove]);
  for (const buttons of [[question], [{ ...question, caption: '支付' }]]) {
    now += 5000;
    await act(async () => draw(buttons));
    now += 200;
    await tap(buttons[0].caption);
    expect(tapped).not.toHaveBeenCalled();
  }
  now += 500;
  await tap('支付');
  expect(tapped.mock.calls.flat()).toEqual(['支付']);
});

test('so does what another page has covered until then', async () => {
  await show([remove, next]);
  notePageShown();
  for (const wait of [200, 600]) {
    now += wait;
    await tap('删除二');
  }
  expect(tapped).toHaveBeenCalledTimes(1);
});

test('a screen reader needs no pause', async () => {
  await render(<Buttons first={[remove]} then={[next]} />);
  for (const caption of ['删除一', '删除二'])
    await fireEvent.press(screen.getByText(caption), { nativeEvent: { changedTouches: undefined } });
  expect(tapped).toHaveBeenCalledTimes(2);
});
