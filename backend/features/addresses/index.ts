/*
 * Bundles the address book's tables, rules, methods, English texts and sample data, checked
 * against `Feature` without widening their types.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedAddresses } from './sample.ts';
import * as tables from './tables.ts';

export const addresses = {
  tables,
  rules,
  methods,
  modules: ['qoraddress', 'qorbaidu'],
  english,
  sample: seedAddresses,
} satisfies Feature;
