type Listener = (...args: never[]) => void;

/** Calls its listeners at once, in the emitting call: callers rely on what they have done by then. */
export class EventEmitter {
  private listeners = new Map<string, { listener: Listener; call: Listener }[]>();

  on(name: string, listener: Listener): void {
    this.add(name, listener, listener);
  }

  addListener(name: string, listener: Listener): void {
    this.on(name, listener);
  }

  once(name: string, listener: Listener): void {
    const call: Listener = (...args) => {
      this.removeListener(name, listener);
      listener(...args);
    };
    this.add(name, listener, call);
  }

  removeListener(name: string, listener: Listener): void {
    const entries = this.listeners.get(name) ?? [];
    const index = entries.findIndex((entry) => entry.listener === listener);
    if (index >= 0) this.listeners.set(name, [...entries.slice(0, index), ...entries.slice(index + 1)]);
  }

  emit(name: string, ...args: unknown[]): void {
    for (const { call } of this.listeners.get(name) ?? []) call(...(args as never[]));
  }

  private add(name: string, listener: Listener, call: Listener) {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), { listener, call }]);
  }
}
