import type { DarurVykProxy } from '../../runtime/proxy';
import type { OrderData, OrderLine } from '../common/orders/orderRecords';
import type { DataRecord, MediaItem, RecordReply, Related } from '../common/records';

export type RefundType = 'refund' | 'exchange' | 'refund_money' | 'express';

export interface RefundData {
  type?: RefundType;
  _type_display?: string;
  state?: 'open' | 'doing' | 'done' | 'closed';
  _state_display?: string;
  request_description?: string;
  response_description?: string;
  images?: MediaItem[] | null;
  orderitem_uuid?: string;
  orderitem_uuid__toone?: OrderLine | null;
  order_uuid?: string;
  order_uuid__toone?: Related<OrderData>;
}

export type Refund = DataRecord<RefundData>;

/** A request is found by its order line. The backend refuses where the line has none. */
export const askForRefund = (vyk: DarurVykProxy, orderitem_uuid: string | undefined) =>
  vyk.app.run<RecordReply<RefundData>>('qororder_refund_web.detail', { orderitem_uuid });
