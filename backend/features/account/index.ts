/*
 * Bundles the account feature's tables, methods, translations and sample data into one object for
 * the backend.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedAccount } from './sample.ts';
import * as tables from './tables.ts';

export const account = { tables, methods, modules: ['qoraccount'], english, sample: seedAccount } satisfies Feature;
