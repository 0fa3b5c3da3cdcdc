export const MASK = '***';

/** What the names of secret fields hold: tokens, passwords, and the numbers of ID and bank cards. */
const SECRET = '(?:token|password|idNum|cardNo|idcard)';

export const isSecretName = (name: string) => new RegExp(SECRET, 'i').test(name);

/** A field of JSON, which may itself stand in a text of JSON and so have backslashes before its quotes. */
const JSON_FIELD = new RegExp(
  String.raw`(${SECRET}[\w-]*(\\*)"\s*:\s*)(?:(\2")[^]*?(?:(?<!\\)\2"|$)|[^\s"\\[{][^,}\]]*)`,
  'gi',
);
/** A field of a query, which may itself be the value of another one. */
const QUERY_FIELD = new RegExp(String.raw`(${SECRET}[\w-]*(?:=|%3D))(?:[^&\s"'\\%]|%(?!26))+`, 'gi');

/** Masks the secret fields of JSON and of queries that stand in a text. */
export const maskText = (text: string) =>
  text
    .replace(JSON_FIELD, (_field, name: string, _slashes, quote = '') => name + quote + MASK + quote)
    .replace(QUERY_FIELD, `$1${MASK}`);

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
