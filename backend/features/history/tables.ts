/*
 * Defines the record of a member looking at a car, which goes when either of them is deleted. The
 * owner column isn't among the writable ones, and the latest changed visit comes first.
 */
import { bool, defineTable, int, ownerRights, time, toone, type RowOf } from '../../records/index.ts';

export const visitTable = defineTable('browse_records', {
  fields: {
    car_info_uuid: toone('car_info', { caption: '车辆', required: true, onDelete: 'cascade' }),
    member_uuid: toone('qoruser_member', { onDelete: 'cascade' }),
    start_time: time(),
    end_time: time(),
    is_repeat_today: bool(),
    number: int({ caption: '浏览次数', default: 1, min: 1 }),
  },
  owner: 'member_uuid',
  rights: ownerRights,
  writable: ['car_info_uuid', 'start_time', 'end_time', 'is_repeat_today', 'number'],
  order: ['-last_modified'],
});

export type Visit = RowOf<typeof visitTable>;
