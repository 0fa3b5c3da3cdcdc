/*
 * Checks that a reloaded list reuses an unchanged row's shown object, even at another index.
 */
import { reuseRows } from './reuseRows';

test('rows that are as they were stay the same objects, wherever they stand now', () => {
  const car = (uuid: string, price: number) => ({ uuid, data: { price, brand_uuid__toone: { uuid: 'b', data: {} } } });
  const shown = [car('1', 10), car('2', 20), car('3', 30)];
  const rows = reuseRows(shown, [car('0', 5), car('1', 10), car('2', 19)]);
  expect(rows).toEqual([car('0', 5), car('1', 10), car('2', 19)]);
  // Row 0 is new and row 2 went from 20 to 19.
  expect(rows.map((row) => shown.includes(row))).toEqual([false, true, false]);
});
