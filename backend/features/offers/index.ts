/*
 * Bundles the offers feature: its tables, translations, sample data and the functions that draw
 * its three kinds of picture.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { drawServiceCentre, drawSlide, drawSteps } from './pictures.ts';
import { seedOffers } from './sample.ts';
import * as tables from './tables.ts';

export const offers = {
  tables,
  english,
  pictures: { offer: drawSlide, steps: drawSteps, centre: drawServiceCentre },
  sample: seedOffers,
} satisfies Feature;
