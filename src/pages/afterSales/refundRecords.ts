import type { DarurVykProxy } from '../../runtime/proxy';
import type { OrderData, OrderLine } from '../common/orders/orderRecords';
import type { DataRecord, MediaItem, RecordReply, Related } from '../common/records';

interface RefundKind {
  label: string;
  tip: string;
  /** The buyer sends the goods back, and enters their parcel. */
  returnsGoods: boolean;
}

const kinds = {
  refund: {
    label: '退款退货',
    tip: '退款退货流程：客服同意之后可以把货物寄回并填写快递单号，待客服确认收货后退款',
    returnsGoods: true,
  },
  exchange: {
    label: '换货',
    tip: '换货流程：客服同意之后可以把货物寄回并填写快递单号，待客服确认收货后补发新货',
    returnsGoods: true,
  },
  refund_money: {
    label: '仅退款',
    tip: '仅退款：请先与客服沟通说明理由，客服同意之后才能提交仅退款申请',
    returnsGoods: false,
  },
  express: {
    label: '退运费',
    tip: '退运费：请先与客服沟通说明理由，客服同意之后退回运费，申请时请填写运费',
    returnsGoods: false,
  },
} satisfies Record<string, RefundKind>;

export type RefundType = keyof typeof kinds;

/** In the order in which they are offered. */
export const refundKinds: Record<RefundType, RefundKind> = kinds;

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

export interface Refund extends DataRecord<RefundData> {
  /** It is over, and keeps the buyer no longer from asking again. */
  _can_apply?: boolean;
}

/** A request is found by its order line. The backend refuses where the line has none. */
export const askForRefund = (vyk: DarurVykProxy, orderitem_uuid: string | undefined) =>
  vyk.app.run<RecordReply<RefundData>>('qororder_refund_web.detail', { orderitem_uuid });
