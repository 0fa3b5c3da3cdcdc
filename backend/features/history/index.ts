/*
 * Bundles the browsing history's tables and sample visits into one feature.
 */
import type { Feature } from '../../feature.ts';
import { seedVisits } from './sample.ts';
import * as tables from './tables.ts';

export const history = { tables, sample: seedVisits } satisfies Feature;
