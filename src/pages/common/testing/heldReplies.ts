/** Lets all that can go on without a timer do so. It works under fake timers too. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 100; turn++) await Promise.resolve();
}

/** A method whose calls wait until the test answers them, in any order: give `reply` as the method's reply. */
export function heldReplies() {
  const waiting: ((answer: unknown) => void)[] = [];
  return {
    reply: () => new Promise((resolve) => waiting.push(resolve)),
    /** Answers the call of that number, from 0, and lets the page act on it. An error fails the call. */
    async answer(call: number, answer: unknown): Promise<void> {
      await settle();
      waiting[call](answer);
      await settle();
    },
  };
}
