/*
 * Tests the picker on two levels: through the drawn component, by opening it and pressing rows and
 * buttons, and through the date mode's plain functions without drawing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { pickerModes, type PickerSource } from './pickerModes';
import { ZorbelcPicker, type ZorbelcPickerProps } from './ZorbelcPicker';
import { ZorbelcText } from './ZorbelcText';

const picker = (props: ZorbelcPickerProps) => (
  <ZorbelcPicker {...props}>
    <ZorbelcText>打开</ZorbelcText>
  </ZorbelcPicker>
);

// The host answers the turn with new rows and a new value. As that value differs from [0, 1], it
// replaces the draft, and confirming yields [1, 0].
test('a turned column is told at once, and what the host answers is what is taken', async () => {
  const onChange = jest.fn();
  const onColumnChange = jest.fn();
  const provinces = ['江苏', '上海'];
  const props = { mode: 'multiSelector' as const, onChange, onColumnChange };
  const { rerender } = await render(picker({ ...props, range: [provinces, ['南京', '苏州']], value: [0, 1] }));
  await fireEvent.press(screen.getByText('打开'));
  await fireEvent.press(screen.getByText('上海'));
  expect(onColumnChange.mock.calls[0][0].detail).toEqual({ column: 0, value: 1 });
  await rerender(picker({ ...props, range: [provinces, ['浦东新区']], value: [1, 0] }));
  await fireEvent.press(screen.getByText('确定'));
  expect(onChange.mock.calls[0][0].detail.value).toEqual([1, 0]);
});

// Confirming an empty range still closes the sheet, so the picker can be opened again for the
// second half.
test('an empty list gives nothing, and neither does a cancelled pick', async () => {
  const onChange = jest.fn();
  const { rerender } = await render(picker({ range: [], onChange }));
  await fireEvent.press(screen.getByText('打开'));
  await fireEvent.press(screen.getByText('确定'));
  await rerender(picker({ range: ['甲'], onChange }));
  await fireEvent.press(screen.getByText('打开'));
  await fireEvent.press(screen.getByText('取消'));
  expect(onChange).not.toHaveBeenCalled();
});

const bounds = { start: '2020-05-06', end: '2022-02-10' };
const [YEAR, MONTH, DAY] = [0, 1, 2];

// The tuple in the middle is the column turned and the row it is turned to; null leaves the draft
// as it opened. Turning January 31 to month 02 must give the 28th, and turning June 18, 2021 to
// 2022 must give the end bound, February 10.
test.each<[string, PickerSource, [column: number, row: string] | null, string]>([
  ['opens on its value', { value: '2021-06-18', ...bounds }, null, '2021-06-18'],
  ['opens on the first date for an earlier value', { value: '2019-01-01', ...bounds }, null, '2020-05-06'],
  ['keeps to the days of a shorter month', { value: '2021-01-31', ...bounds }, [MONTH, '02'], '2021-02-28'],
  ['keeps to the last date', { value: '2021-06-18', ...bounds }, [YEAR, '2022'], '2022-02-10'],
  ['knows leap years', { value: '2024-02-01' }, [DAY, '29'], '2024-02-29'],
])('the date picker %s', (_what, source, turned, result) => {
  const { draftOf, wheelsOf, turn, resultOf } = pickerModes.date;
  let draft = draftOf(source);
  // `turn` takes a row's position, so the text is looked up in the rows as they stand for the
  // present draft.
  if (turned)
    draft = turn(draft, turned[0], wheelsOf(draft, source).columns[turned[0]].rows.indexOf(turned[1]), source);
  expect(resultOf(draft, source)).toBe(result);
});
