/*
 * Describes an activity record and the coupon models nested in it, including fields that
 * `toActivityRow` fills in for the lists.
 */
import type { CouponTerms } from '../common/coupons/coupon';
import type { DataRecord } from '../common/records';

export interface CouponModel extends DataRecord<CouponTerms & { _coupon_activity_uuid?: string }> {
  /** The backend's verdict; the app never works it out. */
  can_get?: boolean;
}

export type Activity = DataRecord<{
  name?: string;
  summary?: string | null;
  price?: number | null;
  state?: string;
  _state_display?: string;
  start_date?: string;
  end_date?: string;
  coupon_model_uuids__manytomany?: CouponModel[] | null;
  /**
   * Set by `toActivityRow` to the number of models it keeps, whatever came in before.
   */
  _total_count?: number;
}>;
