/*
 * Joins the catalogue's tables and its seeding into one checked Feature.
 */
import type { Feature } from '../../feature.ts';
import { seedCatalogue } from './sample.ts';
import * as tables from './tables.ts';

export const catalogue = { tables, sample: seedCatalogue } satisfies Feature;
