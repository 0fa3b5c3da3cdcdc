/*
 * Bundles the agreements' table, methods, English texts and sample data into one object checked
 * against Feature.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedAgreements } from './sample.ts';
import * as tables from './tables.ts';

export const agreements = {
  tables,
  methods,
  modules: ['qorterms'],
  english,
  sample: seedAgreements,
} satisfies Feature;
