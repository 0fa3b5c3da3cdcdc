/*
 * Loads the first ten reviews that match the filter of the page around the block, and leads on to
 * the full list. The load takes the host's value, asks the backend, reshapes the rows for
 * `ReviewRow` and commits rows, total and value together. A refusal throws before that commit, so
 * it never passes for an empty list.
 */
import { settings } from '../../../config/settings';
import type { PageProps } from '../../../runtime/definePage';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { granted } from '../../../runtime/refusal';
import { defineStore } from '../../../runtime/store';
import { loadState, pageLoad, type LoadState } from '../behaviours';
import { listKwargs, rowsOf, type ListReply } from '../records';
import { reviewRowActions, toShownReview, type ReviewData, type ReviewsParams, type ShownReview } from './review';

interface ReviewBlockState extends LoadState {
  items: ShownReview[];
  /** Of all that match, shown or not. */
  totalCount: number;
  /**
   * The flag that `pageLoad` is given by name below; it tells "no reviews" from "not loaded".
   */
  reviewsLoaded: boolean;
  /**
   * What the shown rows were asked with; null until a load has succeeded.
   */
  value: ReviewsParams | null;
}

const initialState: ReviewBlockState = {
  ...loadState,
  items: [],
  totalCount: 0,
  reviewsLoaded: false,
  value: null,
};

const defaultValue: ReviewsParams = { filters: { data__product_uuid: settings.sampleProduct } };

export function reviewBlockStore(vyk: DarurVykProxy) {
  const { onShow: init } = pageLoad<ReviewBlockState>(vyk, {
    flag: 'reviewsLoaded',
    async load({ commit }) {
      const value = vyk.app.getDirectContext<ReviewsParams>().value ?? defaultValue;
      const kwargs = listKwargs({ limit: 10, filters: value.filters });
      const reply = granted(await vyk.app.run<ListReply<ReviewData>>('qorreview_web.list', kwargs));
      // `rowsOf` drops records without data, which `toShownReview` relies on when it reads
      // `review.data`.
      const items = rowsOf(reply).map(toShownReview);
      commit('setState', {
        'state.items': items,
        'state.totalCount': reply.meta?.total_count ?? items.length,
        'state.value': value,
      });
    },
  });

  return defineStore(initialState, {
    ...reviewRowActions(vyk),
    onLoad: init,
    init,

    // The type goes to the full list alone; the block's own request sends just the filters. Before
    // a load has succeeded, all four values are empty texts.
    gotoCommentList: ({ state: { value } }) =>
      vyk.app.goToPappUrl('qorreview_list', {
        product_type: value?.type ?? '',
        product_uuid: value?.filters.data__product_uuid ?? '',
        data__store_uuid: value?.filters.data__store_uuid ?? '',
        data__store_staff_uuid: value?.filters.data__store_staff_uuid ?? '',
      }),
  });
}

export type ReviewBlockProps = PageProps<typeof reviewBlockStore>;
