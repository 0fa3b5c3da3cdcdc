import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreDefinition } from '../../../runtime/store';
import { openProxy, type Surroundings } from './testProxy';
import { openStore } from './testStore';

/** A page's store for its tests, over a proxy that records what is asked of it, with the steps of a page's life. */
export function openPage<State extends object, Actions, Proxy extends DarurVykProxy = DarurVykProxy>(
  factory: (vyk: Proxy) => StoreDefinition<State, Actions>,
  surroundings?: Surroundings,
) {
  const around = openProxy(surroundings);
  const store = openStore(() => factory(around.vyk as Proxy), around.vyk);
  let wasShown = false;

  return Object.assign(around, {
    store,
    state: store.state,

    /** Runs an action as a control does: with the `eventData` of its binding, and the value that it fires with. */
    fire: (action: keyof Actions & string, eventData?: unknown, data?: unknown) =>
      store.dispatch(action, { context: { eventData }, data }),

    /** The first call opens the page, `onLoad` included; a later one comes back to it. */
    async show(): Promise<void> {
      const isFirst = !wasShown;
      wasShown = true;
      around.isInFront = true;
      await Promise.all([
        isFirst && store.dispatch('onLoad'),
        store.dispatch('onShow', { onShowType: isFirst ? 'init' : 'focus' }),
        isFirst && store.dispatch('onReady'),
      ]);
    },

    /** The app goes to the background. */
    hide: () => store.dispatch('onHide', { onHideType: 'background' }),

    async leave(): Promise<void> {
      around.isInFront = false;
      await Promise.all([store.dispatch('onHide', { onHideType: 'destory' }), store.dispatch('onUnload')]);
    },
  });
}
