/*
 * Lays a month out as whole weeks of cells, marking each cell from a map of check-ins keyed by
 * "YYYY-MM-DD". Dates are built and read in UTC, so the server's own time zone can't shift a day.
 */
import { dayOf } from '../../clock.ts';
import type { CheckIn } from './tables.ts';

function remarkOf(date: string, entry?: CheckIn): string {
  if (!entry) return date === dayOf() ? '今天' : '';
  if (entry.data.reward_remark) return '已领';
  return entry.data.type === 'append' ? '补签' : '已签';
}

/** The weeks that hold a month, each from Monday on. */
export function calendarOf(year: number, month: number, checkIns: Map<string, CheckIn>) {
  const dayAt = (day: number) => new Date(Date.UTC(year, month - 1, day));
  // Sunday is 0 in `getUTCDay`, so this turns Monday into 0 and Sunday into 6.
  const leading = (dayAt(1).getUTCDay() + 6) % 7;
  // Day 0 of the following month is the last day of this one.
  const length = new Date(Date.UTC(year, month, 0)).getUTCDate();

  function cellOf(day: number, index: number) {
    const date = dayAt(day).toISOString().slice(0, 10);
    const isCurrent = day >= 1 && day <= length;
    const entry = checkIns.get(date);
    return {
      index,
      day: dayAt(day).getUTCDate(),
      isCurrent,
      isCheckin: Boolean(entry),
      isReward: Boolean(entry?.data.reward_remark),
      remark: isCurrent ? remarkOf(date, entry) : '',
    };
  }

  return Array.from({ length: Math.ceil((leading + length) / 7) }, (_, index) => ({
    index,
    week: Array.from({ length: 7 }, (_, weekday) => cellOf(index * 7 + weekday - leading + 1, weekday)),
  }));
}
