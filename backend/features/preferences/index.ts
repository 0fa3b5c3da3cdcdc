/*
 * Bundles the tables, methods and English texts of the member preferences.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as tables from './tables.ts';

export const preferences = { tables, methods, english } satisfies Feature;
