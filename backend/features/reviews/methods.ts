/*
 * Serves reviews to visitors and lets members write them. Listing, counting and the choice of
 * criteria and tags are open to all; what is left to review and submitting need a member. A
 * submission is checked in shape by the schemas, then against the criteria and tags of the
 * product's type, and is stored by `writeReview`.
 */
import { z } from 'zod';
import { arg, forAll, forMembers, listArgs, pageOf, type Methods } from '../../methods/index.ts';
import { Refused } from '../../records/index.ts';
import { checkPictures, picturesUpTo } from '../../uploads/checkPictures.ts';
import { lineTable } from '../orders/tables.ts';
import { countReviews } from './countReviews.ts';
import { configOf, reviewableLines } from './reviewable.ts';
import { reviewTable } from './tables.ts';
import { withoutReplies, writeReview } from './writeReview.ts';

const BAD_SCORE = '评分须为 1 至 5 星';
/**
 * The same text is given to all three checks, so a fraction, 0 and 6 are refused in the same
 * words.
 */
const score = z.int(BAD_SCORE).min(1, BAD_SCORE).max(5, BAD_SCORE);

const lineArgs = { item_type: z.literal('qororder_orderitem', '该内容不支持评价'), item_uuid: arg.uuid };

const reviewArgs = {
  ...lineArgs,
  name: z.string('请先填写评价').min(1, '请先填写评价').max(2000, '评价不能超过 2000 字'),
  score,
  // Others scroll past them.
  images: picturesUpTo(30),
  tag_uuids: z.array(z.string()).default([]),
  score_data: z.array(z.object({ name: z.string(), score })).default([]),
};

export const methods = {
  // The table's own order stays oldest first, for the replies under a review.
  'qorreview_web.list': forAll(listArgs, ({ order_by, ...kwargs }, { generic }) =>
    generic.list(reviewTable, { ...kwargs, order_by: order_by?.length ? order_by : ['-created'] }, withoutReplies),
  ),

  'qorreview_web.get_review_count': forAll({ filters: arg.form }, ({ filters }, { records }) => ({
    status: 'success',
    ...countReviews(records, filters ?? {}),
  })),

  'qorreview_web.list_review': forMembers(
    { ...listArgs, type: z.enum(['toreview', 'reviewed']) },
    ({ type, ...paging }, { records, caller }) => {
      // Both types start from the same lines of finished orders; whether a review hangs on a line
      // decides its `_type`.
      const lines = reviewableLines(records, caller.siteuser.id);
      const rows = lines.map((line) => {
        const [_review] = records.children(line, reviewTable, 'item_uuid');
        return _review ? { ...line, _type: 'reviewed', _review } : { ...line, _type: 'toreview' };
      });
      // Filtered before paging, so that a page is cut from lines of the wanted type only.
      return pageOf(
        rows.filter(({ _type }) => _type === type),
        paging,
      );
    },
  ),

  'qorreview_web.get_toreview_item': forMembers(lineArgs, ({ item_uuid }, { records, caller }) => {
    // Searching the caller's own lines means another member's line is refused just like an unknown
    // one.
    const object = reviewableLines(records, caller.siteuser.id).find(({ uuid }) => uuid === item_uuid);
    if (!object) throw new Refused('没有可评价的商品');
    return { status: 'success', object };
  }),

  'qorreview_web.get_tag_andi_tem': forAll({ item_type: arg.text }, ({ item_type }, { records }) => ({
    status: 'success',
    review_config: configOf(records, item_type),
  })),

  'qorreview_web.submit_comment': forMembers(reviewArgs, (sent, { records, generic }) => {
    const line = generic.own(lineTable, sent.item_uuid);
    const { items, tags } = configOf(records, line.data.product_type);
    // Repeated tags are stored once. An empty list passes the check below.
    const tag_uuids = [...new Set(sent.tag_uuids)];
    if (!tag_uuids.every((uuid) => tags.some((tag) => tag.uuid === uuid))) throw new Refused('标签无效，请重新选择');
    checkPictures(records, sent.images);
    // Walks the configured criteria, so scores are kept in that order, unknown names are dropped
    // and unanswered criteria left out. If a name was sent twice, the first score counts.
    const score_data = items.flatMap(({ data }) => sent.score_data.find(({ name }) => name === data.name) ?? []);
    const verdict = { name: sent.name, score: sent.score, images: sent.images, tag_uuids, score_data };
    return { status: 'success', object: writeReview(records, line, verdict) };
  }),
} satisfies Methods;
