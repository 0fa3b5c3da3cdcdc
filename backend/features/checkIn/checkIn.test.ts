/*
 * Calls the check-in methods by name, as a newcomer without history and as a member whose sample
 * history has claims and gaps. Moving the clock stands in for waiting, and the expected points
 * count from zero for the newcomer in each test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clock, days, hours } from '../../clock.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { configTable, planTable, rewardTable } from './tables.ts';

const { records, member, newcomer } = openTestBackend();

const call = (name: string, kwargs = {}, person = newcomer) => person.attempt(`qorcheckin_user.${name}`, kwargs);
const plan = { rule_uuid: records.find(planTable, { days: 7 })!.uuid };
const reward = (count: number) => ({ reward_uuid: records.find(rewardTable, { days: count })!.uuid });

test('one checks in once a day, and the day ends at midnight in UTC+8', () => {
  assert.equal(call('checkin').status, 'success');
  // The clock stands at noon in UTC+8, so 12 hours less 1 is still the same day, and the last 1
  // reaches midnight.
  clock.advance(hours(12) - 1);
  assert.equal(call('checkin').message, '今日已签到，明天再来吧');
  clock.advance(1);
  assert.equal(call('checkin').status, 'success');
  assert.equal(newcomer.points, 10);
});

test('a reward needs its streak, which a gap breaks and a claim starts again', () => {
  // The streaks at each claim are 1, 1 (the pause of 2 skips a day), 2, 3 and, after the
  // successful claim, 1 again.
  const outcomes = [1, 2, 1, 1, 1].map((pause) => {
    clock.advance(days(pause));
    call('checkin');
    return call('reward', reward(3)).status;
  });
  assert.deepEqual(outcomes, ['error', 'error', 'error', 'success', 'error']);
  assert.equal(newcomer.points, 5 * 5 + 20);
});

test('a make-up costs its points, closes the gap and needs one', () => {
  assert.equal(call('append', plan).message, '积分不足');
  // The sample misses the fifth day back, which leaves a streak of 4. Filling it joins the run up
  // to 13 days, back to the earlier claim.
  assert.equal(call('reward', reward(7), member).status, 'error');
  const before = member.points;
  assert.equal(call('append', plan, member).status, 'success');
  assert.equal(member.points, before - 10);
  assert.equal(call('reward', reward(7), member).status, 'success');
  assert.equal(call('append', plan, member).message, '近7天没有漏签');
  assert.equal(call('append', {}, member).message, '补签方案不存在');
  records.update(configTable, records.ensure(configTable), { allow_append: false });
  assert.equal(call('append', plan, member).message, '暂未开放补签');
});

test('the calendar begins on Monday, marks the days, and speaks of today whichever month is asked for', () => {
  const cellsOf = (year: number, month: number) =>
    call('new_get_calendar', { year, month }, member).weeks.flatMap(({ week }: { week: object[] }) => week);
  const december = cellsOf(2026, 12);
  assert.partialDeepStrictEqual(december.slice(0, 2), [
    { day: 30, isCurrent: false },
    { day: 1, isCurrent: true },
  ]);
  // One leading cell, for 30 November, makes the index equal to the day of December.
  assert.deepEqual(
    [16, 19, 25, 29, 30].map((day) => december[day].remark),
    ['已领', '补签', '', '已签', '今天'],
  );
  // Leading cells plus days: 1 + 31 fill 5 weeks, 0 + 28 fill 4, and 6 + 30 need 6.
  assert.deepEqual([december.length, cellsOf(2027, 2).length, cellsOf(2026, 11).length], [35, 28, 42]);
  call('checkin', {}, member);
  assert.equal(call('new_get_calendar', { year: 2020, month: 1 }, member).todayCheckin, true);
});
