/*
 * Declares favourites as rows owned by a member, who may list, create and delete them; only the
 * car is writable.
 */
import { defineTable, toone } from '../../records/index.ts';

export const keptCarTable = defineTable('collect_vehicle', {
  fields: {
    car_info_uuid: toone('car_info', { caption: '车辆', required: true, onDelete: 'cascade' }),
    member_uuid: toone('qoruser_member', { onDelete: 'cascade' }),
  },
  owner: 'member_uuid',
  rights: { list: 'owner', create: 'owner', delete: 'owner' },
  writable: ['car_info_uuid'],
  order: ['-created'],
});
