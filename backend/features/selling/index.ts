/*
 * Gathers the parts of the selling feature into one object, in which the fee appears twice: as a
 * kind of charge and as a listener.
 */
import type { Feature } from '../../feature.ts';
import { english } from './english.ts';
import { fee } from './fee.ts';
import { methods } from './methods.ts';
import { drawSellingPicture } from './pictures.ts';
import * as rules from './rules.ts';
import { seedSelling } from './sample.ts';
import * as tables from './tables.ts';

export const selling = {
  tables,
  rules,
  methods,
  chargeKinds: [fee.chargeKind],
  listeners: [fee.payable],
  pictures: { selling: drawSellingPicture },
  english,
  sample: seedSelling,
} satisfies Feature;
