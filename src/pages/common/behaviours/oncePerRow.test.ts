/*
 * Taps rows with an action that fails each time, to see which taps reach it.
 */
import { oncePerRow } from './oncePerRow';

test('a row waits for itself alone, and is free again after a failure', async () => {
  const action = jest.fn().mockRejectedValue(new Error('offline'));
  const latched = oncePerRow(action);
  const tap = (id: number) => latched(null, { context: { eventData: { id } }, data: null });
  await Promise.allSettled([tap(1), tap(1), tap(2)]);
  await Promise.allSettled([tap(1)]);
  // The second tap on row 1 came while the first was pending and was dropped; the later one got
  // through.
  expect(action.mock.calls.map(([, { context }]) => context.eventData.id)).toEqual([1, 2, 1]);
});
