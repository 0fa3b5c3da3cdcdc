import type { PayableData } from '../common/orders/orderRecords';
import type { DataRecord, MemberData, Related } from '../common/records';
import type { CarData } from '../common/records/records';

/** A buyer's order for one car. Amounts are yuan. */
export interface CarOrderData extends PayableData {
  car_info_uuid?: string | null;
  car_info_uuid__toone?: { id?: number; data?: CarData } | null;
  /** Who hands the car over. */
  member_uuid__toone?: Related<MemberData>;
  /** The buyer. */
  siteuser_id__toone?: MemberData['siteuser_id__toone'];
  /** Not started, in progress, cancelled, completed. */
  order_status?: 'key_0' | 'key_1' | 'key_2' | 'key_3';
  _order_status_display?: string;
  deposit?: number;
  /** Unpaid, paid, refunded. */
  deposit_type?: 'key_0' | 'key_1' | 'key_2';
  full?: number;
  /** Unpaid, paid. */
  full_type?: 'key_0' | 'key_1';
  _payment_code_display?: string;
}

export type CarOrder = DataRecord<CarOrderData>;

/** The seller's side of a deal, and the buyer's. */
export type DealTable = 'sale_car' | 'car_order';

declare global {
  interface RouteParams {
    payment_page: { uuid: string };
    buy_payment: { uuid: string };
    payment_result: { uuid: string };
    buy_result: { uuid: string };
    buy_car_order_detail: { uuid: string };
    sale_car_order_detail: { uuid: string };
  }
}
