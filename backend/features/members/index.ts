import type { Feature } from '../../feature.ts';
import { methods } from './methods.ts';

export const members: Feature = { methods };
