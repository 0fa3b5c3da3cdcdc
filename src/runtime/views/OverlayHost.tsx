import { useEffect, useId, useSyncExternalStore, type ComponentType } from 'react';

interface Hosts {
  /** The windows that are open, the newest last. */
  ids: readonly string[];
  Overlays?: ComponentType;
}

let hosts: Hosts = { ids: [] };
const listeners = new Set<() => void>();

function change(next: Partial<Hosts>) {
  hosts = { ...hosts, ...next };
  listeners.forEach((listener) => listener());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
const get = () => hosts;

/** Hands over what is drawn above the pages: toasts, questions, pictures. */
export const setOverlays = (Overlays: ComponentType) => change({ Overlays });

/**
 * Stands in the app's own window and in that of each open modal. A modal's window hides the ones below it, so the
 * overlays are drawn in the newest.
 */
export function OverlayHost() {
  const id = useId();
  useEffect(() => {
    change({ ids: [...hosts.ids, id] });
    return () => change({ ids: hosts.ids.filter((other) => other !== id) });
  }, [id]);
  const { ids, Overlays } = useSyncExternalStore(subscribe, get);
  return Overlays && ids.at(-1) === id ? <Overlays /> : null;
}
