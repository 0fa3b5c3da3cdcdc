const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Tells whether two replies, or parts of them, say the same. What many rows share is compared once. */
export function createComparison() {
  const equals = new WeakMap<object, object>();

  return function isEqual(one: unknown, other: unknown): boolean {
    if (one === other) return true;
    if (!isObject(one) || !isObject(other) || Array.isArray(one) !== Array.isArray(other)) return false;
    if (equals.get(one) === other) return true;
    const names = Object.keys(one);
    const areEqual =
      names.length === Object.keys(other).length && names.every((name) => isEqual(one[name], other[name]));
    if (areEqual) equals.set(one, other);
    return areEqual;
  };
}
