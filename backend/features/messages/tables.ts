import { bool, choice, defineTable, siteuser, text } from '../../records/index.ts';

export const messageTable = defineTable('qoruser_message', {
  fields: {
    siteuser_id: siteuser({ required: true }),
    message_type: choice(
      { system: '系统通知', order: '订单消息', car: '车辆消息', account: '账户消息', activity: '活动消息' },
      { default: 'system' },
    ),
    name: text({ required: true }),
    /** The whole text, shown in place of `name`. */
    description: text(),
    /** The page that a tap opens, as a route name with its query. */
    vykhref: text(),
    is_read: bool({ default: false }),
  },
  owner: 'siteuser_id',
  rights: { list: 'owner' },
  servedAs: ['qoruser_message_user'],
  depth: 0,
  order: ['-created', '-id'],
});
