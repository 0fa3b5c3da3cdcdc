import { Refused, type Records, type RowOf } from '../../records/index.ts';
import { merchantTable } from '../merchants/tables.ts';
import { orderTable, type lineTable } from '../orders/tables.ts';
import { isReviewable } from './reviewable.ts';
import { reviewTable, type Review } from './tables.ts';

/** A reply is never a row of its own, and is not counted. */
export const withoutReplies = { parent_uuid: { isnull: true } };

type Verdict = { score: number } & Partial<Pick<Review['data'], 'name' | 'images' | 'tag_uuids' | 'score_data'>>;

function rateStore(records: Records, store_uuid: string | null): void {
  const store = records.get(merchantTable, store_uuid);
  if (!store) return;
  const scores = records.all(reviewTable, { store_uuid, ...withoutReplies }).flatMap(({ data }) => data.score ?? []);
  const rating = scores.reduce((sum, score) => sum + score, 0) / scores.length;
  records.update(merchantTable, store, { rating: Math.round(rating * 10) / 10, reviews_count: scores.length });
}

/** The one review of a line of a finished order, in its buyer's name. Whose line it is must have been checked. */
export function writeReview(records: Records, line: RowOf<typeof lineTable>, verdict: Verdict): Review {
  const order = records.related(line, 'order_uuid', orderTable);
  if (!order || !isReviewable(order)) throw new Refused('订单完成后才能评价');
  if (records.count(reviewTable, { item_uuid: line.uuid }) > 0) throw new Refused('这件商品已经评价过了');
  const { siteuser_id, product_uuid, store_uuid } = line.data;
  const review = records.create(reviewTable, {
    ...verdict,
    siteuser_id,
    product_uuid,
    store_uuid,
    item_uuid: line.uuid,
  });
  rateStore(records, store_uuid);
  return review;
}
