import type { Brand } from '../brands/brandLists';
import type { PayableData } from '../orders/orderRecords';
import type { CarData, DataRecord, Related } from '../records/records';

type Region = Related<{ name?: string; regions_id?: string }>;

/** A car that a member owns. */
export interface VehicleData {
  member_uuid?: string | null;
  brand_uuid?: string | null;
  brand_uuid__toone?: Related<Brand>;
  series_uuid?: string | null;
  series_uuid__toone?: Related<{ name?: string; series_id?: string }>;
  models_uuid?: string | null;
  models_uuid__toone?: Related<{ name?: string; models_id?: string }>;
  plate_time?: string | null;
  license_plate?: string;
  /** In kilometres; a text where the typed one is not how a number is written. */
  mileage?: number | string;
  color?: string;
  province_uuid?: string | null;
  province_uuid__toone?: Region;
  regions_uuid?: string | null;
  regions_uuid__toone?: Region;
  district_uuid?: string | null;
  district_uuid__toone?: Region;
  images?: unknown[];
  /** The default car. */
  mark?: boolean;
  _resource_uri?: string;
}

export type Vehicle = DataRecord<VehicleData>;

export const photoFields = ['img1', 'img2', 'img3', 'img4', 'img5', 'img6'] as const;

/** A member's request that the company sell their car. */
export interface SaleData extends Partial<Record<(typeof photoFields)[number], string>> {
  member_uuid?: string | null;
  user_vehicle_uuid?: string | null;
  user_vehicle_uuid__toone?: Related<VehicleData>;
  quality_service?: boolean;
  company_intervene?: boolean;
  name?: string;
  mobile?: string;
  remark?: string;
  account_bank?: string;
  account_name?: string;
  account_number?: string;
  /** Awaiting review, in review, approved, rejected. */
  sale_car_status?: 'key_0' | 'key_1' | 'key_2' | 'key_3';
  _sale_car_status_display?: string;
  audit_reason?: string;
  /** In yuan. */
  service_fee?: number;
  order_id?: number | null;
  pay_service_fee?: boolean;
  /** A transfer that the company is looking for. */
  bank_data?: PayableData['bank_data'];
  _payment_code_display?: string;
  _push_car_display?: string;
  /** The proceeds have been paid out to the seller. */
  uer_payment?: boolean;
  apply_refund?: boolean;
  /** "key_1" once there is a listing. */
  push_car?: 'key_0' | 'key_1';
  car_info_uuid?: string | null;
  car_info_uuid__toone?: { id?: number; uuid?: string; data?: CarData } | null;
  _resource_uri?: string;
}

export type Sale = DataRecord<SaleData>;

/** The key of the first photo that the seller has taken. */
export const coverOf = (sale: SaleData) => photoFields.map((field) => sale[field]).find(Boolean);
