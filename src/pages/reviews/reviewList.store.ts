/*
 * Keeps the state of the review list: the loaded rows, the counted tabs and tags above them, and
 * the filters chosen there. A tab or tag is first written into the state, then the list is
 * refreshed, and the request builds its filters from that state. The counts load beside the rows
 * and share one promise, `counting`, which holds the rows back until the counts have arrived.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { isGranted, pagedList, pagedState, type PagedState } from '../common/behaviours';
import type { DataRecord, ListReply } from '../common/records';
import { reviewRowActions, toShownReview, type ReviewData, type ShownReview } from '../common/reviews/review';
import type { ReviewTag } from './records';

declare global {
  interface RouteParams {
    qorreview_list: {
      product_uuid: string;
      data__store_uuid: string;
      data__store_staff_uuid: string;
      product_type: string;
    };
  }
}

/** Its `id` is null for all reviews, "is_images" for those with pictures, or a class of scores. */
interface CountTab {
  /**
   * Doubles as the value of `activeTab`, so null means both the tab for all reviews and the state
   * at the start.
   */
  id: string | null;
  name: string;
  value: number;
}

type CountedTag = ReviewTag & { value: number };

interface ReviewListState extends PagedState<ShownReview> {
  review_count: CountTab[];
  reviewtags: CountedTag[];
  activeTab: CountTab['id'];
  filters: { data__tag_uuids__inone: string | null };
}

const initialState: ReviewListState = {
  ...pagedState(16),
  review_count: [],
  reviewtags: [],
  activeTab: null,
  filters: { data__tag_uuids__inone: null },
};

/**
 * Translates a tab into a filter: 'is_images' gives `data__is_images: true`, 'bad' gives
 * `data__score_type: 'bad'`, and null adds nothing.
 */
function filterOfTab(id: CountTab['id']) {
  if (id === 'is_images') return { data__is_images: true };
  return id ? { data__score_type: id } : {};
}

export function reviewListStore(vyk: PageProxy<'qorreview_list'>) {
  // Drops the ids that the route leaves out or empty, so a query with `product_uuid: 'p'` and an
  // empty store id filters by `data__product_uuid` alone.
  function routeFilters() {
    const { product_uuid: data__product_uuid, data__store_uuid, data__store_staff_uuid } = vyk.query;
    const filters = Object.entries({ data__product_uuid, data__store_uuid, data__store_staff_uuid });
    return Object.fromEntries(filters.filter(([, uuid]) => uuid));
  }

  /** The rows wait for the counts, whose tabs would push them down. */
  let counting: Promise<unknown> | undefined;

  // Forgets a failed promise, so that the next tap on a tab or tag counts again. A list request
  // already waiting for that promise still fails with it.
  function count({ dispatch }: StoreContext<ReviewListState, 'loadReviewCounts'>) {
    counting = dispatch('loadReviewCounts');
    counting.catch(() => (counting = undefined));
  }

  // The commit must come before the refresh, whose filters are read from the state. Counts that
  // are loading or loaded are kept.
  function narrowToTag(context: StoreContext<ReviewListState, 'refresh' | 'loadReviewCounts'>, uuid: string | null) {
    context.commit('setState', { 'state.filters.data__tag_uuids__inone': uuid });
    if (!counting) count(context);
    return context.dispatch('refresh');
  }

  const list = pagedList<ReviewListState, 'loadReviewCounts', DataRecord<ReviewData>>(vyk, {
    before: count,
    // Both are awaited together, so a lost count fails the list even when its own rows arrived.
    async method(kwargs) {
      const [reply] = await Promise.all([vyk.app.run<ListReply<ReviewData>>('qorreview_web.list', kwargs), counting]);
      return reply;
    },
    // The tag filter is sent as null when no tag is chosen.
    kwargs: ({ activeTab, filters }) => ({
      aggs: {},
      filters: { ...routeFilters(), ...filterOfTab(activeTab), ...filters },
      order_by: [],
    }),
    toRow: toShownReview,
  });

  return defineStore(initialState, {
    ...list,
    ...reviewRowActions(vyk),
    // Stands after the spread of `list` to replace its `onShow`: a return to the page keeps the
    // rows it has, and only an empty list loads again.
    onShow: (context) => (context.state.items.length > 0 ? undefined : list.onShow(context)),

    // Filters by the route alone, so the numbers stay the same whichever tab or tag is chosen.
    async loadReviewCounts({ commit }) {
      const reply = await vyk.app.run<{ reviewcount?: CountTab[]; qorreview_tags?: CountedTag[] }>(
        'qorreview_web.get_review_count',
        { filters: routeFilters() },
      );
      // A refusal ends here without throwing, so `counting` resolves and the rows still show,
      // without tabs.
      if (!isGranted(vyk, reply, '操作错误(action121)')) return;
      commit('setState', {
        'state.review_count': reply.reviewcount ?? [],
        'state.reviewtags': reply.qorreview_tags ?? [],
      });
    },

    // Choosing a tab also clears the tag, since the screen hides the tags under every tab but the
    // one for all.
    handleChangeTab(store, { context }: BoundEvent<{ eventData: CountTab['id'] }>) {
      store.commit('setState', { 'state.activeTab': context.eventData });
      return narrowToTag(store, null);
    },
    clickTag: (store, { context }: BoundEvent<{ eventData: ReviewTag }>) => narrowToTag(store, context.eventData.uuid),
    cleanTag: (store) => narrowToTag(store, null),
  });
}

export type ReviewListProps = PageProps<typeof reviewListStore>;
