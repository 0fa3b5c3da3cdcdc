/*
 * Loads one review together with its tags, product, order line and replies, and keeps it as a
 * single record. The other actions work on that record: one swaps the score shown, one opens the
 * pictures. Nothing here writes to the server.
 */
import { settings } from '../../config/settings';
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { type LoadState, loadState, pageLoad } from '../common/behaviours';
import { previewPictures } from '../common/pictures';
import { type DataRecord, findRecord, type Related } from '../common/records';
import type { ReviewData } from '../common/reviews/review';
import type { ReviewTag } from './records';

declare global {
  interface RouteParams {
    qorreview_detail: { uuid: string };
  }
}

export interface WholeReviewData extends ReviewData {
  tag_uuids__manytomany?: ReviewTag[] | null;
  product_uuid__toone?: Related<{ name?: string; image?: string }>;
  item_uuid__toone?: { created?: string } | null;
  tomany__qorreview_review__parent_uuid?: DataRecord<ReviewData>[] | null;
}

/**
 * comment is null at the start, so each reader has to allow for that even though ready is tracked
 * separately.
 */
interface ReviewDetailState extends LoadState {
  ready: boolean;
  comment: DataRecord<WholeReviewData> | null;
}

const initialState: ReviewDetailState = { ...loadState, ready: false, comment: null };

export function reviewDetailStore(vyk: PageProxy<'qorreview_detail'>) {
  // The loader is registered under two names below: onShow for the page's own event, and
  // loadComment for the retry button.
  const { onShow: loadComment } = pageLoad<ReviewDetailState>(vyk, {
    flag: 'ready',
    async load({ commit }) {
      // An empty uuid falls back to the sample too, which ?? would not do.
      const filters = { uuid: vyk.query.uuid || settings.sampleReview };
      commit('setState', { 'state.comment': await findRecord(vyk, 'qorreview_web.list', filters) });
    },
  });

  return defineStore(initialState, {
    onShow: loadComment,
    loadComment,

    /** Only the stars change: the next show brings the stored score back. */
    showScore({ state: { comment }, commit }, { data: score }: { data: number }) {
      // Copies the record and its data instead of changing them in place; a null comment stays
      // null.
      commit('setState', { 'state.comment': comment && { ...comment, data: { ...comment.data, score } } });
    },

    clickImage: ({ state }, { data: key }: { data: string }) =>
      previewPictures(vyk, state.comment?.data.images ?? [], key),
  });
}

export type ReviewDetailProps = PageProps<typeof reviewDetailStore>;
