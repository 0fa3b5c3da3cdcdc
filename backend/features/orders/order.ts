import { Refused, type Records, type RowOf } from '../../records/index.ts';
import { orderStepped } from './hooks.ts';
import { orderKinds } from './kinds.ts';
import { lineTable, logTable, orderConfigTable, orderTable } from './tables.ts';
import { isSet } from './unsetTime.ts';

export type Order = RowOf<typeof orderTable>;
export type OrderLine = RowOf<typeof lineTable>;
type OrderState = Order['data']['state'];

export const kindOf = ({ data }: Order) => orderKinds[data.type];

export const isPaid = ({ data }: Order) => isSet(data.pay_date);

/** The buyer has sent a transfer that the company has not found yet: money on its way, for which the order waits. */
export const isTransferInCheck = ({ data }: Order) => data.state === 'topay' && data.bank_data !== null;

export const linesOf = (records: Records, order: Order) => records.children(order, lineTable, 'order_uuid');

export const orderConfig = (records: Records) => records.ensure(orderConfigTable).data;

/** The order through which the rest of a combined payment is still to be paid. */
export const unpaidChildOf = (records: Records, { uuid }: Order) =>
  records.find(orderTable, { parent_order_uuid: uuid, state: 'topay' });

/** The order as it is stored now, which a step may take further only from `state`. */
export function orderIn(records: Records, { uuid }: { uuid: string }, state: OrderState, refusal: string): Order {
  const order = records.find(orderTable, { uuid, state });
  if (!order) throw new Refused(refusal);
  return order;
}

/** Every change of an order is a step that its log tells of. */
export function takeStep(records: Records, order: Order, remark: string, changes: Partial<Order['data']> = {}): Order {
  records.create(logTable, { order_uuid: order.uuid, remark });
  const stepped = records.update(orderTable, order, changes);
  orderStepped.call(records, stepped);
  return stepped;
}
