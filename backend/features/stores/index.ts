/*
 * Joins the tables, rules and seeding of the company's stores into one `Feature`.
 */
import type { Feature } from '../../feature.ts';
import * as rules from './rules.ts';
import { seedStores } from './sample.ts';
import * as tables from './tables.ts';

export const stores = { tables, rules, sample: seedStores } satisfies Feature;
