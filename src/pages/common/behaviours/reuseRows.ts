import { keyOfRow } from './keyOfRow';

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/**
 * A list that is loaded again keeps the rows that are still as they were, as the same objects: then only what has
 * changed is drawn anew.
 */
export function reuseRows<Row extends object>(shown: Row[], rows: Row[]): Row[] {
  const known = new Map(shown.map((row) => [keyOfRow(row), row]));
  /** Many rows share a related record, which is compared once. */
  const equals = new WeakMap<object, object>();

  function isEqual(one: unknown, other: unknown): boolean {
    if (one === other) return true;
    if (!isObject(one) || !isObject(other)) return false;
    if (equals.get(one) === other) return true;
    const names = Object.keys(one);
    const areEqual =
      names.length === Object.keys(other).length && names.every((name) => isEqual(one[name], other[name]));
    if (areEqual) equals.set(one, other);
    return areEqual;
  }

  return rows.map((row) => {
    const old = known.get(keyOfRow(row));
    return old && isEqual(old, row) ? old : row;
  });
}
