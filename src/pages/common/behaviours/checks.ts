import type { VykProxyBase } from '../../../runtime/proxy';

/** What must be truthy, and what is said when it is not. A function is asked only after those before it held. */
export type Check = readonly [holds: unknown, message: string];

/** The message of the first check that fails. */
export const firstFailure = (checks: readonly Check[]): string | undefined =>
  checks.find(([holds]) => !(typeof holds === 'function' ? holds() : holds))?.[1];

/** Answers whether all checks hold; the first that does not is alerted. */
export function passesChecks(vyk: VykProxyBase, checks: readonly Check[]): boolean {
  const failure = firstFailure(checks);
  if (failure !== undefined) vyk.alert('提示', failure);
  return failure === undefined;
}

/** A text of eleven digits, of which the first is 1. */
export const isMobileNumber = (value: unknown): boolean => typeof value === 'string' && /^1\d{10}$/.test(value);

/** A text that is not empty and fits a record's field. */
export const isFilled = (value: unknown): boolean =>
  typeof value === 'string' && value.length > 0 && value.length < 255;
