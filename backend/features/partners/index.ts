/*
 * Bundles the tables, rules, translations and card pictures of partner applications into one
 * feature.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { drawCardSide } from './pictures.ts';
import * as rules from './rules.ts';
import * as tables from './tables.ts';

export const partners = { tables, rules, english, pictures: { identity: drawCardSide } } satisfies Feature;
