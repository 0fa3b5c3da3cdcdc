import { toLocalTimeText } from '../../runtime/dateformat';

/** The day as yyyy-mm-dd where the device is. */
export const localDate = (moment?: Date) => toLocalTimeText(moment).slice(0, 10);

/** These read and change a text by position, so that a fraction of a second of any length stays as it is. */
export const getDatePart = (text?: string | null) => text?.slice(0, 10) ?? '';
export const getTimePart = (text?: string | null) => text?.slice(11, 16) ?? '';

/** Without a text to change, the other half is that of this moment. */
export const withDate = (text: string | null | undefined, date: string) => date + (text || toLocalTimeText()).slice(10);
export function withTime(text: string | null | undefined, time: string): string {
  const base = text || toLocalTimeText();
  return base.slice(0, 11) + time + base.slice(16);
}
