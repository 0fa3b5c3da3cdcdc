import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import * as tables from './tables.ts';

const reasons = [
  '暂时没有买车、卖车的需要',
  '有多个账号，想注销这一个',
  '担心个人信息安全',
  '对服务不满意',
  '其他原因',
];

export const deletion: Feature = {
  tables,
  methods,
  modules: ['qorapplyd'],
  english: {
    申请注销: 'Delete my account',
    注销原因: 'Reason',
    '温馨提示：注销账号后，您的所有数据和账号信息将全部丢失，账号一旦注销不可恢复，为避免您的个人损失，请谨慎操作。':
      'Deleting your account removes all your data and cannot be undone. Please think it over first.',
  },
  sample: (seeder) => reasons.forEach((name, order) => seeder.add(tables.deletionReasonTable, { name, order })),
};
