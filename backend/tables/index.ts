import type { Table } from '../records/schema.ts';
import { buyerTables } from './buyers.ts';
import { carTables } from './cars.ts';
import { contentTables } from './content.ts';
import { contractTables } from './contracts.ts';
import { regionTables } from './regions.ts';
import { storeTables } from './stores.ts';

export const tables: Table[] = [
  ...carTables,
  ...regionTables,
  ...storeTables,
  ...buyerTables,
  ...contentTables,
  ...contractTables,
];
