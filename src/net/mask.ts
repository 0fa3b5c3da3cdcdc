export const MASK = '***';

/** Whether a field of this name holds a token or a password. */
export const isSecretName = (name: string) => /token|password/i.test(name);

const SECRET_IN_TEXT = /((?:token|password)[\w-]*(?:\\*"\s*:\s*\\*"|=))[^"\\&\s]+/gi;

/** Masks the secret fields of JSON and of queries that stand in a text. */
export const maskText = (text: string) => text.replace(SECRET_IN_TEXT, `$1${MASK}`);

/** A copy in which the value of every secret field is masked. */
export function maskSecrets(value: unknown, seen = new WeakSet<object>()): unknown {
  if (typeof value === 'string') return maskText(value);
  if (typeof value !== 'object' || value === null || value instanceof Date || value instanceof Error) return value;
  if (seen.has(value)) return '[circular]';
  seen.add(value);
  const masked = Array.isArray(value)
    ? value.map((entry) => maskSecrets(entry, seen))
    : Object.fromEntries(
        Object.entries(value).map(([name, entry]) => [name, isSecretName(name) ? MASK : maskSecrets(entry, seen)]),
      );
  seen.delete(value);
  return masked;
}
