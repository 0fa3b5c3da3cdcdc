import type { EventData, Store } from './store';

/** Runs a binding; one that fails shows nothing, and the rest of the page is drawn. */
export function sandbox<T>(componentId: string, read: () => T): T | undefined {
  try {
    return read();
  } catch (error) {
    console.warn('表达式执行错误', componentId, error);
    return undefined;
  }
}

export type BindEvent = (key: string, context?: EventData) => (value?: any) => void;

/**
 * Makes a control's callback from "component:event:action:state path": it fills the path with the event's value
 * first, so that the action, which runs next, finds it there.
 */
export const createBindEvent =
  (store: Store): BindEvent =>
  (key, context = {}) => {
    const [, , action, path] = key.split(':');
    return (value) => {
      if (path) store.commit('setState', { [`state.${path}`]: value });
      if (action) runUnawaited(store, action, { context, data: value });
    };
  };

/** For dispatches that nobody waits for: a failure is written to the log and ends there. */
export function runUnawaited(store: Store, action: string, payload: object): void {
  store.dispatch(action, payload).catch((error) => console.warn('事件执行错误', action, error));
}
