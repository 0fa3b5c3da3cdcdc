import assert from 'node:assert/strict';
import { setTimeout } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';
import { STEP_LIMIT } from './app.ts';

/** Waits until `read` answers what is expected; a failure shows how its last answer differed. */
export async function eventually<Value>(read: () => Promise<Value>, expected: Value): Promise<void> {
  const end = performance.now() + STEP_LIMIT;
  let value = await read();
  while (!isDeepStrictEqual(value, expected) && performance.now() < end) {
    await setTimeout(100);
    value = await read();
  }
  assert.deepEqual(value, expected);
}
