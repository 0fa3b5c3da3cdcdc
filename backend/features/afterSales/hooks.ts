import { defineHook } from '../../hook.ts';
import type { OrderLine } from '../orders/order.ts';
import type { Refund } from './refund.ts';

/** The line's price has gone back to the buyer; at most once for a line. An exchange or the freight is no such refund. */
export const lineRefunded = defineHook<OrderLine>();

/** Money has gone back, for a line or for the freight: `refund_price` tells how much. */
export const refundPaid = defineHook<Refund>();
