/** What the page before would have left for this one. */
export interface HandOffs {
  /** As `vyk.setStorage` keeps it. */
  storage?: Record<string, unknown>;
  /** As `vyk.setGlobalLocals` keeps them. */
  locals?: Record<string, unknown>;
}

type SetLocal = (key: string, value: unknown) => void;
interface Locals {
  setGlobalLocals: SetLocal;
  allGlobalLocals(): Record<string, unknown>;
}
type Factory = (...scope: unknown[]) => void;
type Define = (factory: Factory, ...rest: unknown[]) => void;

declare global {
  interface Window {
    handOver(handOffs: HandOffs): void;
    readHandOffs(): Required<HandOffs>;
  }
}

/**
 * Runs in the page before the app does. The app has no door for tests, so its global locals are reached where the
 * bundle defines their module.
 */
export function installHandOver(first: HandOffs): void {
  if (window !== window.top) return;
  const waiting: [string, unknown][] = [];
  let setLocal: SetLocal = (key, value) => void waiting.push([key, value]);
  let readLocals!: Locals['allGlobalLocals'];

  window.handOver = ({ storage = {}, locals = {} }) => {
    for (const [key, value] of Object.entries(storage))
      localStorage.setItem(`vyk:storage:${key}`, JSON.stringify({ value }));
    for (const [key, value] of Object.entries(locals)) setLocal(key, structuredClone(value));
  };
  window.handOver(first);

  window.readHandOffs = () => ({
    storage: Object.fromEntries(
      Object.entries(localStorage)
        .filter(([key]) => key.startsWith('vyk:storage:'))
        .map(([key, text]) => [key.slice('vyk:storage:'.length), JSON.parse(text).value]),
    ),
    locals: readLocals(),
  });

  const watched =
    (factory: Factory): Factory =>
    (...scope) => {
      factory(...scope);
      const { exports } = scope[4] as { exports: Partial<Locals> };
      if (!exports.setGlobalLocals) return;
      ({ setGlobalLocals: setLocal, allGlobalLocals: readLocals } = exports as Locals);
      for (const [key, value] of waiting.splice(0)) setLocal(key, value);
    };
  let define: Define | undefined;
  Object.defineProperty(window, '__d', {
    get: () => define,
    set(own: Define) {
      define = (factory, ...rest) =>
        own(String(factory).includes('setGlobalLocals') ? watched(factory) : factory, ...rest);
    },
  });
}
