import type { DataRecord, Related } from '../records';

export interface MerchantData {
  name?: string;
  image?: string | null;
  type_uuid__toone?: Related<{ name?: string }>;
  delivery_type?: string | null;
  state?: string;
}

/** A merchant's store in the mall. */
export type Merchant = DataRecord<MerchantData>;

const deliveries: Record<string, string> = { platform: '平台物流', store: '商家物流' };
const states: Record<string, string> = { open: '营业中', pause: '暂停营业', close: '已注销' };

export const deliveryCaption = ({ delivery_type }: MerchantData) => deliveries[delivery_type ?? ''] ?? '';

export const stateCaption = ({ state }: MerchantData) => states[state ?? ''] ?? '';
