import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedVisits } from './sample.ts';
import * as tables from './tables.ts';

export const history = { tables, rules, methods, sample: seedVisits } satisfies Feature;
