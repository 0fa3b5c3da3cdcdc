import { bool, choice, defineTable, int, published, siteuser, text, type RowOf } from '../../records/index.ts';

export const configTable = defineTable('qorcheckin_config', {
  fields: {
    allow_append: bool({ default: false }),
    checkin_description: text({ caption: '签到规则', default: '' }),
    daily_credit: int({ caption: '每日积分', default: 5, min: 0 }),
  },
  ...published,
});

const daysAndPoints = {
  days: int({ caption: '天数', required: true, min: 1 }),
  credit: int({ caption: '积分', required: true, min: 0 }),
};

/** Makes up the latest missed day among the last `days`, for `credit` points. */
export const planTable = defineTable('qorcheckin_append_rule', {
  fields: daysAndPoints,
  ...published,
  order: ['days'],
});

/** Gives `credit` points for a streak of `days`. */
export const rewardTable = defineTable('qorcheckin_reward', { fields: daysAndPoints, ...published, order: ['days'] });

export const historyTable = defineTable('qorcheckin_history', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    type: choice({ checkin: '每日签到', append: '补签' }, { required: true }),
    /** The day in UTC+8, as "2026-12-24". */
    checkin_date: text({ required: true }),
    daily_reward_remark: text(),
    /** Set on the last day of a streak whose reward was claimed: the next streak begins after it. */
    reward_remark: text(),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  depth: 0,
  order: ['-checkin_date'],
});

export type CheckIn = RowOf<typeof historyTable>;
