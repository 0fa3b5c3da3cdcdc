import { defineHook } from '../../hook.ts';
import type { OrderLine } from '../orders/order.ts';

/** The line's price has gone back to the buyer; at most once for a line. An exchange or the freight is no such refund. */
export const lineRefunded = defineHook<OrderLine>();
