/*
 * Connects contracts to the backend: members start and read them through the methods, a route
 * serves the signing, and a completed car order sets off the request to sign.
 */
import type { Feature } from '../../feature.ts';
import { carOrderCompleted } from '../carOrders/hooks.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { askPartiesToSign } from './parties.ts';
import { seedContracts } from './sample.ts';
import { serveSigning } from './signing.ts';
import * as tables from './tables.ts';

export const contracts = {
  tables,
  methods,
  doneOnce: ['qorsigned_contract_web.submit'],
  english,
  sample: seedContracts,
  listeners: [carOrderCompleted.on(askPartiesToSign)],
  routes: [serveSigning],
} satisfies Feature;
