import { bool, defineTable, float, int, text, toone } from '../../records/schema.ts';
import type { Table } from '../../records/schema.ts';

export const tables: Table[] = [
  defineTable(
    'brand',
    {
      name: text,
      brand_id: text,
      brand_id_num: int,
      brand_name: text,
      brand_logo: text,
      first_letter: text,
      popular: bool,
    },
    { order: ['data__brand_id_num'] },
  ),
  defineTable('series', {
    name: text,
    series_id: text,
    brandid: text,
    brand_uuid: toone('brand'),
    image: text,
  }),
  defineTable('models', {
    name: text,
    models_id: text,
    series_id: text,
    series_uuid: toone('series'),
    year: int,
    guide_price: float,
  }),
];
