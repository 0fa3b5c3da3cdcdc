/*
 * Keeps console output in memory while a stored switch is on. The console methods are wrapped once
 * and stay wrapped, so turning the switch off only stops the recording. Each change builds a new
 * array and emits it, leaving a list handed out earlier as it was.
 */
import { EventEmitter } from './eventEmitter';
import { MMKVS } from '../platform/fastStore';
import type { NetlogRecord } from './netlog';

export interface LogRecord {
  id: number;
  date: Date;
  level: LogLevel;
  args: unknown[];
}

type LogLevel = 'log' | 'info' | 'warn' | 'error' | 'debug';

const SAVE_LOG_KEY = 'app:saveLog';
const MOST_RECORDS = 1000;

/** Raised after each change of the list, and of the network log. */
export const logEvents = new EventEmitter<{
  log: [change: { logs: LogRecord[] }];
  network: [change: { log: NetlogRecord | null; logs: NetlogRecord[] }];
}>();

let logs: LogRecord[] = [];
let lastId = 0;
let isSaveLog = MMKVS.getString(SAVE_LOG_KEY) === 'true';
let isPatched = false;

function record(level: LogLevel, args: unknown[]) {
  if (!isSaveLog) return;
  // slice(-999) keeps the newest 999 records, so the new one makes at most 1000; a shorter list is
  // kept whole.
  logs = [...logs.slice(1 - MOST_RECORDS), { id: ++lastId, date: new Date(), level, args }];
  logEvents.emit('log', { logs });
}

function patchConsole() {
  // A second wrapping would record each line twice.
  if (isPatched) return;
  isPatched = true;
  for (const level of ['log', 'info', 'warn', 'error', 'debug'] as const) {
    const write = console[level].bind(console);
    console[level] = (...args: unknown[]) => {
      write(...args);
      record(level, args);
    };
  }
}

// The stored switch survives a restart, so recording resumes as soon as this module loads.
if (isSaveLog) patchConsole();

export const getLogs = () => logs;
export const getIsSaveLog = () => isSaveLog;

export function clearLogs(): void {
  logs = [];
  logEvents.emit('log', { logs });
}

function setSaveLog(value: boolean) {
  isSaveLog = value;
  MMKVS.set(SAVE_LOG_KEY, String(value));
}

export function enableSaveLog(): void {
  setSaveLog(true);
  patchConsole();
}

export const disableSaveLog = () => setSaveLog(false);
