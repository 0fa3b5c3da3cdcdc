import { useEffect, useId, type ComponentType } from 'react';
import { observable, useObserved } from '../observable';

interface Hosts {
  /** The windows that are open, the newest last. */
  ids: readonly string[];
  Overlays?: ComponentType;
}

const hosts = observable<Hosts>({ ids: [] });
const change = (next: Partial<Hosts>) => hosts.set({ ...hosts.get(), ...next });

/** Hands over what is drawn above the pages: toasts, questions, pictures. */
export const setOverlays = (Overlays: ComponentType) => change({ Overlays });

/**
 * Stands in the app's own window and in that of each open modal. A modal's window hides the ones below it, so the
 * overlays are drawn in the newest.
 */
export function OverlayHost() {
  const id = useId();
  useEffect(() => {
    change({ ids: [...hosts.get().ids, id] });
    return () => change({ ids: hosts.get().ids.filter((other) => other !== id) });
  }, [id]);
  const { ids, Overlays } = useObserved(hosts);
  return Overlays && ids.at(-1) === id ? <Overlays /> : null;
}
