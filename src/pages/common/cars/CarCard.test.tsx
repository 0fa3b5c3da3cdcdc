/*
 * Renders the full card, the brief card and the row with one car, and checks the accessible name
 * of the single button that each one shows.
 */
import { render, screen } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { PageContext } from '../../../runtime/pageContext';
import type { Car } from '../records/records';
import { CarCard } from './CarCard';
import { CarRow } from './CarRow';

const page = { pm: (size: number) => size, t: (text: string) => text } as ContextType<typeof PageContext>;
/**
 * 75300 yuan divided by 10000 gives the 7.53 that the patterns look for. The status text is there
 * for the row, as the cards do not read it.
 */
const car: Car = {
  id: 1,
  uuid: 'car',
  data: { price: 75300, _car_status_display: '已出售', series_uuid__toone: { data: { name: '临渊' } } },
};

test.each<[string, ReactNode, RegExp]>([
  ['card', <CarCard key="" car={car} onClick={() => {}} />, /临渊.*¥ 7.53万元/],
  ['brief card', <CarCard key="" car={car} isBrief onClick={() => {}} />, /临渊.*¥ 7.53万元/],
  ['row', <CarRow key="" car={car} hasStatus onClick={() => {}} />, /临渊.*已出售.*¥ 7.53万元/],
])("a screen reader hears a car's name and price from its %s", async (_kind, view, said) => {
  await render(<PageContext value={page}>{view}</PageContext>);
  expect(screen.getByRole('button')).toHaveAccessibleName(said);
});
