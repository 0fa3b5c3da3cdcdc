/*
 * Registers the company's tables and their sample rows; it declares no methods.
 */
import type { Feature } from '../../feature.ts';
import { seedCompany } from './sample.ts';
import * as tables from './tables.ts';

export const company = { tables, sample: seedCompany } satisfies Feature;
