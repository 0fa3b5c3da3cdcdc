/*
 * Describes a merchant record and the part of it that an application edits. `MerchantData` takes
 * over the form's fields under the same names and adds what the record holds besides, such as
 * review state and figures; `Merchant` wraps it as a `DataRecord`. A helper for the address line
 * and a pair of page colours complete it.
 */
import { colors } from '../../runtime/looks';
import type { CustomForm, CustomFormValues } from '../../widgets/form/customForm';
import type { DataRecord } from '../common/records';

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

/**
 * `Partial` makes each form field optional here, so code reading a record has to allow for missing
 * ones.
 */
export interface MerchantData extends Partial<MerchantForm> {
  images?: { value?: string; data?: { url?: string } }[] | null;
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

export type Merchant = DataRecord<MerchantData>;

export interface CategoryData {
  name?: string;
  image?: string;
  parent_uuid?: string | null;
}

/**
 * A missing part becomes empty text but the space stays, so a record with neither part gives a
 * single space, which is truthy.
 */
export const addressOf = ({ address, detail }: MerchantData) => `${address ?? ''} ${detail ?? ''}`;

export const merchantLook = { accent: colors.red, background: colors.pageLight };
