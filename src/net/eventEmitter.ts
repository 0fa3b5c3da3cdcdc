/**
 * Keeps an ordered list of listeners for each event name and calls them in the order they were
 * added. Every change stores a new array, so listeners added or removed during an `emit` do not
 * disturb the round in progress.
 */
type Listener<Arguments extends unknown[]> = (...args: Arguments) => void;

interface Entry {
  /**
   * The function the caller passed, by which removal finds the entry; for `once`, `call` is a
   * wrapper around it.
   */
  listener: unknown;
  call: Listener<never[]>;
}

/**
 * Calls its listeners at once, in the emitting call: callers rely on what they have done by then. `Events` lists what
 * each event brings.
 */
export class EventEmitter<Events extends { [Name in keyof Events]: unknown[] }> {
  private listeners = new Map<keyof Events, Entry[]>();

  on<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>): void {
    this.add(name, listener, listener);
  }

  addListener<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>): void {
    this.on(name, listener);
  }

  once<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>): void {
    const call: Listener<Events[Name]> = (...args) => {
      // Removed first, so that an emit from inside the listener does not run it again.
      this.removeListener(name, listener);
      listener(...args);
    };
    this.add(name, listener, call);
  }

  removeListener<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>): void {
    const entries = this.listeners.get(name) ?? [];
    // Only the first match goes: a listener added twice must be removed twice.
    const index = entries.findIndex((entry) => entry.listener === listener);
    if (index >= 0) this.listeners.set(name, [...entries.slice(0, index), ...entries.slice(index + 1)]);
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    for (const { call } of this.listeners.get(name) ?? []) call(...(args as unknown[] as never[]));
  }

  private add<Name extends keyof Events>(name: Name, listener: unknown, call: Listener<Events[Name]>) {
    this.listeners.set(name, [
      ...(this.listeners.get(name) ?? []),
      { listener, call: call as unknown as Listener<never[]> },
    ]);
  }
}
