import { defineTable, int, text, toone } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable(
    'regions',
    {
      /** The six-digit area code: "540000" a province, "540100" a city, "540102" a district. */
      regions_id: text,
      name: text,
      /** 1 for a province, 2 for a city, 3 for a district. */
      level: int,
      parent_uuid: toone('regions'),
    },
    { indexed: ['regions_id', 'level'] },
  ),
];
