/*
 * Checks the day boundary in UTC+8 and that a clock set to another moment keeps running.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { clock, dayOf, days, later, minutes, wallClock } from './clock.ts';

afterEach(clock.reset);

test('a day begins at midnight in UTC+8', () => {
  // 15:59 UTC is 23:59 in UTC+8, so one more minute starts the new year.
  clock.stopAt(Date.parse('2026-12-31T15:59:00Z'));
  assert.deepEqual([dayOf(), wallClock(dayOf())], ['2026-12-31', '2026-12-31T00:00:00.000']);
  clock.advance(minutes(1));
  assert.deepEqual([dayOf(), later(days(-1))], ['2027-01-01', '2026-12-31T00:00:00.000']);
  assert.equal(later(minutes(5), '2026-03-01 10:00:00.000000'), '2026-03-01T10:05:00.000');
});

test('a clock that was set runs on, also after work at another moment has failed', (t) => {
  t.mock.timers.enable({ apis: ['Date'] });
  clock.set('2027-02-01T08:00');
  // The failing work throws the day it sees as its message, which proves that at() had moved the
  // clock.
  assert.throws(() => clock.at('2020-01-01', () => assert.fail(dayOf())), /2020-01-01/);
  t.mock.timers.tick(minutes(2));
  assert.equal(wallClock(), '2027-02-01T08:02:00.000');
});
