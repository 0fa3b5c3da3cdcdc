import { withinLimit } from '../../e2e/withinLimit.ts';

const SECONDS_A_ROUND = 120;

/** Measures `count` times. A round that stands still ends the bench with a word, instead of keeping it for ever. */
export async function inRounds<T>(count: number, measure: (round: number) => Promise<T>): Promise<T[]> {
  const results: T[] = [];
  for (let round = 0; round < count; round++)
    results.push(await withinLimit(SECONDS_A_ROUND, `Round ${round + 1} of ${count}`, measure(round)));
  return results;
}
