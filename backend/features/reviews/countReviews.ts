/*
 * Counts reviews for the tabs and tags above a review list. The filters first narrow the reviews
 * to a product, store or member of staff; each tab and tag then counts within that one loaded set,
 * so the numbers agree with each other.
 */
import type { Records } from '../../records/index.ts';
import { reviewTable, reviewTagTable, type Review } from './tables.ts';
import { withoutReplies } from './writeReview.ts';

type Test = (data: Review['data']) => boolean;

const tabs: [id: string | null, name: string, Test][] = [
  [null, '全部', () => true],
  ['is_images', '有图', (data) => data.is_images],
  ['good', '好评', (data) => data.score_type === 'good'],
  ['mid', '中评', (data) => data.score_type === 'mid'],
  ['bad', '差评', (data) => data.score_type === 'bad'],
];

const subjects = ['product_uuid', 'store_uuid', 'store_staff_uuid'];

/** By tab, and by each tag that occurs. An empty filter sets no condition. */
export function countReviews(records: Records, filters: Record<string, unknown>) {
  // A missing or null filter becomes an empty string and is dropped on the next line. Filters on
  // other fields are ignored.
  const conditions = subjects.map((field) => [field, String(filters[`data__${field}`] ?? '')]);
  const where = Object.fromEntries(conditions.filter(([, value]) => value));
  // `withoutReplies` is spread last, so no filter can override it.
  const reviews = records.all(reviewTable, { ...where, ...withoutReplies });
  const count = (test: Test) => reviews.filter(({ data }) => test(data)).length;
  return {
    reviewcount: tabs.map(([id, name, test]) => ({ id, name, value: count(test) })),
    qorreview_tags: records
      .all(reviewTagTable)
      .map((tag) => ({ ...tag, value: count((data) => data.tag_uuids.includes(tag.uuid)) }))
      .filter(({ value }) => value > 0),
  };
}
