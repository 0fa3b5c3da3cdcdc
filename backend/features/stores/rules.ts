/*
 * Works out a store's two read-only fields: `is_onsale` is true just when `is_on` is exactly true,
 * and `image` is the first picture's value, or null when there are none.
 */
import { defineRules } from '../../records/index.ts';
import { storeTable } from './tables.ts';

export const storeRules = defineRules(storeTable, {
  compute: ({ data }) => ({ is_onsale: data.is_on === true, image: data.images[0]?.value ?? null }),
});
