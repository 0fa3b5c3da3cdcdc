/*
 * Defines the home page's menu and its advertisements, both sorted by number. Menu rows marked for
 * staff are kept from the public.
 */
import { bool, defineTable, int, published, text } from '../../records/index.ts';

export const menuTable = defineTable('app_menu', {
  fields: { name: text(), icon: text(), path: text(), sort: int(), is_staff_only: bool({ default: false }) },
  ...published,
  publicWhen: { is_staff_only: false },
  order: ['sort'],
});

export const homeAdTable = defineTable('app_ads', {
  fields: { name: text(), image: text(), path: text(), sort: int() },
  ...published,
  order: ['sort'],
});
