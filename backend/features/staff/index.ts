/*
 * Assembles the staff feature from its rules, methods, English texts and sample seeding.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedStaff } from './sample.ts';

export const staff = { rules, methods, english, sample: seedStaff } satisfies Feature;
