/*
 * Gathers the after-sales tables, rules, methods, English texts and sample data into one object
 * that is checked against Feature.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedAfterSales } from './sample.ts';
import * as tables from './tables.ts';

export const afterSales = {
  tables,
  rules,
  methods,
  doneOnce: ['qororder_refund_web.apply'],
  english,
  sample: seedAfterSales,
} satisfies Feature;
