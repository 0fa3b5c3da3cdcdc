/*
 * Turns logged values, log records and network records into short masked texts with colours.
 * Simple values are written directly, arrays entry by entry, and objects as JSON with a flat
 * fallback. Log lines are built from these texts, cut to a fixed length and then searched for
 * marks that pick their colour. The result is cached per record object, so a record that was
 * changed after its first drawing would keep its old text.
 */
import type { LogRecord } from '../../net/logStore';
import { isSecretName, MASK, maskText } from '../../net/mask';
import type { NetlogRecord } from '../../net/netlog';
import { system } from '../../runtime/functions/system';
import { showToast } from '../../runtime/toasts';

const LONGEST_TEXT = 3000;

/**
 * The replacer meets each name at any depth, so a secret name hides its whole value, while other
 * strings still go through maskText. It throws on circular values and bigints; the callers catch
 * that.
 */
function toMaskedJson(value: unknown): string {
  const mask = (name: string, entry: unknown) => {
    if (isSecretName(name)) return MASK;
    return typeof entry === 'string' ? maskText(entry) : entry;
  };
  return JSON.stringify(value, mask, 2);
}

/** Null for a value whose form depends on what is in it. */
function formatSimple(value: unknown): string | null {
  // null needs its own check, because its typeof is 'object'.
  if (value === null || ['undefined', 'number', 'boolean', 'function'].includes(typeof value)) return String(value);
  if (typeof value === 'string') return `"${maskText(value)}"`;
  // toISOString throws on an invalid date, so such a date is written as `Date(Invalid Date)`.
  if (value instanceof Date) return `Date(${Number.isNaN(value.getTime()) ? value : value.toISOString()})`;
  if (value instanceof Error) return `Error(${maskText(value.message)})`;
  return null;
}

function formatObject(value: object): string {
  try {
    return `JSON(${toMaskedJson(value)})`;
  } catch {
    // Goes one level deep only, so a circular value ends here: anything that isn't simple becomes
    // `*`.
    const entries = Object.entries(value).map(
      ([name, entry]) => `${name}: ${isSecretName(name) ? MASK : (formatSimple(entry) ?? '*')}`,
    );
    return entries.length > 0 ? `Object({ ${entries.join(', ')} })` : '[invalid object]';
  }
}

/** A readable text of any value, in which tokens and passwords are masked. */
export function formatUnknown(value: unknown): string {
  const simple = formatSimple(value);
  if (simple !== null) return simple;
  // Each entry is formatted by itself, so [1, 'a'] gives `Array(2)[1,"a"]`.
  if (Array.isArray(value)) return `Array(${value.length})[${value.map(formatUnknown).join(',')}]`;
  if (typeof value === 'object') return formatObject(value as object);
  try {
    // Bigints and symbols get this far; 10n makes JSON.stringify throw and ends as `[invalid
    // object]`.
    return `object(${toMaskedJson(value)})`;
  } catch {
    return '[invalid object]';
  }
}

/** The time of day on this device, to the millisecond. */
function formatTime(date: Date): string {
  const pad = (value: number, length = 2) => String(value).padStart(length, '0');
  const [hours, minutes, seconds] = [date.getHours(), date.getMinutes(), date.getSeconds()].map((value) => pad(value));
  return `${hours}:${minutes}:${seconds}.${pad(date.getMilliseconds(), 3)}`;
}

export const formatLog = ({ date, level, args }: LogRecord): string =>
  `${formatTime(date)} [${level}] ${args.map(formatUnknown).join(' ')}`.slice(0, LONGEST_TEXT);

/**
 * The first mark found wins, so the order counts: '网络请求错误' contains '网络请求' and has to stand before
 * it, or failed requests would turn blue.
 */
const logColors: [mark: string, color: string][] = [
  ['事件执行错误', '#f00'],
  ['表达式执行错误', '#f00'],
  ['网络请求错误', '#f00'],
  ['Error', '#f00'],
  [':error', '#f00'],
  ['上报统计数据', '#999'],
  ['网络请求', '#00f'],
];

interface FormattedLog {
  color: string;
  text: string;
}

/** A record never changes, and scrolling draws it again and again. */
const formattedLogs = new WeakMap<LogRecord, FormattedLog>();

export function formatLogToObject(record: LogRecord): FormattedLog {
  const known = formattedLogs.get(record);
  if (known) return known;
  const text = formatLog(record);
  // An Error among the arguments is written as `Error(boom)`, so it turns the line red by its
  // mark. A mark beyond the cut isn't seen.
  const formatted = { color: logColors.find(([mark]) => text.includes(mark))?.[1] ?? '#333', text };
  formattedLogs.set(record, formatted);
  return formatted;
}

const stateColors = { error: '#f00', success: '#4CAF50', pending: '#333' };

export function formatNetlogToObject(record: NetlogRecord, isExpanded: boolean) {
  // Collapsed records skip the formatting altogether. The cut follows the masking, so maskText
  // gets whole strings.
  const cut = (value: unknown) => (isExpanded ? formatUnknown(value).slice(0, LONGEST_TEXT) : '');
  return {
    color: stateColors[record.state],
    dateDisplay: formatTime(record.date),
    headersDisplay: isExpanded ? formatUnknown(record.headers) : '',
    bodyDisplay: cut(record.body),
    responseDisplay: cut(record.response),
    responseHeadersDisplay: cut(record.responseHeaders),
  };
}

export async function handleCopy(text: string): Promise<void> {
  const { errMsg } = await system.setClipboardData({ data: text });
  showToast({ title: errMsg === 'setClipboardData:ok' ? '复制成功' : '复制失败，请开启剪贴板插件' });
}
