/*
 * Checks when the parcel history asks the backend, what it draws from the answer and what it
 * reports to the page. The tests share one mocked fetch in place of the real proxy, so none of
 * them needs a network.
 */
import { render, screen, waitFor } from '@testing-library/react-native';
import { LogisticsTrace } from './LogisticsTrace';

const mockFetch = jest.fn();
// Jest lifts this call above the imports. The factory may still name mockFetch because of its
// "mock" prefix, and reads it only when the hook is called.
jest.mock('./base/ZorbelcVykProxy', () => ({ useWidgetProxy: () => ({ fetch: mockFetch }) }));

const entries = ['已揽收', '派送中'].map((AcceptStation) => ({ AcceptTime: '10:00', AcceptStation }));

// Drops the prepared answer as well as the recorded calls, so one case can't feed the next.
beforeEach(() => mockFetch.mockReset());

test('known entries are all drawn without a lookup, and stay as they were first given', async () => {
  await render(<LogisticsTrace trace={entries} code="XY" number="7" />);
  await screen.rerender(<LogisticsTrace trace={[]} code="XY" number="8" />);
  expect(screen.getAllByText('10:00')).toHaveLength(2);
  expect(mockFetch).not.toHaveBeenCalled();
});

test.each([
  [{ status: 'success', trace: entries }, '派送中', entries],
  [{ status: 'success', trace: [] }, '暂无物流信息(XY-7)', []],
  [{ status: 'error', trace: entries }, '暂无物流信息(XY-7)', []],
])('the lookup’s answer %j shows %s', async (data, text, settled) => {
  mockFetch.mockResolvedValue({ data });
  const onUpdate = jest.fn();
  await render(<LogisticsTrace code="XY" number="7" mobile="" onUpdate={onUpdate} />);
  await waitFor(() => screen.getByText(text));
  expect(mockFetch.mock.calls[0][1]).toEqual({ expresscompany_code: 'XY', tracking_number: '7', mobile: '' });
  // Comparing the list of first arguments also proves that onUpdate ran exactly once.
  expect(onUpdate.mock.calls.map(([items]) => items)).toEqual([settled]);
});

test('without a code nothing is looked up or drawn', async () => {
  await render(<LogisticsTrace number="7" />);
  expect([mockFetch.mock.calls, screen.queryByText(/暂无/)]).toEqual([[], null]);
});
