import { defineHook } from '../../hook.ts';
import type { Order } from './order.ts';

// Each is called at most once for an order, within the step's transaction: a listener that throws undoes the step.
// None is called for the child order of a combined payment.

/** The order and its lines are stored. What it takes here, it gives back in `orderCancelled`. */
export const orderPlaced = defineHook<Order>();

/** All of its money is there. With cash on delivery that can be after the receipt. */
export const orderPaid = defineHook<Order>();

/** It is paid, and its goods have arrived. */
export const orderFinished = defineHook<Order>();

/**
 * By the buyer, by its deadline or as its parcel was refused, before it is paid; or once all is paid back for goods that
 * haven't left.
 */
export const orderCancelled = defineHook<Order>();

/** Unlike those above, it is called after every step of every order, with the order as it is then. */
export const orderStepped = defineHook<Order>();
