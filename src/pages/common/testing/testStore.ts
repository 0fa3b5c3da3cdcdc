import type { DarurVykProxy } from '../../../runtime/proxy';
import { baseStoreFactory, mergeStore, Store, type Actions } from '../../../runtime/store';

/** A page's store for its tests, over a proxy that has only what the test gives it. */
export function openStore<State>(
  factory: (vyk: DarurVykProxy) => { actions: Actions<State> },
  vyk: object,
): Store<State> {
  return new Store(mergeStore(baseStoreFactory({ showState() {} }), factory(vyk as DarurVykProxy)));
}
