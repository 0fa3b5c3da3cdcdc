import { contentOf } from './content.ts';
import type { Records } from './records/index.ts';

export interface Listener {
  hook: object;
  run(records: Records, subject: unknown): unknown;
}

/**
 * Lets a feature tell or ask those that stand on it without importing them.
 * They list `hook.on(...)` under their `listeners`, and run within the caller's transaction, in the features' order.
 */
export function defineHook<Subject, Answer = void>() {
  const hook = {
    on: (run: (records: Records, subject: Subject) => Answer): Listener => ({ hook, run }),
    call: (records: Records, subject: Subject): Answer[] =>
      contentOf(records)
        .listeners.filter((listener) => listener.hook === hook)
        .map(({ run }) => run(records, subject) as Answer),
  };
  return hook;
}
