import type { DataRecord } from '../records';

/** What an invoice is made out to. All but `name` and `email` are a unit's. */
export interface TitleData {
  type?: 'person' | 'unit';
  _type_display?: string;
  name?: string;
  /** The tax number. */
  code?: string;
  address?: string;
  mobile?: string;
  bank?: string;
  account?: string;
  email?: string;
  siteuser_id?: number | null;
  _resource_uri?: string;
}

export type InvoiceTitle = DataRecord<TitleData>;

/** Under this key the picker leaves its choice, for the page beneath to read and clear. */
export const PICKED_TITLE = 'qorpiao_receipt';

declare global {
  interface GlobalLocals {
    [PICKED_TITLE]: InvoiceTitle;
  }
}
