import type { DataRecord, Related } from '../records';

/** What describes a coupon, in a model and in a user's coupon alike. Money is in fen. */
export interface CouponTerms {
  name?: string;
  summary?: string;
  reward_type?: 'reduce' | 'fixed' | 'discount';
  reduce_price?: number | null;
  fixed_price?: number | null;
  discount_value?: number | null;
  min_price?: number | null;
  is_period?: boolean;
  end_date?: string | null;
  days?: number | null;
  is_useperiod?: boolean;
  start_time?: string | null;
  end_time?: string | null;
  includeinfo?: string | null;
}

export interface CouponData extends CouponTerms {
  coupon_model_uuid__toone?: Related<CouponTerms>;
  /** "share" for one that was a gift. */
  source_type?: string;
  _item_uuids_display?: string;
  /** Only in the picker's list. */
  _canuse?: boolean;
}

/** A user's own coupon. */
export type Coupon = DataRecord<CouponData>;

/** Where the picker leaves its choice in page storage. Whoever opened it reads and clears the key. */
export const PICKED_COUPON = 'qorcoupon_item';

declare global {
  interface PageStorage {
    [PICKED_COUPON]: Coupon;
  }
}
