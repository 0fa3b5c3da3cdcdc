/** An action that runs once at a time: a call while the last one runs does nothing. */
export function onceAtATime<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  let isRunning = false;
  return async (...args: Args): Promise<void> => {
    if (isRunning) return;
    isRunning = true;
    try {
      await action(...args);
    } finally {
      isRunning = false;
    }
  };
}

export const logFailedLoad = (error: unknown): void => console.warn('load:error', error);

/** Runs loads side by side and waits for all. One that fails leaves its part empty and stops none of the others. */
export async function together(...loads: (Promise<unknown> | undefined)[]): Promise<void> {
  for (const result of await Promise.allSettled(loads)) {
    if (result.status === 'rejected') logFailedLoad(result.reason);
  }
}

/** Waits for all loads as well, and then fails when one of them has. */
export async function allTogether(...loads: Promise<unknown>[]): Promise<void> {
  await Promise.allSettled(loads);
  await Promise.all(loads);
}

/** Tells an answer that a later question has overtaken. */
export function createNewest() {
  let newest = 0;
  return {
    start() {
      const own = ++newest;
      return () => own === newest;
    },
  };
}

/** The loads that a page does once. What failed, or has not answered yet, is loaded again by `loadMissing`. */
export function createParts() {
  const missing = new Map<string, () => Promise<void>>();
  const load = <Name extends string>(dispatch: (name: Name) => Promise<unknown>, ...names: NoInfer<Name>[]) =>
    together(
      ...names.map(async (name) => {
        const loadPart = async () => {
          await dispatch(name);
          missing.delete(name);
        };
        missing.set(name, loadPart);
        await loadPart();
      }),
    );
  return { load, loadMissing: () => together(...[...missing.values()].map((loadPart) => loadPart())) };
}

export const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
