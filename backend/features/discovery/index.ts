/*
 * Merges three method groups into one feature, where a later group would win a shared name.
 */
import type { Feature } from '../../feature.ts';
import { carSearch } from './carSearch.ts';
import { conditions } from './conditions.ts';
import { english } from './english.ts';
import { rankings } from './rankings.ts';

export const discovery = { english, methods: { ...carSearch, ...conditions, ...rankings } } satisfies Feature;
