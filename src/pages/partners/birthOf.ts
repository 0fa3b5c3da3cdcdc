import { toTimeText } from '../../runtime/dateformat';

const MONTH_AND_DAY = String.raw`(0\d|1[0-2])([0-2]\d|3[01])`;
const LONG_FORM = new RegExp(String.raw`^[1-9]\d{5}([1-9]\d{3})${MONTH_AND_DAY}\d{3}[\dX]$`);
/** Issued until 1999, with two digits for the year. */
const SHORT_FORM = new RegExp(String.raw`^[1-9]\d{5}(\d{2})${MONTH_AND_DAY}\d{3}$`);

const YEAR = 365 * 24 * 60 * 60 * 1000;

/** What an identity card's number tells of its holder; null for a text that is no such number. */
export function birthOf(idCard: string, now = Date.now()): { birthday: string; age: number } | null {
  const parts = LONG_FORM.exec(idCard) ?? SHORT_FORM.exec(idCard);
  if (!parts) return null;
  const [year, month, day] = [parts[1].padStart(4, '19'), parts[2], parts[3]];
  const lived = Date.parse(`${toTimeText(now)}Z`) - Date.UTC(Number(year), Number(month) - 1, Number(day));
  return { birthday: `${year}-${month}-${day}T00:00:00.000000`, age: Math.round(lived / YEAR) };
}
