/*
 * Assembles the car order feature; the single `deposit` due supplies both the charge kind and the
 * listener that are registered here.
 */
import type { Feature } from '../../feature.ts';
import { deposit } from './deposit.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import * as rules from './rules.ts';
import { seedCarOrders } from './sample.ts';
import * as tables from './tables.ts';

export const carOrders = {
  tables,
  rules,
  methods,
  chargeKinds: [deposit.chargeKind],
  listeners: [deposit.payable],
  english,
  sample: seedCarOrders,
} satisfies Feature;
