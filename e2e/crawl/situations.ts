import { setTimeout } from 'node:timers/promises';
import type { Content } from '../../backend/content.ts';
import type { FindingKind } from './crawler.ts';
import type { hurries } from './hurry.ts';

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
  mostTaps: number;
  /** The language that the visitor has chosen. */
  lang?: string;
  /** Whether the pages are checked for those, too, who don't see or touch them. */
  isForAll?: boolean;
  /** Of the phone's screen. */
  width?: number;
  /** How a visitor taps who doesn't wait. */
  hurry?: keyof typeof hurries;
  /** What is no fault of a page here. */
  excuses?: FindingKind;
  /** Replaces the sample data. */
  content?: Partial<Content>;
  /** What arrives in place of the backend's reply; null for nothing. The calls of the launch itself are left alone. */
  change?: (ask: () => Promise<Reply>) => Promise<Reply | null>;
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
  { name: 'data', isLoggedIn: true, mostTaps: 10, isForAll: true },
  { name: 'guest', isLoggedIn: false, mostTaps: 10 },
  // The narrowest phone has the least room for longer words.
  { name: 'english', isLoggedIn: true, mostTaps: 10, lang: 'en-us', width: 320 },
  { name: 'empty', isLoggedIn: true, mostTaps: 10, content: { seed: () => {} } },
  {
    name: 'bare',
    isLoggedIn: true,
    mostTaps: 10,
    // A tile is called what its record is called, and these records are called nothing.
    excuses: 'nameless control',
    async change(ask) {
      const { result, ...reply } = await ask();
      return { ...reply, result: emptyRecords(result) };
    },
  },
  {
    name: 'failing',
    isLoggedIn: true,
    mostTaps: 10,
    change: async () => ({ status: 'error', message: '服务器出错了，请稍后再试' }),
  },
  {
    name: 'refused',
    isLoggedIn: true,
    mostTaps: 10,
    async change(ask) {
      const reply = await ask();
      return 'result' in reply ? { ...reply, result: { status: 'error', message: '暂时不能处理，请稍后再试' } } : reply;
    },
  },
  { name: 'offline', isLoggedIn: true, mostTaps: 10, change: async () => null },
];

/** Visitors in a hurry, whose touches are real ones. They take minutes for all pages, so the tests leave them out. */
export const hurriedSituations: Situation[] = [
  { name: 'twice', isLoggedIn: true, mostTaps: 10, hurry: 'tapTwice' },
  {
    name: 'back',
    isLoggedIn: true,
    mostTaps: 10,
    hurry: 'tapAndLeave',
    async change(ask) {
      const reply = await ask();
      await setTimeout(700);
      return reply;
    },
  },
];

/** Only to be looked at: no answer ever comes. */
export const loading: Situation = {
  name: 'loading',
  isLoggedIn: true,
  mostTaps: 0,
  change: () => new Promise(() => {}),
};
