import { defineTable, int, published, text, toone } from '../../records/index.ts';

export const regionTable = defineTable('regions', {
  fields: {
    /** The six-digit area code: "540000" a province, "540100" a city, "540102" a district. */
    regions_id: text({ required: true }),
    name: text({ required: true }),
    /** 1 for a province, 2 for a city, 3 for a district. */
    level: int(),
    parent_uuid: toone('regions'),
  },
  ...published,
  order: ['regions_id'],
  indexed: ['regions_id', 'level'],
});
