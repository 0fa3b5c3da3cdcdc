import { inRounds } from './inRounds.ts';

/** A ratio of two things that were measured in turn. */
interface Ratio {
  name: string;
  measured: number;
  /** What it is measured against, and its caption. */
  against: number;
  caption: string;
  unit: 'ms' | 'KiB' | 'MiB' | '';
  goal?: number;
}

export const quantity = (value: number, unit: Ratio['unit']) => {
  const text = value >= 100 || Number.isInteger(value) ? Math.round(value).toLocaleString('en') : value.toFixed(1);
  return unit ? `${text} ${unit}` : text;
};

export function ratioLine({ name, measured, against, caption, unit, goal }: Ratio): string {
  const ratio = against === 0 ? (measured === 0 ? 1 : Infinity) : measured / against;
  const verdict = goal === undefined ? '' : ratio <= goal ? ` (goal ${goal})` : ` (over the goal of ${goal})`;
  return `${ratio.toFixed(2).padStart(6)}  ${name}: ${quantity(measured, unit)}, ${caption} ${quantity(against, unit)}${verdict}`;
}

export function median(values: number[]): number {
  const sorted = values.toSorted((one, other) => one - other);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle] : (sorted[middle - 1] + sorted[middle]) / 2;
}

/**
 * Measures two things in turn, so that whatever else the machine does slows down both. Answers the round with the middle
 * ratio: the middle times of the two could be from a busy moment and a quiet one.
 */
export async function inTurn(
  rounds: number,
  measure: () => Promise<number>,
  measureOther: () => Promise<number>,
): Promise<{ measured: number; against: number }> {
  // Each goes first every other time.
  const results = await inRounds(rounds, async (round) =>
    round % 2 ? [await measure(), await measureOther()] : [await measureOther(), await measure()].reverse(),
  );
  const [measured, against] = results.toSorted(([a, b], [c, d]) => a / b - c / d)[rounds >> 1];
  return { measured, against };
}
