import type { Feature } from '../../feature.ts';
import { seedStores } from './sample.ts';
import * as tables from './tables.ts';

export const stores: Feature = { tables, sample: seedStores };
