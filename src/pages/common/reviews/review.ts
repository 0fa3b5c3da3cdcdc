import { qiniu } from '../../../runtime/filters';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { BoundEvent } from '../../../runtime/store';
import type { DataRecord, MediaItem } from '../records';

/** Whose reviews a block shows. */
export interface ReviewsParams {
  /** The kind of what was reviewed, such as "qorprod_product". */
  type?: string;
  filters: { data__product_uuid?: string; data__store_uuid?: string; data__store_staff_uuid?: string };
}

export interface ReviewData<Picture = MediaItem> {
  /** The text. */
  name?: string;
  score?: number;
  images?: Picture[] | null;
  siteuser_id__toone?: { _display_avatar?: string | null; _hide_mobile_nickname?: string } | null;
  /** The replies. */
  tomany__qorreview_review__parent_uuid?: DataRecord<{ name?: string }>[] | null;
}

/** One picture, which knows all of its review's. */
export interface ReviewPicture {
  key: string;
  url: string;
  urls: string[];
}

export type ShownReview = DataRecord<ReviewData<ReviewPicture>>;

export const reviewsOfProduct = (uuid: string): ReviewsParams => ({
  type: 'qorprod_product',
  filters: { data__product_uuid: uuid },
});

export function toShownReview(review: DataRecord<ReviewData>): ShownReview {
  const urls = (review.data.images ?? []).flatMap(({ value }) => value ?? []);
  return { ...review, data: { ...review.data, images: urls.map((key) => ({ key, url: key, urls })) } };
}

/** What a tap on a `ReviewRow` does, to be spread among a store's actions. */
export const reviewRowActions = (vyk: DarurVykProxy) => ({
  routerDetail: (_context: unknown, { context: { eventData: review } }: BoundEvent<{ eventData: ShownReview }>) =>
    vyk.app.goToPappUrl('qorreview_detail', { uuid: review.uuid }),

  clickReviewImage: (_context: unknown, { context: { eventData } }: BoundEvent<{ eventData: ReviewPicture }>) =>
    vyk.previewImage({ urls: eventData.urls.map((key) => qiniu(key)), current: qiniu(eventData.url) }),
});
