import type { CustomForm, CustomFormValues } from '../../../widgets/form/customForm';
import type { TraceEntry } from '../../../widgets/LogisticsTrace';
import type { ImageEntry } from '../../../widgets/upload/ImageListInput';
import type { DataRecord, Related } from '../records';

// All money is in fen.

export type OrderState = 'topay' | 'tosend' | 'send' | 'success' | 'cancel';

type Named = Related<{ name?: string }>;

export interface Charge {
  /** The link into the app's payment screen. */
  _vyk_pay_url?: string;
}

/** What the payment page reads of whatever it pays for: an order, a deposit, a fee. */
export interface PayableData {
  order_id?: string | number | null;
  order_id__toone?: Charge | null;
  state?: string;
  type?: string;
  price?: number;
  pay_end_date?: string | null;
  payment_code?: string | null;
  is_limit_payment_code?: boolean;
  limit_payment_code?: string | null;
  bank_data?: { bank_remark?: string; bank_images?: ImageEntry[] } | null;
  /** The slug of the detail page of its kind. */
  vykhref_orderdetail?: string;
}

/** The buyer has sent a transfer, which the company looks for. Once it is found, the order is no longer unpaid. */
export const isTransferInCheck = ({ state = 'topay', bank_data }: PayableData) => state === 'topay' && !!bank_data;

export interface OrderLineData {
  order_uuid__toone?: DataRecord<OrderData> | null;
  product_name?: string;
  product_image?: string;
  product_price?: number;
  product_quantity?: number;
  is_property?: boolean;
  sku?: { description?: string } | null;
  store_uuid__toone?: Related<{ name?: string; delivery_type?: string }>;
}

export interface OrderLine extends DataRecord<OrderLineData> {
  _maxPromotionResult?: { price?: number; afterPromotionPrice?: number; displayAfterPromotionPrice?: number };
}

export interface OrderAddress {
  name?: string;
  mobile?: string;
  address?: string;
  detail?: string;
}

export interface OrderData extends PayableData {
  state?: OrderState;
  _state_display?: string;
  _type_display?: string;
  product_name?: string;
  product_image?: string;
  product_quantitys?: number;
  store_order_type?: string;
  store_name?: string;
  store_uuid__toone?: Named;
  product_price?: number;
  shipment_price?: number;
  promotion_price?: number;
  coupon_price?: number;
  credit?: number;
  credit_price?: number;
  compose_paylist?: { id?: string; name?: string; price?: number }[];
  parent_order_uuid?: string | null;
  parent_order_uuid__toone?: Related<OrderData>;
  pay_date?: string;
  success_end_date?: string;
  refund_end_date?: string;
  is_addressbook?: boolean;
  addressbook_data?: { id?: number; data?: OrderAddress } | null;
  is_delivery_datetime?: boolean;
  delivery_start_datetime?: string;
  delivery_end_datetime?: string;
  message?: string;
  is_receipt?: boolean;
  is_order_form?: boolean;
  order_form?: CustomForm | null;
  order_formdata?: CustomFormValues | null;
  service_date?: string;
  store_staff_uuid__toone?: Named;
  booking_item_uuid__toone?: Named;
  tomany__qororder_orderitem__order_uuid?: OrderLine[];
  tomany__qororder_action__order_uuid?: DataRecord<{ remark?: string }>[];
}

export interface Order extends DataRecord<OrderData> {
  _can_refund?: boolean;
}

export interface ParcelData {
  /** The order's own, the buyer's return, or the shop's resend. */
  type?: 'default' | 'tocompany' | 'touser';
  refund_uuid?: string | null;
  express_uuid__toone?: Named;
  express_code?: string;
  express_no?: string;
  trace_data?: { trace?: TraceEntry[] } | null;
}

export type Parcel = DataRecord<ParcelData>;

export const linesOf = ({ data }: Order): OrderLine[] =>
  (data.tomany__qororder_orderitem__order_uuid ?? []).filter((line) => line?.data);

/** The backend writes a day of 1970 for a time that is not set. */
export const isTimeSet = (time: string | null | undefined): time is string => (time ?? '') > '1971';
