/*
 * Defines the merchants' tables: store types, a category tree, the stores and the settings for
 * applications. A store starts with `apply_state` 'tocheck' and `state` 'pause', so approval alone
 * doesn't open it; its owner does that afterwards. The decision in review.ts sets `apply_state`,
 * and the rules in rules.ts work out the rest. Success merges `change` into the row, empties it
 * and sets `accepted`, while a refusal clears `accepted` only when no change was pending.
 */
import {
  bool,
  choice,
  defineTable,
  float,
  int,
  json,
  pictures,
  published,
  siteuser,
  text,
  time,
  toone,
  type RowOf,
} from '../../records/index.ts';

/** A form that the company defines as data. */
export interface CustomForm {
  /**
   * Optional because a form defaults to {}, so readers must allow for its absence. Each `key` is
   * also the name under which the answer is kept in the store's `infoformdata`: the field 'brand'
   * is answered by { brand: '雪域' }. Renaming a key therefore cuts existing answers off from their
   * question.
   */
  fields?: {
    key: string;
    label: string;
    type: string;
    required?: boolean;
    placeholder?: string;
    choices?: { key: string; name: string }[];
  }[];
}

/**
 * A type without questions still holds {} in `infoform`, so `is_infoform` is what tells the two
 * kinds apart.
 */
export const merchantTypeTable = defineTable('qorstore_type', {
  fields: {
    name: text({ required: true }),
    summary: text(),
    image: text(),
    /** Applicants of this type answer `infoform`. */
    is_infoform: bool({ default: false }),
    infoform: json<CustomForm>({ default: {} }),
  },
  ...published,
});

/** What a store mainly sells; a tree. */
export const merchantCategoryTable = defineTable('qorstore_category', {
  fields: {
    name: text({ required: true }),
    image: text(),
    parent_uuid: toone('qorstore_category', { onDelete: 'cascade' }),
    is_onsale: bool({ default: true }),
  },
  ...published,
  depth: 0,
});

/**
 * For the contact and address fields that carry a caption. The region's separate parts use plain
 * `text()` and so set neither caption nor limit.
 */
const line = (caption: string) => text({ caption, max: 254 });

/** A merchant's store in the mall. The company's own showrooms are `store_info`. */
export const merchantTable = defineTable('qorstore_store', {
  fields: {
    siteuser_id: siteuser(),
    name: text({ caption: '店铺名称', max: 254, required: true }),
    image: text({ caption: '门店照片' }),
    images: pictures(),
    description: text({ caption: '店铺介绍', max: 2000 }),
    type_uuid: toone('qorstore_type', { caption: '店铺类型' }),
    category_uuid: toone('qorstore_category', { caption: '主营类目' }),
    state: choice({ open: '营业中', pause: '暂停营业', close: '已注销' }, { default: 'pause' }),
    delivery_type: choice({ platform: '平台物流', store: '商家物流' }, { caption: '配送方式' }),
    features: json<('qorprod' | 'qorsvc')[]>({ default: [] }),
    is_own: bool({ default: false }),
    is_recommend: bool({ default: false }),
    service_hours: text({ default: '周一至周日 全天' }),
    shipment_merge_mode: text({ default: 'default' }),

    contact_name: line('联系人'),
    contact_mobile: line('联系电话'),
    /** The region as one text; `detail` is the street. */
    address: line('所在地区'),
    detail: line('详细地址'),
    province: text(),
    city: text(),
    district: text(),
    adcode: text(),
    /** "longitude,latitude". */
    position: text(),
    qregion: json<object>({ default: {} }),
    qposition: json<object>({ default: {} }),

    apply_state: choice({ tocheck: '待审核', success: '审核通过', refuse: '审核未通过' }, { default: 'tocheck' }),
    refuse_reason: text(),
    /** It has passed a review once, and from then on is public. */
    accepted: bool({ default: false, readonly: true }),
    /** What its owner has changed since, until that has passed its own review. */
    change: json<Record<string, unknown>>({ secret: true }),
    infoform: json<CustomForm>({ default: {} }),
    infoformdata: json<Record<string, unknown>>({ default: {} }),
    license_image: text({ caption: '营业执照' }),
    license_file: text(),
    end_date: time({ default: '2030-01-01T00:00:00.000' }),
    service_rate: float({ default: 0 }),

    /** In fen. */
    avg_price: int({ min: 0, default: 0 }),
    sales: int({ min: 0, default: 0 }),
    /** 0 while nobody has rated the store. */
    rating: float({ default: 0 }),
    reviews_count: int({ default: 0 }),
    stars_count: int({ default: 0 }),

    member_day_type: choice({ week: '每周', month: '每月' }),
    member_day_weekday: choice({
      1: '周一',
      2: '周二',
      3: '周三',
      4: '周四',
      5: '周五',
      6: '周六',
      0: '周日',
    } as Record<string, string>),
    member_day_month_day: int({ min: 1, max: 31 }),
  },
  owner: 'siteuser_id',
  public: {
    except: [
      'siteuser_id',
      'apply_state',
      'accepted',
      'refuse_reason',
      'infoform',
      'infoformdata',
      'license_image',
      'license_file',
      'end_date',
      'service_rate',
    ],
  },
  publicWhen: { accepted: true },
  rights: { list: 'all' },
  staff: 'manage',
});

/**
 * Derived from the table, so a field added above also becomes available in application forms and
 * in `MerchantTerms`.
 */
export type Merchant = RowOf<typeof merchantTable>;

/**
 * `is_open_apply` defaults to true, so a row that gives only a phone number, as the sample data
 * does, leaves applications open.
 */
export const merchantConfigTable = defineTable('qorstore_config', {
  fields: {
    is_open_apply: bool({ caption: '开放入驻', default: true }),
    contact_mobile: text({ caption: '客服电话' }),
  },
  ...published,
});
