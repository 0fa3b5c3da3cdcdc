/*
 * Keeps the rules for checking in, making up a missed day and claiming a streak's reward. The
 * history table is the sole record of a streak: it is counted afresh from the entries, and a claim
 * is a remark on one of them. Points move through `changePoints` beside each new or changed entry.
 */
import { dayOf, days, later } from '../../clock.ts';
import { changePoints } from '../../payments/index.ts';
import { Refused, type Key, type Records } from '../../records/index.ts';
import { configTable, historyTable, planTable, rewardTable, type CheckIn } from './tables.ts';

const daysAgo = (count: number) => dayOf(later(days(-count)));

export const checkInsByDay = (records: Records, siteuser_id: number) =>
  new Map(records.all(historyTable, { siteuser_id }).map((entry) => [entry.data.checkin_date, entry]));

/** The unbroken run of days since the last claim, the latest first. Until today is over, it may end yesterday. */
export function streakOf(records: Records, siteuserId: number): CheckIn[] {
  const byDay = checkInsByDay(records, siteuserId);
  const streak: CheckIn[] = [];
  // A day without an entry ends the search, so the open loop stops once it passes the oldest
  // entry.
  for (let back = byDay.has(dayOf()) ? 0 : 1; ; back += 1) {
    const entry = byDay.get(daysAgo(back));
    if (!entry || entry.data.reward_remark) return streak;
    streak.push(entry);
  }
}

export function checkIn(records: Records, siteuser_id: number): void {
  const today = { siteuser_id, checkin_date: dayOf() };
  if (records.find(historyTable, today)) throw new Refused('今日已签到，明天再来吧');
  const credit = records.ensure(configTable).data.daily_credit;
  // With a daily credit of 0 the day still counts towards the streak, without a remark about
  // points.
  records.create(historyTable, {
    ...today,
    type: 'checkin',
    daily_reward_remark: credit > 0 ? `获得${credit}积分` : null,
  });
  changePoints(records, siteuser_id, { type: 'checkin', credit, remark: '每日签到奖励' });
}

export function makeUp(records: Records, siteuser_id: number, planKey: Key): void {
  if (!records.ensure(configTable).data.allow_append) throw new Refused('暂未开放补签');
  const plan = records.get(planTable, planKey)?.data;
  if (!plan) throw new Refused('补签方案不存在');
  const byDay = checkInsByDay(records, siteuser_id);
  // Looks from yesterday backwards, so the latest gap is found first. Today is left out, since it
  // can still be checked in normally.
  const missed = Array.from({ length: plan.days }, (_, index) => daysAgo(index + 1)).find((day) => !byDay.has(day));
  if (!missed) throw new Refused(`近${plan.days}天没有漏签`);
  // Charging comes before the entry, so a member short of points is refused before the day is
  // filled.
  changePoints(records, siteuser_id, { type: 'append', credit: -plan.credit, remark: `补签 ${missed}` });
  records.create(historyTable, { siteuser_id, type: 'append', checkin_date: missed });
}

export function claimReward(records: Records, siteuserId: number, rewardKey: Key): void {
  const reward = records.get(rewardTable, rewardKey)?.data;
  if (!reward) throw new Refused('奖励不存在');
  const streak = streakOf(records, siteuserId);
  if (streak.length < reward.days) throw new Refused(`连续签到未满${reward.days}天`);
  const remark = `连续签到${reward.days}天`;
  // `streak[0]` exists because a reward needs at least 1 day. The claim spends the whole run: 13
  // days used for a 7-day reward leave 0, not 6.
  records.update(historyTable, streak[0], { reward_remark: `（${remark}奖励${reward.credit}积分）` });
  changePoints(records, siteuserId, { type: 'reward', credit: reward.credit, remark });
}
