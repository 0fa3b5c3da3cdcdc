/*
 * Gathers the tables, rules, methods, translations and seeding of saved products and stores into
 * one `Feature`, with `satisfies` checking the shape while keeping the exact types.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedStars } from './sample.ts';
import * as tables from './tables.ts';

export const stars = {
  tables,
  rules,
  methods,
  english,
  sample: seedStars,
} satisfies Feature;
