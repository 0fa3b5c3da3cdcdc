import type { Records } from '../../backend/methods/method.ts';

/** A reply to a page's call, as it travels. */
export interface Reply {
  status?: string;
  result?: unknown;
  [field: string]: unknown;
}

/** What a page may meet. The crawl opens every page in each of these. */
export interface Situation {
  name: string;
  isLoggedIn: boolean;
  /** Replaces the sample data. */
  seed?: (records: Records) => void;
  /** What becomes of a reply on its way; null when none arrives. The calls of the launch itself are left alone. */
  change?: (reply: Reply) => Reply | null;
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const identity = new Set(['id', 'uuid']);
const envelope = new Set(['status', 'meta', 'objects', 'object', 'data', 'result']);

/** The same records with nothing in them but who they are: each other field is missing, or null. */
function emptyRecords(value: unknown, isInRecord = false): unknown {
  if (Array.isArray(value)) return value.map((entry) => emptyRecords(entry, isInRecord));
  if (!isObject(value)) return value;
  const isRecord = isInRecord || 'uuid' in value;
  const fields = Object.entries(value).flatMap(([name, field], place): [string, unknown][] => {
    if (identity.has(name)) return [[name, field]];
    if (isRecord && name === 'data') return [[name, emptyRecords(field, true)]];
    if (isRecord) return place % 2 ? [[name, null]] : [];
    return [[name, envelope.has(name) ? emptyRecords(field) : field]];
  });
  return Object.fromEntries(fields);
}

export const situations: Situation[] = [
  { name: 'guest', isLoggedIn: false },
  { name: 'logged in', isLoggedIn: true },
  { name: 'empty tables', isLoggedIn: true, seed: () => {} },
  {
    name: 'every method fails',
    isLoggedIn: true,
    change: () => ({ status: 'error', message: '服务器出错了，请稍后再试' }),
  },
  { name: 'network gone', isLoggedIn: true, change: () => null },
  {
    name: 'bare records',
    isLoggedIn: true,
    change: ({ result, ...reply }) => ({ ...reply, result: emptyRecords(result) }),
  },
];
