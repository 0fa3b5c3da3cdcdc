/*
 * Joins tables, rules, methods and sample data into the flash sale feature and keeps event stock
 * in step with orders. Slots and events get their timing fields derived by the rules, while the
 * two listeners take pieces when an order is placed and return them when it is cancelled.
 */
import type { Feature } from '../../feature.ts';
import { defineRules, type Records } from '../../records/index.ts';
import { orderCancelled, orderPlaced } from '../orders/hooks.ts';
import { linesOf, type Order } from '../orders/order.ts';
import { english } from './english.ts';
import { methods } from './methods.ts';
import { seedFlashSales } from './sample.ts';
import * as tables from './tables.ts';
import { stateCaptions, timingOfEvent, timingOfSlot } from './timing.ts';

const slotRules = defineRules(tables.slotTable, {
  derived(slot) {
    const { state } = timingOfSlot(slot);
    return { is_buy: state === 'going', _display_state: stateCaptions[state] };
  },
});

const eventRules = defineRules(tables.eventTable, {
  derived: (event, { records }) => ({ ...timingOfEvent(records, event) }),
});

/** The event's own stock; that of the product moves as for any goods. */
const moveEventStock = (sign: 1 | -1) => (records: Records, order: Order) => {
  if (order.data.type !== 'qorkill') return;
  for (const { data } of linesOf(records, order)) {
    // Events without a stock of their own are not found here, so their figure stays untouched. For
    // others, 2 pieces take 60 to 58, and a cancel back to 60.
    const event = records.find(tables.eventTable, { uuid: String(data.terms.event_uuid), is_stock: true });
    if (event) records.update(tables.eventTable, event, { stock: event.data.stock + sign * data.product_quantity });
  }
};

export const flashSales = {
  tables,
  rules: { slotRules, eventRules },
  methods,
  doneOnce: ['qorkill_event_order.submit'],
  modules: ['qorkill'],
  listeners: [orderPlaced.on(moveEventStock(-1)), orderCancelled.on(moveEventStock(1))],
  english,
  sample: seedFlashSales,
} satisfies Feature;
