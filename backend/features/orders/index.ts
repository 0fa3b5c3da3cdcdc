/*
 * Gathers the order feature's tables, methods, listeners and sample data into one object, and adds
 * to the account summary how many orders a user has in each state.
 */
import type { Feature } from '../../feature.ts';
import type { Records } from '../../records/index.ts';
import { accountSummary } from '../members/accountSummary.ts';
import { english } from './english.ts';
import { holdings } from './holdings.ts';
import { methods } from './methods.ts';
import { trackingEndpoints } from './parcels.ts';
import { pictures } from './pictures.ts';
import { orderCharge } from './progress.ts';
import * as rules from './rules.ts';
import { seedOrders, setUpOrders } from './sample.ts';
import * as tables from './tables.ts';

function countByState(records: Records, siteuserId: number) {
  // The child order of a combined payment is left out, or one purchase would count twice.
  const own = records.all(tables.orderTable, { siteuser_id: siteuserId, parent_order_uuid: { isnull: true } });
  // Two orders in `topay` and one in `send` give { topay: 2, send: 1 }. A state without orders has
  // no key, rather than a 0.
  return Object.fromEntries(
    [...Map.groupBy(own, ({ data }) => data.state)].map(([state, { length }]) => [state, length]),
  );
}

/**
 * Without `holdings` among the listeners, placing an order would take neither stock nor coupon.
 */
export const orders = {
  tables,
  rules,
  methods,
  endpoints: trackingEndpoints,
  chargeKinds: [orderCharge],
  modules: ['qororder'],
  listeners: [
    ...holdings,
    accountSummary.on((records, { siteuserId }) => ({
      state_count_response: { status: 'success', aggs: { group_by__state: countByState(records, siteuserId) } },
    })),
  ],
  pictures,
  english,
  setUp: setUpOrders,
  sample: seedOrders,
} satisfies Feature;
