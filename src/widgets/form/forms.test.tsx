/*
 * Checks how formatAnswer writes each kind of answer and what OrderForm tells its page. The form
 * is driven through labels, roles and visible texts, as a user would find them.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import type { CustomFormValues } from './customForm';
import { OrderForm } from './OrderForm';
import { formatAnswer } from './ReadOnlyForm';

const choices = ['上午', '下午'].map((name, index) => ({ key: `choice${index + 1}`, name }));

// All rows share the same choices, which types without choices ignore. The pairs around 0, false
// and "true" fix which values count as an answer for which type.
test.each([
  ['price', 0, '¥ 0.00'],
  ['price', 12345, '¥ 123.45'],
  ['price', undefined, ''],
  ['number', 0, '0'],
  ['text', 0, ''],
  ['bool', false, '否'],
  ['bool', 'true', ''],
  ['select', 'choice2', '下午'],
  ['radio', 'choice9', ''],
  ['checkbox', ['choice2', 'choice1'], '上午, 下午'],
  ['checkbox', 'choice1', ''],
  ['datetime', '2023-01-01T00:00:00.000000', '2023-01-01 00:00'],
  ['richtext', '<p>好&amp;快</p><script>x</script>', '好&快'],
])('the %s answer %j is shown as "%s"', (type, answer, shown) => {
  expect(formatAnswer({ key: 'a', type, choices }, answer)).toBe(shown);
});

test('each change tells all answers, with those that belong to no field', async () => {
  // Set on each render of Page, so the checks below read the newest state.
  let answers: CustomFormValues = {};
  function Page() {
    const [value, setValue] = useState<CustomFormValues>({ old: 1 });
    answers = value;
    // The type doubles as the key. The price field has no input in OrderForm, so no price is
    // expected among the answers.
    const fields = ['text', 'number', 'bool', 'checkbox', 'price'].map((type) => ({
      key: type,
      type,
      label: type,
      choices,
    }));
    return <OrderForm form={{ fields }} value={value} placeholder="请输入" onChange={setValue} />;
  }
  await render(<Page />);
  await fireEvent.changeText(screen.getByLabelText('number'), '12');
  await fireEvent.press(screen.getByRole('switch'));
  // Opens the checkbox choices; it is the only place where the placeholder is drawn as a text.
  await fireEvent.press(screen.getByText('请输入'));
  await fireEvent.press(screen.getByRole('checkbox', { name: '下午' }));
  // Ticked after 下午, so the keys are expected in the order of ticking, not in that of the form.
  await fireEvent.press(screen.getByRole('checkbox', { name: '上午' }));
  expect(answers).toEqual({ old: 1, number: 12, bool: true, checkbox: ['choice2', 'choice1'] });
  await fireEvent.press(screen.getByRole('checkbox', { name: '下午' }));
  // An unfinished number has to stay text, or the point would vanish while typing.
  await fireEvent.changeText(screen.getByLabelText('number'), '12.');
  expect(answers).toEqual({ old: 1, number: '12.', bool: true, checkbox: ['choice1'] });
});

test.each([
  ['date', /^\d{4}-\d{2}-\d{2}$/],
  ['time', /^\d{2}:\d{2}$/],
])('a %s is picked, and told alone', async (type, text) => {
  const onChange = jest.fn();
  await render(
    <OrderForm form={{ fields: [{ key: 'a', type, label: '上门' }] }} placeholder="请选择" onChange={onChange} />,
  );
  await fireEvent.press(screen.getByText('请选择'));
  // The press is repeated until the picker has its button and the answer has been told. The picker
  // starts from the present moment, so only the shape can be checked.
  await waitFor(() => {
    void fireEvent.press(screen.getByText('确定'));
    expect(onChange).toHaveBeenCalledWith({ a: expect.stringMatching(text) }, expect.anything());
  });
});
