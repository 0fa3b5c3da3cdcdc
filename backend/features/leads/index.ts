/*
 * Makes a feature of the leads tables and nothing else.
 */
import type { Feature } from '../../feature.ts';
import * as tables from './tables.ts';

export const leads = { tables } satisfies Feature;
