/*
 * Joins the advertisement tables, methods and sample data into one feature.
 */
import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import { seedAds } from './sample.ts';
import * as tables from './tables.ts';

export const ads = { tables, methods, sample: seedAds } satisfies Feature;
