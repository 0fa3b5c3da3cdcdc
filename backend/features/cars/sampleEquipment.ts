/**
 * The equipment flags from what every car has to what few have. The app names them: `key8` is the steering wheel with
 * buttons, `key32` the head-up display.
 */
const comfort = [
  8, 20, 29, 11, 13, 9, 17, 16, 23, 27, 5, 24, 28, 30, 21, 26, 2, 1, 25, 3, 33, 22, 12, 31, 19, 18, 10, 6, 4, 14, 7, 32,
];
/** The same for the safety flags: the brakes' `save7` and the front airbags before the lane and brake assistants. */
const safety = [7, 1, 2, 11, 6, 8, 3, 4, 5, 9, 10];

const flagsOf = (prefix: string, order: number[], isIncluded: (share: number) => boolean) =>
  Object.fromEntries(order.map((flag, rank) => [`${prefix}${flag}`, isIncluded(rank / order.length)]));

/** What a car has, for a richness from 0 to 1. Each design leaves out something else near its limit. */
export function equipmentOf(richness: number, design: number): Record<string, boolean> {
  const nearLimit = (share: number) => share + (((Math.round(share * 100) * 7 + design * 29) % 20) - 10) / 100;
  return {
    ...flagsOf('key', comfort, (share) => nearLimit(share) < richness),
    ...flagsOf('save', safety, (share) => share < richness + 0.1),
  };
}
