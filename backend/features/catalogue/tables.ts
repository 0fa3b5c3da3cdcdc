/*
 * Describes the vehicle catalogue as three tables linked upwards: a model must point to a series
 * and a series to a brand, through the required `toone` fields. Beside those links the rows keep
 * separate text ids such as `brandid` and `series_id`.
 */
import { bool, defineTable, float, int, published, text, toone } from '../../records/index.ts';

export const brandTable = defineTable('brand', {
  fields: {
    name: text(),
    brand_id: text(),
    brand_id_num: int(),
    brand_name: text(),
    brand_logo: text(),
    first_letter: text(),
    popular: bool(),
  },
  ...published,
  order: ['brand_id_num'],
});

export const seriesTable = defineTable('series', {
  fields: {
    name: text(),
    series_id: text(),
    brandid: text(),
    brand_uuid: toone('brand', { caption: '品牌', required: true }),
    image: text(),
  },
  ...published,
});

export const modelTable = defineTable('models', {
  fields: {
    name: text(),
    models_id: text(),
    series_id: text(),
    series_uuid: toone('series', { caption: '车系', required: true }),
    year: int(),
    guide_price: float(),
  },
  ...published,
});
