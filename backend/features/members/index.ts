import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';
import { tables } from './tables.ts';

export const members: Feature = { tables, methods };
