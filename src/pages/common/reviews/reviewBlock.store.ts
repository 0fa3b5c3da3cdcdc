import { settings } from '../../../config/settings';
import type { PageProps } from '../../../runtime/definePage';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore } from '../../../runtime/store';
import { listKwargs, rowsOf, type ListReply } from '../records';
import { reviewRowActions, toShownReview, type ReviewData, type ReviewsParams, type ShownReview } from './review';

interface ReviewBlockState {
  items: ShownReview[];
  /** Of all that match, shown or not. */
  totalCount: number;
  reviewsLoaded: boolean;
  value: ReviewsParams | null;
}

const initialState: ReviewBlockState = { items: [], totalCount: 0, reviewsLoaded: false, value: null };

const defaultValue: ReviewsParams = { filters: { data__product_uuid: settings.sampleProduct } };

export const reviewBlockStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...reviewRowActions(vyk),

    onLoad: ({ dispatch }) => dispatch('init'),

    async init({ commit }) {
      const value = vyk.app.getDirectContext<ReviewsParams>().value ?? defaultValue;
      const kwargs = listKwargs({ limit: 10, filters: value.filters });
      const reply: ListReply<ReviewData> = await vyk.app.run('qorreview_web.list', kwargs);
      if (!reply.objects) return;
      commit('setState', {
        'state.items': rowsOf(reply).map(toShownReview),
        'state.totalCount': reply.meta?.total_count ?? reply.objects.length,
        'state.reviewsLoaded': true,
        'state.value': value,
      });
    },

    gotoCommentList: ({ state: { value } }) =>
      vyk.app.goToPappUrl('qorreview_list', {
        product_type: value?.type ?? '',
        product_uuid: value?.filters.data__product_uuid ?? '',
        data__store_uuid: value?.filters.data__store_uuid ?? '',
        data__store_staff_uuid: value?.filters.data__store_staff_uuid ?? '',
      }),
  });

export type ReviewBlockProps = PageProps<typeof reviewBlockStore>;
