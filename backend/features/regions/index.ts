/*
 * Bundles the tables, methods and sample data of regions into one type-checked feature.
 */
import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import { seedRegions } from './sample.ts';
import * as tables from './tables.ts';

export const regions = { tables, methods, sample: seedRegions } satisfies Feature;
