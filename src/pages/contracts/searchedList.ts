import type { Filters, MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { BoundEvent, StoreContext } from '../../runtime/store';
import { pagedList, pagedState, pullRefresh, type PagedState } from '../common/behaviours';

export interface SearchedState<Row extends object = object> extends PagedState<Row> {
  filters: { data__nickname?: string };
}

export const searchedState = <Row extends object>(limit: number): SearchedState<Row> => ({
  ...pagedState<Row>(limit),
  filters: {},
});

/** The actions of both lists. The search text is not sent: it narrows the rows that have been loaded. */
export function searchedList(vyk: DarurVykProxy, method: MethodName, filters: Filters, needsLogin = false) {
  const list = pagedList<SearchedState>(vyk, { method, needsLogin, kwargs: () => ({ filters }) });

  /** A narrowed list is too short to be scrolled to its further pages, so a search loads them. */
  async function loadRest(context: StoreContext<SearchedState>) {
    const { state } = context;
    for (let known = -1; state.filters.data__nickname && state.items.length > known;) {
      known = state.items.length;
      await list.handleScrollToLower(context);
    }
  }

  return {
    ...list,
    handlePullRefresh: pullRefresh(async (context: StoreContext<SearchedState>) => {
      await list.refresh(context);
      await loadRest(context);
    }),
    /** The button brings no text, and keeps what was typed. */
    async handleSearchChange(context: StoreContext<SearchedState>, { data }: BoundEvent<object, unknown>) {
      if (typeof data === 'string')
        context.commit('setState', { 'state.filters': { data__nickname: data || undefined } });
      await loadRest(context);
    },
  };
}
