import type { StoreContext } from '../../../runtime/store';
import { createNewest } from './running';

/**
 * A load of which only the newest run counts: what an overtaken one commits is dropped, also in the functions that it
 * hands its context to. An action that it dispatches gets the store's own context, and is not held back.
 */
export function newestOnly<State, Name extends string, Result>(load: (context: StoreContext<State, Name>) => Result) {
  const newest = createNewest();
  return ({ state, commit, commitAt, dispatch, $store }: StoreContext<State, Name>): Result => {
    const isNewest = newest.start();
    return load({
      state,
      dispatch,
      $store,
      commit: (mutation, paths) => void (isNewest() && commit(mutation, paths)),
      commitAt: (path, value) => void (isNewest() && commitAt(path, value)),
    });
  };
}
