/*
 * Bundles what the merchants feature offers, including its pictures: an emblem for each name in
 * `emblems`, and one licence that all sample stores share.
 */
import type { Feature } from '../../feature.ts';
import { byName } from '../../media/picture.ts';
import { drawEmblem, drawLicence } from './drawEmblem.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { emblems, seedMerchants } from './sample.ts';
import * as tables from './tables.ts';

export const merchants = {
  tables,
  rules,
  methods,
  pictures: { emblem: byName(emblems, drawEmblem), licence: drawLicence },
  english,
  sample: seedMerchants,
} satisfies Feature;
