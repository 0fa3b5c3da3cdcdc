import { defineTable, int, text } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable('app_menu', { name: text, icon: text, path: text, sort: int }, { order: ['data__sort'] }),
  defineTable('app_ads', { name: text, image: text, path: text, sort: int }, { order: ['data__sort'] }),
];
