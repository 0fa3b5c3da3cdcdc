/*
 * Tells whether a day, today by default, is a store's weekly or monthly member day.
 */
import { dayOf } from '../../clock.ts';
import type { Merchant } from './tables.ts';

/** As the key of `member_day_weekday`: "0" is Sunday. */
export const weekdayOf = (day: string) => String(new Date(`${day}T00:00Z`).getUTCDay());

export function isMemberDay({ data }: Merchant, day = dayOf()): boolean {
  if (data.member_day_type === 'week') return data.member_day_weekday === weekdayOf(day);
  // With 31 as the day, shorter months have none.
  return data.member_day_type === 'month' && data.member_day_month_day === Number(day.slice(8, 10));
}
