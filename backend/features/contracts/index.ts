import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedContracts } from './sample.ts';
import { serveSigning } from './signing.ts';
import * as tables from './tables.ts';

export const contracts: Feature = { tables, methods, english, sample: seedContracts, routes: [serveSigning] };
