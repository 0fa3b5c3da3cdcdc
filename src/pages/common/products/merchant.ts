import { own } from '../../../config/own';
import type { CustomForm, CustomFormValues } from '../../../widgets/form/customForm';
import type { DataRecord, Related } from '../records';

/** The fields that an application edits. */
export interface MerchantForm {
  name: string;
  image: string;
  description: string;
  type_uuid: string | null;
  category_uuid: string | null;
  delivery_type: string;
  contact_name: string;
  contact_mobile: string;
  /** The region as one text; `detail` is the street. */
  address: string;
  detail: string;
  adcode: string;
  province: string;
  city: string;
  district: string;
  infoform: CustomForm | null;
  infoformdata: CustomFormValues | null;
  license_image: string;
}

/** `value` is drawn on the page, `data.url` in the viewer. */
export interface GalleryEntry {
  value?: string;
  data?: { url?: string };
}

export interface MerchantData extends Partial<MerchantForm> {
  type_uuid__toone?: Related<{ name?: string }>;
  images?: GalleryEntry[] | null;
  state?: string;
  _state_display?: string;
  apply_state?: string;
  refuse_reason?: string;
  features?: string[] | null;
  is_own?: boolean;
  /** "longitude,latitude". */
  position?: string;
  service_hours?: string;
  end_date?: string;
  isSoonEnd?: boolean;
  soonEndTip?: string;
  /** In fen, but in yuan on the owner's panel. */
  avg_price?: number;
  sales?: number;
  rating?: number;
  score?: string;
  reviews_count?: number;
  _isStar?: boolean;
}

/** A merchant's store in the mall. */
export type Merchant = DataRecord<MerchantData>;

/** What a store mainly sells: a node of a tree. */
export interface MerchantCategoryData {
  name?: string;
  image?: string;
  parent_uuid?: string | null;
}

const deliveries: Record<string, string> = { platform: '平台物流', store: '商家物流' };
const states: Record<string, string> = { open: '营业中', pause: '暂停营业', close: '已注销' };

export const deliveryCaption = ({ delivery_type }: MerchantData) => own(deliveries, delivery_type) ?? '';

export const stateCaption = ({ state }: MerchantData) => own(states, state) ?? '';

export const addressOf = ({ address, detail }: MerchantData) => `${address ?? ''} ${detail ?? ''}`;
