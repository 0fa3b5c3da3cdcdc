import { bool, defineTable, int, time, toone } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable(
    'browse_records',
    {
      car_info_uuid: toone('car_info'),
      member_uuid: toone('qoruser_member'),
      start_time: time,
      end_time: time,
      is_repeat_today: bool,
      number: int,
    },
    {
      owner: 'member_uuid',
      rights: { list: 'owner', create: 'owner', update: 'owner', delete: 'owner' },
      order: ['-last_modified'],
    },
  ),
];
