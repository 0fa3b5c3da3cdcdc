/*
 * Checks birthOf on long and short numbers, passing a fixed moment so that the expected ages do
 * not change with the day of the run.
 */
import { birthOf } from './birthOf';

// A final X counts only as a capital and month 13 is refused, while 00 for month and day passes.
test.each([
  ['54010219900517001X', '1990-05-17', 30],
  ['540102900517001', '1990-05-17', 30],
  ['540102199000000011', '1990-00-00', 30],
  ['540102201910010011', '2019-10-01', 0],
  ['54010219900517001x', undefined, undefined],
  ['540102199013170011', undefined, undefined],
])('%s was born on %s and is %s', (idCard, day, age) => {
  const birth = birthOf(idCard, Date.parse('2019-12-17T12:00:00+08:00'));
  expect([birth?.birthday, birth?.age]).toEqual([day && `${day}T00:00:00.000000`, age]);
});
