import { defineTable, toone } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable(
    'collect_vehicle',
    { car_info_uuid: toone('car_info'), member_uuid: toone('qoruser_member') },
    {
      owner: 'member_uuid',
      rights: { list: 'owner', create: 'owner', update: 'owner', delete: 'owner' },
      order: ['-created'],
    },
  ),
];
