import { wallClock } from '../../clock.ts';
import { isPaid, kindOf, type Order } from './order.ts';

/** After-sales is for goods that are paid, until some days after their receipt. */
export function canRefund(order: Order): boolean {
  const { state, refund_end_date } = order.data;
  if (kindOf(order).isInstant || !isPaid(order)) return false;
  return state === 'tosend' || state === 'send' || (state === 'success' && refund_end_date > wallClock());
}
