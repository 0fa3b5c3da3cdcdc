import { choice, defineTable, text, toone } from '../../records/index.ts';

export const leadTable = defineTable('clue_track', {
  fields: {
    customer_uuid: toone('qoruser_member'),
    car_info_uuid: toone('car_info', { caption: '车辆', onDelete: 'unset' }),
    user_vehicle_uuid: text(),
    source: choice(['预约看车', '分期购车', '在线咨询', '卖车申请'], { caption: '来源' }),
  },
  owner: 'customer_uuid',
  staff: 'manage',
  rights: { create: 'owner' },
  writable: ['car_info_uuid', 'user_vehicle_uuid', 'source'],
});

export const signUpTable = defineTable('external_records', {
  fields: {
    member_uuid: toone('qoruser_member'),
    source: choice(['驾校报名', '物流下单'], { caption: '来源' }),
    name: text({ caption: '姓名' }),
    mobile: text({ caption: '手机号' }),
  },
  owner: 'member_uuid',
  staff: 'manage',
  rights: { list: 'owner', create: 'owner' },
  writable: ['source', 'name', 'mobile'],
});
