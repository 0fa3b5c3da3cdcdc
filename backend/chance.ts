import { createHash, randomBytes } from 'node:crypto';

/** Sixteen bytes; `purpose` keeps one table's uuids from shifting another's where they follow from a name. */
let draw = (_purpose: string): Buffer => randomBytes(16);

export function newUuid(table: string): string {
  const hex = draw(table).toString('hex');
  return hex.replace(/^(.{8})(.{4}).(.{3}).(.{3})/, '$1-$2-4$3-a$4-');
}

/** For whatever must not be guessed. */
export const newKey = () => draw('key').toString('hex');

/** For the numbers of orders and parcels; up to 30 digits. */
export const newDigits = (count: number) =>
  BigInt(`0x${draw('digits').toString('hex')}`)
    .toString()
    .padStart(count, '0')
    .slice(-count);

/** While `work` runs, uuids, keys and digits follow from `name` alone, so that links to sample records outlive a reset. */
export function repeatably<T>(name: string, work: () => T): T {
  const before = draw;
  const counts = new Map<string, number>();
  draw = (purpose) => {
    const count = (counts.get(purpose) ?? 0) + 1;
    counts.set(purpose, count);
    return createHash('sha256').update(`${name} ${purpose} ${count}`).digest().subarray(0, 16);
  };
  try {
    return work();
  } finally {
    draw = before;
  }
}
