import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ZorbelcText } from './ZorbelcText';
import { ZorbelcView } from './ZorbelcView';

interface Button {
  id: string;
  caption: string;
}

const tapped = jest.fn();

/** Buttons below each other. A tap on one is told, and puts others in their place. */
function Buttons({ first, then }: { first: Button[]; then: Button[] }) {
  const [buttons, setButtons] = useState(first);
  return buttons.map(({ id, caption }) => (
    <ZorbelcView
      key={id}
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
/** A touch on a button, as Android tells of its end. */
const tap = (caption: string, pageX = 100, pageY = 300) =>
  fireEvent.press(screen.getByText(caption), { nativeEvent: { changedTouches: [{ pageX, pageY, timestamp: now }] } });

beforeEach(() => {
  tapped.mockClear();
  now += 10_000;
});

const [remove, next] = [
  { id: 'a', caption: '删除一' },
  { id: 'b', caption: '删除二' },
];
const plus = { id: 'a', caption: '+' };

test.each([
  ['a question that appears is not answered', [remove], [remove, { id: 'q', caption: '确定' }], '确定', 380, 400],
  ['a row that moves up is not removed, too', [remove, next], [next], '删除二', 200, 300],
  [
    'a button that says something else now does not do that',
    [remove],
    [{ ...remove, caption: '恢复' }],
    '恢复',
    60,
    300,
  ],
  ['a stepper takes quick taps', [plus], [plus], '+', 60, 300, true],
  ['so do two buttons that both stood there', [remove, next], [remove, next], '删除二', 60, 360, true],
  ['what has stood for a while takes taps', [remove], [next], '删除二', 600, 300, true],
])('%s', async (_, first, then, second, pause, pageY, counts = false) => {
  await render(<Buttons first={first} then={then} />);
  await tap(first[0].caption);
  now += pause;
  await tap(second, 104, pageY);
  expect(tapped.mock.calls.flat()).toEqual([first[0].caption, ...(counts ? [second] : [])]);
});

test('a tap that was refused starts no new pause, and a screen reader needs none', async () => {
  await render(<Buttons first={[remove]} then={[next]} />);
  await tap('删除一');
  for (const pause of [300, 250]) {
    now += pause;
    await tap('删除二');
  }
  expect(tapped.mock.calls.flat()).toEqual(['删除一', '删除二']);
  await screen.rerender(<Buttons key="again" first={[remove]} then={[next]} />);
  for (const caption of ['删除一', '删除二']) {
    await fireEvent.press(screen.getByText(caption), { nativeEvent: { changedTouches: undefined } });
  }
  expect(tapped).toHaveBeenCalledTimes(4);
});
