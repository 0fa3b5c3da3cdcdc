/*
 * Gathers the cars' tables, rules, english and seeding into one object checked against Feature.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import * as rules from './rules.ts';
import { seedCars } from './sample.ts';
import * as tables from './tables.ts';

export const cars = { tables, rules, english, sample: seedCars } satisfies Feature;
