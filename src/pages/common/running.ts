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

/** Runs loads side by side and waits for all. One that fails leaves its part empty and stops none of the others. */
export async function together(...loads: Promise<unknown>[]): Promise<void> {
  for (const result of await Promise.allSettled(loads)) {
    if (result.status === 'rejected') console.warn('load:error', result.reason);
  }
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

/** Lets a question that is asked again while its answer is on the way share that answer. */
export function createJoined() {
  let running: { question: string; answer: Promise<void> } | null = null;
  return (question: string, ask: () => Promise<void>): Promise<void> => {
    if (running?.question === question) return running.answer;
    const own = {
      question,
      answer: ask().finally(() => {
        if (running === own) running = null;
      }),
    };
    running = own;
    return own.answer;
  };
}

export const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
