/*
 * Bundles the methods and sample members into one feature.
 */
import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import { seedMembers } from './sample.ts';

export const members = { methods, sample: seedMembers } satisfies Feature;
