import type { Feature } from '../../feature.ts';
import { english } from './english.ts';

export const shell: Feature = { english };
