import { clock } from '../clock.ts';

/** Allows something so many times within a span of time, for each key by itself. */
export class Limit {
  readonly #most: number;
  readonly #span: number;
  /** The key used last stands last. */
  readonly #times = new Map<string, number[]>();

  constructor(most: number, span: number) {
    this.#most = most;
    this.#span = span;
  }

  /** Counts one more time; false, and nothing counted, when there were enough already. */
  take(key: string): boolean {
    const since = clock.now() - this.#span;
    for (const [known, times] of this.#times) {
      if (times.at(-1)! > since) break;
      this.#times.delete(known);
    }
    const recent = (this.#times.get(key) ?? []).filter((time) => time > since);
    if (recent.length >= this.#most) return false;
    this.#times.delete(key);
    this.#times.set(key, [...recent, clock.now()]);
    return true;
  }

  forget(key: string): void {
    this.#times.delete(key);
  }
}
