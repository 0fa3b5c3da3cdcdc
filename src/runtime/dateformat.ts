const EIGHT_HOURS = 8 * 3600 * 1000;
const TIME_TEXT = /^(\d{4})-(\d{2})-(\d{2})T(\d{2}):(\d{2}):(\d{2})/;

/** The moment that a UTC+8 text without a zone letter stands for, on a device in any zone. */
export const momentOf = (time: string): number =>
  Date.parse(`${time.slice(0, '2024-12-09T22:00:00.000'.length).replace(/Z$/, '')}Z`) - EIGHT_HOURS;

/** A moment as the UTC+8 text that the backend stores; now, when none is given. */
export const toTimeText = (moment: number = Date.now()): string =>
  new Date(moment + EIGHT_HOURS).toISOString().slice(0, -1);

/** A moment in the device's own time, in the same form. */
export const toLocalTimeText = (moment = new Date()): string =>
  new Date(moment.getTime() - moment.getTimezoneOffset() * 60_000).toISOString().slice(0, -1);

function recent(time: string, full: string): string {
  const seconds = (Date.now() - momentOf(time)) / 1000;
  if (seconds < -10 || seconds >= 604800) return full;
  if (seconds < 60) return '刚刚';
  if (seconds < 3600) return `${Math.floor(seconds / 60)}分钟前`;
  if (seconds < 86400) return `${Math.floor(seconds / 3600)}小时前`;
  return `${Math.floor(seconds / 86400)}天前`;
}

/** Formats a time text; `zone` "UTC+0" marks a value that is a moment with a zone of its own. */
export function dateformat(value: unknown, type: 'list', zone?: string): unknown;
export function dateformat<Value>(value: Value, type?: string, zone?: string): Value | string;
export function dateformat(value: unknown, type: string = 'datetime', zone: string = 'UTC+8'): unknown {
  if (!value) return value;
  let text = String(value);
  if (zone === 'UTC+0') {
    const moment = Date.parse(text);
    if (Number.isNaN(moment)) return value;
    text = toTimeText(moment);
  }
  const match = TIME_TEXT.exec(text);
  if (!match) return value;
  const [year, month, day, hour, minute, second] = match.slice(1);
  const date = `${year}-${month}-${day}`;
  const time = `${hour}:${minute}`;
  switch (type || 'datetime') {
    case 'list':
      return [year, month, day, hour, minute, second].map(Number);
    case 'date':
      return date;
    case 'datetime':
      return `${date} ${time}`;
    case 'datetimeseconds':
      return `${date} ${time}:${second}`;
    case 'time':
      return time;
    case 'url':
      return `${date}-${time}:${second}`;
    case 'monthday':
      return `${month}-${day}`;
    case 'recent':
      return recent(text, `${date} ${time}`);
    default:
      return value;
  }
}
