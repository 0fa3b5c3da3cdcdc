import type { Feature } from '../../feature.ts';
import { seedBuyers } from './sample.ts';
import * as tables from './tables.ts';

export const history: Feature = { tables, sample: seedBuyers };
