import type { Feature } from '../../feature.ts';
import { seedBuyers } from './sample.ts';
import { tables } from './tables.ts';

export const history: Feature = { tables, sample: seedBuyers };
