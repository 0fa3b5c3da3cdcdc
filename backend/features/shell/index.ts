/*
 * Contributes texts alone to the app, in English and Tibetan.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { tibetan } from './tibetan.ts';

export const shell = { english, tibetan } satisfies Feature;
