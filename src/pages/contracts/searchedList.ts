import type { DarurVykProxy } from '../../runtime/proxy';
import type { BoundEvent, StoreContext } from '../../runtime/store';
import { pagedList, pagedState, type PagedState } from '../common/behaviours';

export interface SearchedState<Row extends object = object> extends PagedState<Row> {
  filters: { data__nickname?: string };
}

export const searchedState = <Row extends object>(limit: number): SearchedState<Row> => ({
  ...pagedState<Row>(limit),
  filters: {},
});

/** The actions of both lists. The search text is not sent: it narrows the rows that have been loaded. */
export const searchedList = (vyk: DarurVykProxy, method: string, filters: object, needsLogin = false) => ({
  ...pagedList<SearchedState>(vyk, { method, needsLogin, kwargs: () => ({ filters }) }),
  handleSearchChange({ commit }: StoreContext<SearchedState>, { data }: BoundEvent<object, string>) {
    commit('setState', { 'state.filters': { data__nickname: data || undefined } });
  },
});
