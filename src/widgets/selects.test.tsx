/*
 * Checks the picker widgets' helpers by their results alone, and two selects by pressing their
 * rendered text. Finding an index with its label and patching date texts need no rendering. The
 * selects run with `runCcode` and `useNavigation` replaced, so that no request leaves the test and
 * no navigator has to surround them.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { runCcode } from '../runtime/ccode';
import { getDatePart, getTimePart, withDate, withTime } from './base/dateTimeText';
import { ChoiceSelect } from './ChoiceSelect';
import { RemoteSelect } from './RemoteSelect';
import { findIndex, findIndexDisplay } from './SelectField';

jest.mock('../runtime/ccode', () => ({ runCcode: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ addListener: () => () => {}, isFocused: () => true }),
}));

/**
 * 0 is a value of this range, yet the table below expects 无 for it instead of its own label. The
 * index is 0 both for that match and for no match at all.
 */
const range = [0, '', 'male', 'female'].map((value) => ({ label: `<${value}>`, value }));
test.each([
  ['female', 3, '<female>'],
  ['other', 0, '无'],
  [0, 0, '无'],
  [undefined, 0, '无'],
])('the value %j opens the picker at %i and shows %s', (value, index, shown) => {
  expect(findIndex(range, value)).toBe(index);
  expect(findIndexDisplay(range, value, '无')).toBe(shown);
});

test('a date or a time is changed in place, whatever follows it', () => {
  const text = '1970-01-01T00:00:00.000000';
  expect(withDate(text, '2024-05-06')).toBe('2024-05-06T00:00:00.000000');
  expect(withTime(text, '08:30')).toBe('1970-01-01T08:30:00.000000');

  // Months count from 0, so this is 1 May 2024. The frozen clock supplies the time of day where
  // the text is empty, and the date as well where it is null.
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 14, 23, 45, 123) });
  const started = withDate('', '2024-06-02');
  expect(started).toBe('2024-06-02T14:23:45.123');
  expect(withTime(started, '09:30')).toBe('2024-06-02T09:30:45.123');
  expect(withTime(null, '09:30')).toBe('2024-05-01T09:30:45.123');
  expect([getDatePart(started), getTimePart(started)]).toEqual(['2024-06-02', '14:23']);
  jest.useRealTimers();
});

test('an empty list offers nothing, and other modes than two show only the label', async () => {
  const onChange = jest.fn();
  const { rerender } = await render(
    <ChoiceSelect mode="input" placeholder="请选择" choices={[]} onChange={onChange} />,
  );
  await fireEvent.press(screen.getByText('请选择'));
  await fireEvent.press(screen.getByText('确定'));
  expect(onChange).not.toHaveBeenCalled();
  await rerender(<ChoiceSelect mode={'list' as never} label="类别" placeholder="请选择" choices={[]} />);
  expect(screen.getByText('类别')).toBeOnTheScreen();
  expect(screen.queryByText('请选择')).toBeNull();
});

test('a remote list is asked for once, again after a failure, and shows the value’s label when it comes', async () => {
  const objects = ['岸青', '湛星'].map((name, index) => ({ uuid: `brand${index}`, data: { name } }));
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // The first request fails and later ones bring both brands, so the number of calls tells whether
  // a failure is asked again.
  jest.mocked(runCcode).mockRejectedValueOnce(new Error('网络错误')).mockResolvedValue({ objects });
  const brands = { mode: 'input', ccodeAction: 'brand_admin.list?papp_slug=usedcar', placeholder: '请选择' } as const;
  const onChange = jest.fn();
  await render(<RemoteSelect {...brands} value="brand1" extraParams={{ offset: 20 }} onChange={onChange} />);
  await fireEvent.press(screen.getByText('请选择'));
  await screen.findAllByText('湛星');
  await fireEvent.press(screen.getByText('取消'));
  // The label of `brand1` now stands in the field where the placeholder was, and pressing it opens
  // the picker again.
  await fireEvent.press(screen.getByText('湛星'));
  await fireEvent.press(screen.getByText('岸青'));
  await fireEvent.press(screen.getByText('确定'));
  // One call in all, with the value of 岸青: the cancelled opening has reported nothing.
  expect(onChange.mock.calls).toEqual([['brand0']]);
  const call = [
    brands.ccodeAction,
    { offset: 20, filters: {}, order_by: ['-id', 'uuid'], aggs: {} },
    { useUnionApi: true },
  ];
  // The first argument is left out of the comparison. The two equal calls are the failed one and
  // its repeat; the second opening did without a request.
  expect(jest.mocked(runCcode).mock.calls.map(([, ...args]) => args)).toEqual([call, call]);
});
