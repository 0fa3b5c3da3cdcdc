import type { DataRecord, Related } from '../common/records';

export type ReviewTag = DataRecord<{ name?: string }>;

export interface LineData {
  product_name?: string;
  product_image?: string | null;
  /** Selects the criteria and tags. */
  product_type?: string;
  store_uuid?: string | null;
  store_uuid__toone?: Related<{ name?: string }>;
}

/** A line of a finished order. */
export type OrderLine = DataRecord<LineData> & { _type?: string; _review?: DataRecord<{ score?: number }> | null };
