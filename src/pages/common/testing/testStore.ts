import type { DarurVykProxy } from '../../../runtime/proxy';
import { baseStoreFactory, mergeStore, Store, type StoreFactory } from '../../../runtime/store';

/** A page's store for its tests, over a proxy that has only what the test gives it. */
export function openStore<State extends object, Actions>(
  factory: StoreFactory<State, Actions>,
  vyk: object,
): Store<State, keyof Actions & string> {
  return new Store(mergeStore(baseStoreFactory({ showState() {} }), factory(vyk as DarurVykProxy)));
}
