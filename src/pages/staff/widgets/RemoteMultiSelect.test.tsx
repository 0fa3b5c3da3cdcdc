/*
 * Renders the multi-select over a mocked backend reply and checks two things per case: the text of
 * the closed field, and the array given to onChange after one tap on the first row.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { runCcode } from '../../../runtime/ccode';
import { remoteSourceOf } from '../remoteSourceOf';
import { RemoteMultiSelect } from './RemoteMultiSelect';

jest.mock('../../../runtime/ccode', () => ({ runCcode: jest.fn() }));
jest.mock('../../../runtime/pageContext', () => ({ usePage: () => ({ pm: (size: number) => size }) }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ addListener: () => () => {}, isFocused: () => true }),
}));

const objects = [
  { uuid: 'sales', data: { name: '销售部' } },
  { uuid: 'service', data: { name: '客服部' } },
];

// In the last case 'sales' is held twice and 'gone' is not in the list. The names come out once
// each in list order, and the tap removes both copies while 'gone' keeps its place.
test.each([
  [null, '请选择', ['sales']],
  [['gone'], '请选择', ['gone', 'sales']],
  [['sales', 'gone', 'service', 'sales'], '销售部, 客服部', ['gone', 'service']],
])('%j shows as %s, and a tap on the first row makes it %j', async (value, shown, changed) => {
  jest.mocked(runCcode).mockResolvedValue({ objects });
  const onChange = jest.fn();
  const source = remoteSourceOf('qoruser_department');
  await render(<RemoteMultiSelect mode="input" placeholder="请选择" {...source} {...{ value, onChange }} />);
  // Finding the field by its text is also the check of that text.
  await fireEvent.press(await screen.findByText(shown));
  await fireEvent.press(await screen.findByRole('checkbox', { name: '销售部' }));
  expect(onChange.mock.calls).toEqual([[changed]]);
});
