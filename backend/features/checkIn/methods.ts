/*
 * Exposes check-in to callers as named methods, with their arguments described beside each
 * handler. Handlers for members take the user from `caller`, not from an argument, so a member
 * acts on their own history. The three actions that change something hand over to `checkIns.ts`,
 * while the others assemble rows and texts for display.
 */
import { z } from 'zod';
import { dayOf } from '../../clock.ts';
import { arg, forAll, forMembers, listArgs, type Methods } from '../../methods/index.ts';
import { calendarOf } from './calendarOf.ts';
import { checkIn, checkInsByDay, claimReward, makeUp, streakOf } from './checkIns.ts';
import { configTable, historyTable, planTable, rewardTable } from './tables.ts';

const done = { status: 'success' };

export const methods = {
  'qorcheckin_config_admin.get_or_create': forAll({}, (_, { records }) => ({
    ...done,
    object: records.ensure(configTable),
  })),

  'qorcheckin_user.new_get_calendar': forMembers(
    { year: z.int().min(1000).max(9000), month: z.int().min(1).max(12) },
    ({ year, month }, { records, caller }) => {
      // One map with the member's full history serves both results, so `todayCheckin` holds even
      // when another month is shown.
      const checkIns = checkInsByDay(records, caller.siteuser.id);
      return { ...done, weeks: calendarOf(year, month, checkIns), todayCheckin: checkIns.has(dayOf()) };
    },
  ),

  'qorcheckin_user.get_checkin_history_list': forMembers(listArgs, (kwargs, { generic }) =>
    generic.list(historyTable, kwargs),
  ),

  'qorcheckin_user.get_checkin_append_rules': forMembers({}, (_, { records }) => ({
    ...done,
    objects: records
      .all(planTable)
      .map((plan) => ({ ...plan, summary: `消耗${plan.data.credit}积分补签近${plan.data.days}天内的1天` })),
  })),

  'qorcheckin_user.get_checkin_reward_list': forMembers({}, (_, { records, caller }) => {
    const streak = streakOf(records, caller.siteuser.id).length;
    // `canApply` uses the same comparison as `claimReward`, which counts again at the claim. With
    // a streak of 4, rewards for 3 and 7 days give true and false.
    const objects = records
      .all(rewardTable)
      .map((reward) => ({ ...reward, summary: `${reward.data.credit}积分`, canApply: streak >= reward.data.days }));
    return { ...done, objects };
  }),

  'qorcheckin_user.checkin': forMembers({}, (_, { records, caller }) => {
    // A refusal is thrown, so `done` is returned only when the check-in went through.
    checkIn(records, caller.siteuser.id);
    return done;
  }),

  'qorcheckin_user.append': forMembers({ rule_uuid: arg.uuid }, ({ rule_uuid }, { records, caller }) => {
    makeUp(records, caller.siteuser.id, rule_uuid);
    return done;
  }),

  'qorcheckin_user.reward': forMembers({ reward_uuid: arg.uuid }, ({ reward_uuid }, { records, caller }) => {
    claimReward(records, caller.siteuser.id, reward_uuid);
    return done;
  }),
} satisfies Methods;
