const SECRET_NAME = /token|password/i;

/** A copy in which the value of every field that names a token or a password is three asterisks. */
export function maskSecrets(value: unknown, seen = new WeakSet<object>()): unknown {
  if (typeof value !== 'object' || value === null || value instanceof Date || value instanceof Error) return value;
  if (seen.has(value)) return '[circular]';
  seen.add(value);
  const masked = Array.isArray(value)
    ? value.map((entry) => maskSecrets(entry, seen))
    : Object.fromEntries(
        Object.entries(value).map(([name, entry]) => [name, SECRET_NAME.test(name) ? '***' : maskSecrets(entry, seen)]),
      );
  seen.delete(value);
  return masked;
}
