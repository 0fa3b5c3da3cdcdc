import type { Feature } from '../../feature.ts';
import { depositCharge } from './deposit.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { payableDeposit, payableFee } from './payables.ts';
import * as rules from './rules.ts';
import { seedCarOrders } from './sample.ts';
import * as tables from './tables.ts';

export const carOrders: Feature = {
  tables,
  rules,
  methods,
  chargeKinds: [depositCharge],
  listeners: [payableDeposit, payableFee],
  english,
  sample: seedCarOrders,
};
