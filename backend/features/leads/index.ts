import type { Feature } from '../../feature.ts';
import { tables } from './tables.ts';

export const leads: Feature = { tables };
