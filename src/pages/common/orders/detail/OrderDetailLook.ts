import type { OrderAddress, OrderData, OrderLineData, ParcelData } from '../orderRecords';
import type { AmountName } from './PriceCard';
import type { FactName } from './FactsCard';

/** What is copied, and the toast that tells of it. */
export interface Copied {
  eventData: string;
  eventData2: string;
}

/** In what the detail pages of the kinds of order differ. */
export interface OrderDetailLook {
  /** By a button "复制" beside the text, or by a tap on the text itself. */
  copyBy: 'button' | 'tap';
  copyAddress(address: OrderAddress): Copied;
  copyParcel(parcel: ParcelData): Copied;
  /** Above the goods; "商品信息" for null. */
  storeName(order: OrderData): string | null;
  /** Of a line whose store is not the whole order's. */
  lineTags(store: NonNullable<NonNullable<OrderLineData['store_uuid__toone']>['data']>): (string | undefined)[];
  hasLinePrices?: boolean;
  hasSupport?: boolean;
  /** Looks up the child order of a combined payment before paying, and offers no cancel for such a child. */
  knowsChildOrders?: boolean;
  namesServingStore?: boolean;
  /** The rows above "应付总额". */
  amounts: AmountName[];
  /** The rows under "订单编号". */
  facts: FactName[];
  logTitle?: string;
}

export type OnCopy = (copied: Copied) => void;
