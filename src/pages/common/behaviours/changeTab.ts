import type { BoundEvent, StoreContext } from '../../../runtime/store';

export interface Tab {
  id: string;
  name: string;
}

/**
 * The action `handleChangeTab`: chooses the tab that is the event's data, and loads its first page. A tab bar that
 * fires with the tab's id needs no action of its own: bind it to "...:refresh:activeTab".
 */
export function changeTab(
  { commit, dispatch }: StoreContext<{ activeTab: string }, 'refresh'>,
  { context }: BoundEvent<{ eventData: Pick<Tab, 'id'> }>,
): Promise<unknown> {
  commit('setState', { 'state.activeTab': context.eventData.id });
  return dispatch('refresh');
}
