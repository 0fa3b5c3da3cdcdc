/*
 * Declares the `clue_track` table, whose rows belong to the member in `customer_uuid`, may point
 * at a car or a vehicle, and carry one of four fixed sources.
 */
import { choice, defineTable, toone } from '../../records/index.ts';

export const leadTable = defineTable('clue_track', {
  fields: {
    customer_uuid: toone('qoruser_member'),
    car_info_uuid: toone('car_info', { caption: '车辆', onDelete: 'unset' }),
    user_vehicle_uuid: toone('user_vehicle', { caption: '车辆', onDelete: 'unset' }),
    source: choice(['预约看车', '分期购车', '在线咨询', '卖车申请'], { caption: '来源' }),
  },
  owner: 'customer_uuid',
  staff: 'manage',
  rights: { create: 'owner' },
  writable: ['car_info_uuid', 'user_vehicle_uuid', 'source'],
});
