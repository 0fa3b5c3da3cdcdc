/*
 * Checks the exact texts that CarRow shows, in their order, for a mileage of zero, a missing price
 * and a missing car.
 */
import { render, screen } from '@testing-library/react-native';
import { PageContext } from '../../../runtime/pageContext';
import { CarRow } from './CarRow';

const page = { pm: (size: number) => size, t: (text: string) => text } as React.ContextType<typeof PageContext>;

test.each([
  ['a new car has driven none', { id: 1, uuid: 'new', data: { mileage: 0, price: 98000 } }, ['0公里', '¥ 9.80万元']],
  ['a car without a price shows none', { id: 1, uuid: 'new', data: { mileage: 5 } }, ['5公里']],
  ['a car that is gone has neither mileage nor price', null, ['车辆不存在或已被删除']],
])('%s', async (_, car, texts) => {
  await render(<CarRow car={car} hasStatus />, {
    wrapper: ({ children }) => <PageContext value={page}>{children}</PageContext>,
  });
  // The pattern needs at least one character, so the empty series, model and price texts are
  // passed over and need no place in the expected lists.
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(texts);
});
