/*
 * Describes everything the checkout keeps in its store and builds the blank state it starts from.
 * The pricing fills the cart, the config and the shipment and coupon data, the pickers' actions
 * fill the address, coupon and receipt, and the sending of the order reads them together. Records
 * that have not arrived are null, which readers must allow for.
 */
import { momentOf, toTimeText } from '../../../runtime/dateformat';
import type { CustomFormValues } from '../../../widgets/form/customForm';
import type { Address } from '../addresses/address';
import type { Coupon } from '../coupons/coupon';
import type { InvoiceTitle } from '../invoices/title';
import type { Member } from '../records';
import type { CartData, CheckoutConfig } from './cartRecords';

export interface CheckoutState {
  isLoad: boolean;
  hasFailed: boolean;
  cartData: CartData | null;
  config: CheckoutConfig | null;
  shipment_data: { name?: string; summary?: string; detail?: string };
  coupon_data: { summary?: string } | null;
  member: Member | null;
  addressbook: Address | null;
  coupon_item: Coupon | null;
  receipt: InvoiceTitle | null;
  formData: CustomFormValues;
  message: string | null;
  /**
   * Null until a shipment is chosen; the pricing then takes the first of the list if the shop lets
   * the buyer pick.
   */
  shipment_uuid: string | null;
  shipments: { value: string; label: string }[];
  /** The points as they are typed in the sheet; once that has closed, those that the pricing has applied. */
  use_credit: string | number | undefined;
  showCreditPop: boolean;
  is_delivery_datetime: boolean;
  delivery_start_datetime: string;
  delivery_end_datetime: string;
}

/**
 * Goes through milliseconds, so a step past midnight or the end of a month carries into the date.
 */
export const hoursAfter = (time: string, hours: number) => toTimeText(momentOf(time) + hours * 3600_000);

export function createCheckoutState(): CheckoutState {
  // The first ten characters are the date, so only the day comes from the shifted time and the
  // hour is fixed at six.
  const tomorrowMorning = `${hoursAfter(toTimeText(), 24).slice(0, 10)}T06:00:00.000`;
  return {
    isLoad: false,
    hasFailed: false,
    cartData: null,
    config: null,
    shipment_data: {},
    coupon_data: null,
    member: null,
    addressbook: null,
    coupon_item: null,
    receipt: null,
    formData: {},
    message: null,
    shipment_uuid: null,
    shipments: [],
    use_credit: undefined,
    showCreditPop: false,
    is_delivery_datetime: false,
    delivery_start_datetime: tomorrowMorning,
    delivery_end_datetime: tomorrowMorning,
  };
}
