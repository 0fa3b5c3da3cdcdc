import type { Feature } from '../../feature.ts';
import * as rules from './rules.ts';
import { seedStores } from './sample.ts';
import * as tables from './tables.ts';

export const stores: Feature = { tables, rules, sample: seedStores };
