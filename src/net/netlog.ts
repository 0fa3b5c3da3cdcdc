/*
 * Holds the latest network requests in memory while log saving is on. A request is added as
 * pending and gets its outcome later by id; both steps mask secrets before storing and then emit
 * the new list through logEvents.
 */
import { getIsSaveLog, logEvents } from './logStore';
import { maskSecrets } from './mask';

export interface NetlogRecord {
  id: number;
  date: Date;
  url: string;
  method: string;
  headers: Record<string, string>;
  body: unknown;
  state: 'pending' | 'success' | 'error';
  took: number;
  /** The HTTP status; 0 while pending, -1 when no reply came. */
  status: number;
  response?: unknown;
  responseHeaders?: Record<string, string>;
}

const MOST_RECORDS = 100;

let netlogs: NetlogRecord[] = [];
/**
 * Clearing doesn't reset this, so a late update of a cleared request can't hit a newer one.
 */
let lastId = 0;

export function addNetlog(fields: Pick<NetlogRecord, 'url' | 'method' | 'headers' | 'body'>): NetlogRecord | undefined {
  // Callers must expect undefined and then have nothing to update.
  if (!getIsSaveLog()) return undefined;
  const masked = maskSecrets(fields) as typeof fields;
  const record: NetlogRecord = { id: ++lastId, date: new Date(), ...masked, state: 'pending', took: 0, status: 0 };
  // Keeps the newest 99 and adds one, so at most 100 remain.
  netlogs = [...netlogs.slice(1 - MOST_RECORDS), record];
  logEvents.emit('network', { log: record, logs: netlogs });
  return record;
}

export function updateNetlog(record: NetlogRecord, changes: Partial<NetlogRecord>): void {
  const changed = { ...record, ...(maskSecrets(changes) as Partial<NetlogRecord>) };
  // If the record has been dropped or cleared, no entry matches and the contents stay the same.
  netlogs = netlogs.map((entry) => (entry.id === record.id ? changed : entry));
  logEvents.emit('network', { log: record, logs: netlogs });
}

export const getNetlogs = () => netlogs;

export function clearNetlogs(): void {
  netlogs = [];
  logEvents.emit('network', { log: null, logs: netlogs });
}
