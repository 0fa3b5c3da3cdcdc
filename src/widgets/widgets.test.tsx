/*
 * Checks the widgets in two ways. Plain functions such as `nextOrder`, `stepQuantity` and
 * `fillTemplate` run through tables of input and expected result, while components are rendered,
 * sent events and judged by what their callbacks receive or what a role finds on the screen. The
 * callbacks are mocks made inside each test, so calls do not add up across tests or rows.
 */
import type { SortField, SortKey } from '../runtime/backendNames';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ConfirmInput } from './ConfirmInput';
import { timeLeft, timeParts } from './Countdown';
import { QuantityStepper, stepQuantity } from './QuantityStepper';
import { RadioGroup } from './RadioGroup';
import { nextOrder } from './SortToggle';
import { SwitchField } from './SwitchField';
import { TabBar } from './TabBar';
import { fillTemplate } from './TemplateText';

// The result of one tap is the input of the next. `created` goes from descending to absent to
// ascending and back, `id` moves from second place to the front as `-id`, and a field not yet in
// the order enters at the front, ascending.
test.each<[SortField, SortKey[][]]>([
  ['created', [['id'], ['created', 'id'], ['-created', 'id']]],
  ['id', [['-id', '-created'], ['-created'], ['id', '-created']]],
  ['data__mileage', [['data__mileage', '-created', 'id']]],
])('taps on the sort toggle of "%s" lead through its orders', (field, orders) => {
  let order: SortKey[] = ['-created', 'id'];
  for (const expected of orders) {
    order = nextOrder(order, field);
    expect(order).toEqual(expected);
  }
});

// 999 + 5 would be 1004 and is held at 1000. Without a `step` the quantity moves by 1, and the
// text '12' gives 13, not the joined '121'.
test.each([
  ['plus', 1, { value: 999, step: 5, max: 1000 }, 1000],
  ['plus over a typed 2000', 1, { value: 2000, max: 1000 }, 1000],
  ['plus without a bound', 1, { value: '12' }, 13],
  ['plus on a text', 1, { value: 'abc', min: 1, max: 9 }, 2],
  ['minus', -1, { value: 1, min: 1 }, 1],
  ['minus on an empty text', -1, { value: '', min: 1 }, 1],
] as const)('the stepper gives the right quantity for %s', (_what, direction, steps, quantity) =>
  expect(stepQuantity(direction, steps)).toBe(quantity),
);

test.each([
  ['2.5', 25],
  ['007', 7],
  ['123456', 1234],
  ['件', ''],
])('"%s" typed into the stepper counts as the digits that it shows', async (text, quantity) => {
  const onChange = jest.fn();
  await render(<QuantityStepper value={1} onChange={onChange} />);
  await fireEvent.changeText(screen.getByLabelText('数量'), text);
  expect(onChange).toHaveBeenCalledWith(quantity);
});

test('tabs know their ids exactly, radio buttons also by a text of the number', async () => {
  const options = [1, 2].map((id) => ({ id, name: `选项${id}` }));
  const onChange = jest.fn();
  const { rerender } = await render(<TabBar tabs={options} value="1" onChange={onChange} />);
  // The value is the text "1" and the ids are numbers, so no tab may be selected. `queryByRole`
  // answers null for that, where `getByRole` would throw.
  expect(screen.queryByRole('tab', { selected: true })).toBeNull();
  await fireEvent.press(screen.getByText('选项2'));
  expect(onChange).toHaveBeenCalledWith(2);
  await rerender(<RadioGroup range={options} value="1" />);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('选项1');
});

test('a switch gives the opposite of what counts as true, with its own settings as the data', async () => {
  const onChange = jest.fn();
  // The text 'false' is expected to count as on, so the press must give the boolean false.
  await render(<SwitchField mode="input" value="false" eventData="key" onChange={onChange} />);
  await fireEvent.press(screen.getByRole('switch'));
  expect(onChange).toHaveBeenCalledWith(false, expect.objectContaining({ value: 'false', eventData: 'key' }));
});

test('an input tells every change, and the confirm key apart from the end of typing', async () => {
  const onChange = jest.fn();
  const onComfirm = jest.fn();
  await render(<ConfirmInput value="宝" placeholder="请输入" onChange={onChange} onComfirm={onComfirm} />);
  const input = screen.getByPlaceholderText('请输入');
  await fireEvent.changeText(input, '');
  await fireEvent(input, 'submitEditing');
  await fireEvent(input, 'blur');
  expect(onChange.mock.calls).toEqual([['']]);
  expect(onComfirm.mock.calls).toEqual([[{}], [{}]]);
});

const HOUR = 3600_000;
// 25 h and 61 s make one day, hour, minute and second. Leading days and hours of zero are left
// out, zeros after a shown part stay, and a time already past stops at 00 00.
test.each([
  [25 * HOUR + 61_000, '01 01 01 01'],
  [HOUR - 1000, '59 59'],
  [HOUR + 1000, '01 00 01'],
  [150 * 24 * HOUR + 1000, '150 00 00 01'],
  [-HOUR, '00 00'],
])('%i ms before its end the countdown shows %s', (left, shown) => {
  // The same digits are read here at +08:00 but handed over below with a Z: `timeLeft` must take
  // them as UTC+8. Taken as UTC, each row would have 8 hours more left.
  const end = Date.parse('2030-01-02T03:04:05.068+08:00');
  const parts = timeParts(timeLeft('2030-01-02T03:04:05.068Z', end - left));
  expect(parts.map(({ text }) => text).join(' ')).toBe(shown);
});

// A `$` without a brace stays as it is. A missing name, a path through null and the inherited
// `constructor` each leave nothing behind.
test.each([
  ['共${t1}件，$5', { t1: 3 }, '共3件，$5'],
  ['${t1.name}/${t2[0]}', { t1: { name: '李四' }, t2: ['红'] }, '李四/红'],
  ['[${t1.name}${t2.x.y}${t1.constructor}]', { t1: '文字', t2: null }, '[]'],
  [undefined, {}, ''],
])('the template %j is filled', (template, values, text) => expect(fillTemplate(template, values)).toBe(text));
