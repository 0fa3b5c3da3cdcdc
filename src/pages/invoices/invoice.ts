import { colors } from '../../runtime/looks';
import type { TitleData } from '../common/invoices/title';
import type { DataRecord, Related } from '../common/records';

export type InvoiceState = 'toopen' | 'apply' | 'success' | 'refuse';

export interface InvoiceFile {
  id: number;
  name?: string;
  data?: { url?: string };
}

export interface InvoiceData {
  name?: string;
  state?: InvoiceState;
  _state_display?: string;
  order_uuid?: string | null;
  order_uuid__toone?: Related<{ price?: number; state?: string; order_id?: string }>;
  /** In fen. It holds over the order's: a refund lowers it, and a merged invoice has no order. */
  price?: number;
  receipt_uuid?: string | null;
  receipt_data?: { data?: TitleData } | null;
  receipt_files?: InvoiceFile[] | null;
}

export type Invoice = DataRecord<InvoiceData>;

/** In the centre's merge mode a row is selected while it is not `is_active`. */
export type InvoiceRow = Invoice & { is_active?: boolean };

/** Under this key the centre leaves the rows of a merged application. */
export const MERGED_ROWS = 'qorpiao_items';

declare global {
  interface GlobalLocals {
    [MERGED_ROWS]: InvoiceRow[];
  }
}

export const invoiceLook = { accent: colors.red };
