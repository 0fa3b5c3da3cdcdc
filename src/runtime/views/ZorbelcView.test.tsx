/*
 * Renders nested views, presses the texts in them and checks which handlers are called, in which
 * order and with whose dataset. Both tests rest on a press being passed outward from one touchable
 * view to the next until something stops it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ZorbelcPicker } from './ZorbelcPicker';
import { ZorbelcText } from './ZorbelcText';
import { ZorbelcView } from './ZorbelcView';

test('a touch reaches the touchable views around with their own datasets, up to one that catches it', async () => {
  const touched: unknown[] = [];
  const on = (name: string) => (event: { currentTarget: { dataset: object } }) =>
    touched.push([name, event.currentTarget.dataset]);
  // The button has only `onClick`, so its touch goes on to the row; the row's `catchClick` ends it
  // there, and 'page' is missing from the result.
  await render(
    <ZorbelcView onClick={on('page')}>
      <ZorbelcView catchClick={on('row')} dataset={{ id: 1 }}>
        <ZorbelcView onClick={on('button')} dataset={{ id: 2 }}>
          <ZorbelcText>收藏</ZorbelcText>
        </ZorbelcView>
      </ZorbelcView>
    </ZorbelcView>,
  );
  await fireEvent.press(screen.getByText('收藏'));
  expect(touched).toEqual([
    ['button', { id: 2 }],
    ['row', { id: 1 }],
  ]);
});

test('what is touched in a picker is no touch of the row that holds it', async () => {
  const touchRow = jest.fn();
  const onChange = jest.fn();
  await render(
    <ZorbelcView onClick={touchRow}>
      <ZorbelcPicker range={['甲', '乙']} value={1} dataset={{ row: 3 }} onChange={onChange}>
        <ZorbelcText>请选择</ZorbelcText>
      </ZorbelcPicker>
    </ZorbelcView>,
  );
  await fireEvent.press(screen.getByText('请选择'));
  await fireEvent.press(screen.getByText('甲'));
  await fireEvent.press(screen.getByText('确定'));
  // 甲 is row 0, so the value goes from 1 to 0.
  expect(onChange.mock.calls).toEqual([[{ detail: { value: 0 }, currentTarget: { dataset: { row: 3 } } }]]);
  // One call for three presses.
  expect(touchRow).toHaveBeenCalledTimes(1);
});
