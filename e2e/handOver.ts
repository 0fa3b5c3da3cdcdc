/** What the page before would have left for this one. */
export interface HandOffs {
  /** As `vyk.setStorage` keeps it. */
  storage?: Record<string, unknown>;
  /** As `vyk.setGlobalLocals` keeps them. */
  locals?: Record<string, unknown>;
}

type SetLocal = (key: string, value: unknown) => void;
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

  window.handOver = ({ storage = {}, locals = {} }) => {
    for (const [key, value] of Object.entries(storage))
      localStorage.setItem(`vyk:storage:${key}`, JSON.stringify({ value }));
    for (const [key, value] of Object.entries(locals)) setLocal(key, structuredClone(value));
  };
  window.handOver(first);

  /** The locals' map is private to its module, and shows itself only by being written to. */
  function readLocals() {
    /* eslint-disable no-extend-native -- for this one call */
    const { set } = Map.prototype;
    let entries: [string, unknown][] = [];
    Map.prototype.set = function (this: Map<string, unknown>) {
      entries = [...this];
      return this;
    };
    setLocal('', undefined);
    Map.prototype.set = set;
    /* eslint-enable no-extend-native */
    return entries;
  }

  window.readHandOffs = () => ({
    storage: Object.fromEntries(
      Object.entries(localStorage)
        .filter(([key]) => key.startsWith('vyk:storage:'))
        .map(([key, text]) => [key.slice('vyk:storage:'.length), JSON.parse(text).value]),
    ),
    locals: Object.fromEntries(readLocals()),
  });

  const watched =
    (factory: Factory): Factory =>
    (...scope) => {
      factory(...scope);
      const { exports } = scope[4] as { exports: { setGlobalLocals?: SetLocal } };
      if (!exports.setGlobalLocals) return;
      setLocal = exports.setGlobalLocals;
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
