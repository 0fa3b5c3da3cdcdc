import { localDate } from './values';

/** The moment as pages write it: the device's own time without a zone, such as "2024-05-01T14:23:45.123". */
export function localDateTime(moment = new Date()): string {
  const pad = (number: number, length = 2) => String(number).padStart(length, '0');
  const time = [moment.getHours(), moment.getMinutes(), moment.getSeconds()].map((part) => pad(part)).join(':');
  return `${localDate(moment)}T${time}.${pad(moment.getMilliseconds(), 3)}`;
}

/** These read and change a text by position, so that a fraction of a second of any length stays as it is. */
export const getDatePart = (text?: string | null) => text?.slice(0, 10) ?? '';
export const getTimePart = (text?: string | null) => text?.slice(11, 16) ?? '';

/** Without a text to change, the other half is that of this moment. */
export const withDate = (text: string | null | undefined, date: string) => date + (text || localDateTime()).slice(10);
export function withTime(text: string | null | undefined, time: string): string {
  const base = text || localDateTime();
  return base.slice(0, 11) + time + base.slice(16);
}
