import { useSyncExternalStore } from 'react';
import { globalEvents } from '../net/globals';

interface Shown {
  isVisible: boolean;
}

let openedLast = 0;

/**
 * What one overlay draws, as the newest call of its event has it. It listens from the start, since a page may ask for
 * the overlay before it stands, and tells it a moment later, since a page may ask while it is being drawn.
 */
export function createOverlayState<Name extends keyof AppEvents, Content extends object>(
  event: Name,
  empty: Content,
  read: (...args: AppEvents[Name]) => NoInfer<Content> & Shown,
) {
  let current: Content & Shown & { layer: number } = { ...empty, isVisible: false, layer: 0 };
  const listeners = new Set<() => void>();

  function show(next: Content & Shown) {
    const isOpening = next.isVisible && !current.isVisible;
    current = { ...next, layer: isOpening ? ++openedLast : current.layer };
    queueMicrotask(() => listeners.forEach((listener) => listener()));
  }

  globalEvents.on(event, (...args) => show(read(...args)));

  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const get = () => current;

  return {
    /** `layer` rises with each opening, and puts the overlay that was opened last on top. */
    useOverlay: () => useSyncExternalStore(subscribe, get),
    hide: () => show({ ...current, isVisible: false }),
  };
}
