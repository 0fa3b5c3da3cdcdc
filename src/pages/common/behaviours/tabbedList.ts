import type { Filters, MethodName } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { requireMember, type Member } from '../records/member';
import type { Tab } from './changeTab';
import { pagedList, pagedState, type PagedState } from './pagedList';
import { pullRefresh } from './pullRefresh';

export interface TabbedState<Row extends object = object, Narrowing extends Filters = Filters> extends PagedState<Row> {
  member: Member | null;
  tab: Tab[];
  /** The list's filters; the tab bar writes the chosen tab's id into one of them. */
  formData: Narrowing;
}

export const tabbedState = <Row extends object, Narrowing extends Filters>(
  tab: Tab[],
  formData: Narrowing,
  limit = 999,
): TabbedState<Row, Narrowing> => ({ ...pagedState<Row>(limit), member: null, tab, formData });

interface TabbedListOptions {
  method: MethodName;
  /** The filter that names the member as the records' owner. */
  ownedBy: (member: Member) => Filters;
}

/**
 * The actions of a member's own records under status tabs; `TabbedList` draws them. A show and a pull pass the login
 * gate and load the member first; `loadItems` loads the rows alone, for a tab's tap and after a write.
 */
export function tabbedList(vyk: DarurVykProxy, { method, ownedBy }: TabbedListOptions) {
  const list = pagedList<TabbedState>(vyk, {
    method,
    kwargs: ({ formData }) => ({ aggs: {}, filters: formData, order_by: [] }),
    async before({ state, commit }: StoreContext<TabbedState>) {
      const member = await requireMember(vyk);
      if (member)
        commit('setState', { 'state.member': member, 'state.formData': { ...state.formData, ...ownedBy(member) } });
      else commit('setState', { 'state.member': null, 'state.isWaiting': false });
      return member !== null;
    },
  });
  return { ...list, handlePullRefresh: pullRefresh(list.onShow, { pause: 0 }) };
}
