import type { Feature } from '../../feature.ts';
import { accountSummary } from '../members/accountSummary.ts';
import { methods } from './methods.ts';
import { seedMessages } from './sample.ts';
import * as tables from './tables.ts';

export const messages: Feature = {
  tables,
  methods,
  listeners: [
    accountSummary.on((records, { siteuserId }) => ({
      message_unread_count: records.count(tables.messageTable, { siteuser_id: siteuserId, is_read: false }),
    })),
  ],
  english: {
    系统通知: 'Notice',
    订单消息: 'Orders',
    车辆消息: 'Cars',
    账户消息: 'Account',
    活动消息: 'Offers',
  },
  sample: seedMessages,
};
