import type { MethodName } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore } from '../../../runtime/store';
import { pagedList, pagedState, type PagedState } from '../../common/behaviours';

interface StateListState<Row extends object> extends PagedState<Row> {
  /** A state of the records, or "default" for all. */
  activeTab: string;
}

/** The promoter's own records, under tabs for their states. */
export const stateListStore =
  <Row extends object>(method: MethodName) =>
  (vyk: DarurVykProxy) => {
    const initialState: StateListState<Row> = { ...pagedState<Row>(10), activeTab: 'default' };
    return defineStore(initialState, {
      ...pagedList<StateListState<Row>>(vyk, {
        method,
        needsLogin: true,
        kwargs: ({ activeTab }) => ({ filters: activeTab === 'default' ? {} : { data__state: activeTab } }),
      }),
    });
  };
