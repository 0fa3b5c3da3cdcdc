/*
 * Bundles the check-in tables, methods, English texts and sample data into one object, checked
 * against `Feature` by `satisfies`.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedCheckIn } from './sample.ts';
import * as tables from './tables.ts';

export const checkIn = {
  tables,
  methods,
  doneOnce: ['qorcheckin_user.append'],
  modules: ['qorcheckin'],
  english,
  sample: seedCheckIn,
} satisfies Feature;
