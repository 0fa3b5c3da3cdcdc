/*
 * Bundles what the reviews feature offers, and names submitting a review as a method to be done
 * once.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedReviews } from './sample.ts';
import * as tables from './tables.ts';

export const reviews = {
  tables,
  rules,
  methods,
  doneOnce: ['qorreview_web.submit_comment'],
  modules: ['qorreview'],
  english,
  sample: seedReviews,
} satisfies Feature;
