import type { CustomForm, CustomFormValues } from '../../../widgets/form/customForm';
import type { ProductProperty, Sku as SelectableSku } from '../../../widgets/SkuSelector';
import type { DataRecord, MediaItem, Related } from '../records';

export interface Sku extends SelectableSku {
  description?: string;
  property_details?: { name?: string; value?: string; image?: string | null }[];
  config?: { price?: number; stock?: number; active?: boolean };
}

export interface ProductMedium extends MediaItem {
  /** The key of a video's still. */
  poster?: string;
}

/** A form of attributes, which the mall and each category may switch on. */
interface AttributeForm {
  is_attribute?: boolean;
  attribute_form?: CustomForm | null;
}

export interface ProductData {
  name?: string;
  image?: string | null;
  images?: ProductMedium[] | null;
  /** In fen, as all amounts. */
  price?: number;
  _price_range?: string;
  /** A promoter's commission. */
  _pshop_money?: number;
  stock?: number;
  sales?: number;
  summary?: string | null;
  description?: string | null;
  tag_uuids__manytomany?: DataRecord<{ name?: string }>[] | null;
  store_uuid?: string | null;
  is_property?: boolean;
  property?: (ProductProperty & { sku?: Sku[] }) | null;
  attribute?: CustomFormValues | null;
  category_uuid__toone?: Related<AttributeForm>;
  category_attribute?: CustomFormValues | null;
}

/** The backend's price texts for the current user. */
export interface PriceBundle {
  is_member_benefit_product?: boolean;
  price_member_range?: string;
  price_member_range_full?: string;
  price_property_range?: string;
  /** The same SKUs at their member prices. */
  memberBenefitProduct?: Related<ProductData>;
}

export type MemberBenefit = DataRecord<{ summary?: string }>;
export type CouponActivity = DataRecord<{ name?: string }>;

export interface Product<Data extends ProductData = ProductData> extends DataRecord<Data> {
  _priceBundle?: PriceBundle;
  extraData?: { memberBenefits?: MemberBenefit[]; promotions?: unknown[]; couponActivitys?: CouponActivity[] };
}

/** What the mall's and the flash sales' configurations both hold. A refusal has no `data`. */
export interface ProductConfig {
  data?: AttributeForm & {
    /** Hides the share control. */
    is_show_app_forward?: boolean;
    /** The account id of the mini-program that a share leads to. */
    darur_related_vykapp?: string | null;
  };
}
