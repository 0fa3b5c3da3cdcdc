/*
 * Fills a new backend with check-in settings, plans and rewards, then gives the sample member a
 * history by running the real methods at past times.
 */
import type { Seeder } from '../../sample/seeder.ts';
import { configTable, planTable, rewardTable } from './tables.ts';

/**
 * These figures repeat the default daily credit and the reward days below, so change them
 * together.
 */
const rulesText = [
  '1. 每天可签到一次，每次获得 5 积分，以北京时间为准。',
  '2. 连续签到满 3 天、7 天、15 天、30 天，可领取对应的积分奖励；领取后连续天数重新计算。',
  '3. 完成当日签到后，可消耗积分补签最近漏签的一天。补签计入连续天数，但不获得当日积分。',
  '4. 积分可在商城下单时抵扣，也可以赠送给好友。',
].join('\n\n');

export function seedCheckIn(seeder: Seeder): void {
  const { member } = seeder;
  seeder.add(configTable, { allow_append: true, checkin_description: rulesText });
  const [plan] = [
    [7, 10],
    [30, 30],
  ].map(([days, credit]) => seeder.add(planTable, { days, credit }));
  const [, weekReward] = [
    [3, 20],
    [7, 60],
    [15, 150],
    [30, 400],
  ].map(([days, credit]) => seeder.add(rewardTable, { days, credit }));

  // One missed day was made up and the other is left, with a streak after it that has earned the first reward.
  for (let back = 20; back >= 1; back -= 1) {
    if (back === 11 || back === 5) continue;
    seeder.at(seeder.daysAgo(back, `08:${10 + back * 2}`), () => {
      member.run('qorcheckin_user.checkin', {});
      if (back === 14) member.run('qorcheckin_user.reward', { reward_uuid: weekReward.uuid });
      if (back === 10) member.run('qorcheckin_user.append', { rule_uuid: plan.uuid });
    });
  }
}
