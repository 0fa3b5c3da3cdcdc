import type { FilterName, Filters } from '../../../runtime/backendNames';
import type { BoundEvent, EventData, StoreContext } from '../../../runtime/store';
import { logFailedLoad } from './running';

interface SearchState {
  filters: Filters;
}

/**
 * The action of a list's search box: writes the text into `filters` at once, under `key`, and loads the first page
 * when the typing has paused. An empty box unsets the filter.
 */
export function searchAsTyped<State extends SearchState = SearchState>(
  key: FilterName | ((state: State) => string),
  { delay = 500 } = {},
) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (context: StoreContext<State, 'refresh'>, { data }: BoundEvent<EventData, { detail: { value: string } }>) => {
    const { state, commit }: StoreContext<SearchState> = context;
    const name = typeof key === 'function' ? key(context.state) : key;
    commit('setState', { 'state.filters': { ...state.filters, [name]: data.detail.value || undefined } });
    clearTimeout(timer);
    timer = setTimeout(() => context.dispatch('refresh').catch(logFailedLoad), delay);
  };
}
