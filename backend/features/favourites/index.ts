/*
 * Bundles the favourites tables and their methods into one feature.
 */
import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import * as tables from './tables.ts';

export const favourites = { tables, methods } satisfies Feature;
