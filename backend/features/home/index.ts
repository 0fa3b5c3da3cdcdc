/*
 * Bundles the home page's tables, translations and sample menu into one feature.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { seedHome } from './sample.ts';
import * as tables from './tables.ts';

export const home = { tables, english, sample: seedHome } satisfies Feature;
