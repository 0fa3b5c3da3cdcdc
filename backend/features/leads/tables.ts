import { choice, defineTable, text, toone } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable(
    'clue_track',
    {
      customer_uuid: toone('qoruser_member'),
      car_info_uuid: toone('car_info'),
      user_vehicle_uuid: text,
      source: choice('预约看车', '分期购车', '在线咨询', '卖车申请'),
    },
    { owner: 'customer_uuid', rights: { list: 'staff', create: 'owner', update: 'staff', delete: 'staff' } },
  ),
  defineTable(
    'external_records',
    { member_uuid: toone('qoruser_member'), source: choice('驾校报名', '物流下单'), name: text, mobile: text },
    { owner: 'member_uuid', rights: { list: 'owner', create: 'owner', update: 'staff', delete: 'staff' } },
  ),
];
