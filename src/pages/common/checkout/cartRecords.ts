import type { DarurVykProxy } from '../../../runtime/proxy';
import { waitAtMost } from '../../../runtime/waitAtMost';
import type { CustomForm } from '../../../widgets/form/customForm';
import type { MerchantData } from '../products/merchant';
import type { ProductData, Sku } from '../products/product';
import type { DataRecord, Related } from '../records';

/** The global local that holds the cart's last change on its way to the backend, as a promise of its end. */
export const CART_CHANGE = 'qorprod:cartChange';

declare global {
  interface GlobalLocals {
    [CART_CHANGE]: Promise<unknown>;
  }
}

/**
 * Changes go on when the cart is left. What is asked of it next waits for them, so as not to overtake them, but not for
 * long where nothing is answered.
 */
export const cartChanged = (vyk: Pick<DarurVykProxy, 'getGlobalLocals'>) =>
  waitAtMost(5000, vyk.getGlobalLocals(CART_CHANGE) ?? Promise.resolve());

/** All amounts here are in fen. */
export interface CartLine extends DataRecord<CartLineData> {
  _selfPromotionsResults?: { id: number; summary?: string }[] | null;
  _maxPromotionResult?: { price?: number; afterPromotionPrice?: number; displayAfterPromotionPrice?: number } | null;
}

export interface CartLineData {
  selected?: boolean;
  product_uuid?: string;
  product_uuid__toone?: Related<ProductData & { shipment_uuid__toone?: Related<{ name?: string }> }>;
  store_uuid__toone?: Related<MerchantData>;
  is_property?: boolean;
  sku?: Sku | null;
  product_price?: number;
  product_quantity?: number;
  _cart_notice?: string;
}

export interface CartPromotion extends DataRecord<{ promotion_item?: Related<{ summary?: string }> }> {
  _display_summary?: string;
  _display_name?: string;
}

export interface CartGroup {
  id: string | number;
  groupName?: string;
  promotions?: CartPromotion[] | null;
  cartitems?: CartLine[] | null;
}

export interface CartData {
  groupItems?: CartGroup[] | null;
  /** At a checkout the points are taken off already. */
  totalPrice?: number;
  creditPrice?: number;
  useCredit?: number;
}

export type CheckoutConfig = DataRecord<{
  shipment_merge_mode?: string;
  is_addressbook?: boolean;
  is_delivery_datetime?: boolean;
  is_show_receipt?: boolean;
  is_credit_pay?: boolean;
  is_order_form?: boolean;
  order_form?: CustomForm | null;
  /** Yuan for one point. */
  credit_exchange_ratio?: number;
  credit_min_exchange?: number;
  credit_max_exchange?: number;
}>;

export const linesIn = (groups: CartGroup[] | null | undefined): CartLine[] =>
  (groups ?? []).flatMap(({ cartitems }) => cartitems ?? []).filter((line) => line?.data);
