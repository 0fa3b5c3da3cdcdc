/*
 * Adds a computed `_can_apply` to a refund, using the isOver and canRefund tests that also decide
 * whether a new request is accepted.
 */
import { defineRules } from '../../records/index.ts';
import { canRefund } from '../orders/canRefund.ts';
import { orderTable } from '../orders/tables.ts';
import { isOver } from './refund.ts';
import { refundTable } from './tables.ts';

export const refundRules = defineRules(refundTable, {
  beside(refund, { records }) {
    const order = records.related(refund, 'order_uuid', orderTable);
    return { _can_apply: order !== null && isOver(refund, order) && canRefund(order) };
  },
});
