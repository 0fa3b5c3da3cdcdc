/*
 * Holds the logic of a picker's wheels without drawing them, as modes that share one interface and
 * keep no state. A draft is made from the source, shown as rows and picked indexes, replaced by a
 * new draft when a wheel turns, and at last read as the result. Drafts that are indexes are
 * clamped whenever they are read; date and time drafts are made valid from the start, so they are
 * the result as they stand.
 */
import { toLocalTimeText } from '../dateformat';

/** What the picker's wheels show, and which row stands in the middle of each. */
interface Wheels {
  /** `unit` follows each figure in Chinese; other languages' wheels show figures alone. */
  columns: { name: string; rows: string[]; unit?: string }[];
  /**
   * One index for each column, in the same order.
   */
  picked: number[];
}

export type PickerValue = number | number[] | string | null | undefined;

export interface PickerSource {
  /** A list of entries, or for "multiSelector" a list of such lists. */
  range?: readonly unknown[];
  /** The entry's field that is shown. */
  rangeKey?: string;
  value?: PickerValue;
  /** The first and the last date, as YYYY-MM-DD. */
  start?: string;
  end?: string;
}

/** One way to pick. The draft is what the wheels stand on until the user takes it. */
interface PickerMode<Draft> {
  draftOf(source: PickerSource): Draft;
  wheelsOf(draft: Draft, source: PickerSource): Wheels;
  turn(draft: Draft, column: number, row: number, source: PickerSource): Draft;
  /** Nothing when there is nothing to pick. */
  resultOf(draft: Draft, source: PickerSource): number | number[] | string | undefined;
}

/**
 * The inner step gives -1 for an empty list, and the outer one lifts it to 0; clamp(5, 3) is 2.
 */
const clamp = (index: number, length: number) => Math.max(0, Math.min(index, length - 1));
const pad = (number: number) => String(number).padStart(2, '0');
/**
 * Both ends are included: numbers(3, 5) is [3, 4, 5]. Nothing comes out if `to` lies before
 * `from`.
 */
const numbers = (from: number, to: number) => Array.from({ length: Math.max(0, to - from + 1) }, (_, i) => from + i);

/**
 * A plain entry is shown as it is even if a `rangeKey` is given. Null or a missing field becomes
 * empty text, not "null" or "undefined".
 */
const textOf = (entry: unknown, rangeKey?: string) =>
  String((rangeKey && typeof entry === 'object' ? (entry as Record<string, unknown> | null)?.[rangeKey] : entry) ?? '');

const selector: PickerMode<number> = {
  // Takes figures as text, too: '2' becomes 2, and what is no number becomes 0.
  draftOf: ({ value }) => Number(value) || 0,
  wheelsOf: (draft, { range = [], rangeKey }) => ({
    columns: [{ name: '选项', rows: range.map((entry) => textOf(entry, rangeKey)) }],
    picked: [clamp(draft, range.length)],
  }),
  turn: (_draft, _column, row) => row,
  resultOf: (draft, { range = [] }) => (range.length > 0 ? clamp(draft, range.length) : undefined),
};

const columnsOf = ({ range = [] }: PickerSource) => range as readonly unknown[][];

const multiSelector: PickerMode<number[]> = {
  // The draft gets one index for each column of `range`, whatever the length of `value`; missing
  // ones start at 0.
  draftOf: ({ value, range = [] }) => range.map((_, column) => (Array.isArray(value) && value[column]) || 0),
  wheelsOf: (draft, source) => ({
    columns: columnsOf(source).map((column, index) => ({
      name: `第${index + 1}列`,
      rows: column.map((entry) => textOf(entry, source.rangeKey)),
    })),
    picked: columnsOf(source).map((column, index) => clamp(draft[index] ?? 0, column.length)),
  }),
  turn: (draft, column, row) => draft.map((known, index) => (index === column ? row : known)),
  // An empty column beside a filled one gives 0; only when none has rows is there no result.
  resultOf: (draft, source) =>
    columnsOf(source).some((column) => column.length > 0)
      ? columnsOf(source).map((column, index) => clamp(draft[index] ?? 0, column.length))
      : undefined,
};

interface Day {
  year: number;
  month: number;
  day: number;
}

const isDate = (text: unknown): text is string => /^\d{4}-\d{1,2}-\d{1,2}$/.test(String(text ?? ''));
const dayOf = (text: string): Day => {
  const [year, month, day] = text.split('-').map(Number);
  return { year, month, day };
};
/**
 * The padding is what lets dates be compared as text: '2024-3-5' becomes '2024-03-05', which sorts
 * before '2024-11-01'.
 */
const dateOf = ({ year, month, day }: Day) => `${String(year).padStart(4, '0')}-${pad(month)}-${pad(day)}`;
const boundsOf = ({ start, end }: PickerSource) => ({
  first: isDate(start) ? dateOf(dayOf(start)) : '1900-01-01',
  last: isDate(end) ? dateOf(dayOf(end)) : '2100-12-31',
});
/**
 * `month` counts from 1 here but from 0 in Date, so day 0 of the next month is asked for, which is
 * the last of this one: daysIn(2024, 2) is 29.
 */
const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate();

/** The same day where it exists and may be picked, else the nearest one. */
function allowed({ year, month, day }: Day, source: PickerSource): string {
  const { first, last } = boundsOf(source);
  // Turning the month from 2024-01-31 to February gives 2024-02-29.
  const date = dateOf({ year, month, day: Math.min(day, daysIn(year, month)) });
  if (date < first) return first;
  return date > last ? last : date;
}

function dateRanges({ year, month }: Day, source: PickerSource) {
  const { first, last } = boundsOf(source);
  const [from, to] = [dayOf(first), dayOf(last)];
  // A bound shortens the months only in its own year, and the days only in its own month as well.
  // With a start of 2024-03-10 and a draft in March 2024, the months begin at 3 and the days at
  // 10; in April the days begin at 1 again.
  const isFirstYear = year === from.year;
  const isLastYear = year === to.year;
  return [
    numbers(from.year, to.year),
    numbers(isFirstYear ? from.month : 1, isLastYear ? to.month : 12),
    numbers(
      isFirstYear && month === from.month ? from.day : 1,
      isLastYear && month === to.month ? to.day : daysIn(year, month),
    ),
  ];
}

/**
 * The order is that of the lists from `dateRanges`, as a column's index is looked up in both.
 */
const DATE_FIELDS = ['year', 'month', 'day'] as const;
const DATE_UNITS = ['年', '月', '日'];

const date: PickerMode<string> = {
  draftOf: (source) => allowed(dayOf(isDate(source.value) ? source.value : toLocalTimeText().slice(0, 10)), source),
  wheelsOf(draft, source) {
    const day = dayOf(draft);
    const ranges = dateRanges(day, source);
    // A row is not the number it shows: in a list of months that begins at 3, March is row 0.
    return {
      columns: ranges.map((range, column) => ({
        name: DATE_UNITS[column],
        unit: DATE_UNITS[column],
        rows: range.map(pad),
      })),
      picked: ranges.map((range, column) => clamp(range.indexOf(day[DATE_FIELDS[column]]), range.length)),
    };
  },
  turn(draft, column, row, source) {
    const day = dayOf(draft);
    // The row is read from the ranges of the old draft, which are those on the wheels. Only then
    // may the date move: with a start of 2024-03-10, turning 2025-01-05 to 2024 ends on the start
    // itself.
    const number = dateRanges(day, source)[column][row];
    return allowed({ ...day, [DATE_FIELDS[column]]: number }, source);
  },
  resultOf: (draft) => draft,
};

const time: PickerMode<string> = {
  draftOf({ value }) {
    // Seconds are ignored, and text that doesn't match leaves both parts undefined, so that the
    // present time steps in. '25:70' becomes '23:59'.
    const [, hour, minute] = /^(\d{1,2}):(\d{1,2})/.exec(String(value ?? '')) ?? [];
    const now = new Date();
    return `${pad(clamp(Number(hour ?? now.getHours()), 24))}:${pad(clamp(Number(minute ?? now.getMinutes()), 60))}`;
  },
  // Both wheels begin at 0, so here the row is the number, and `turn` can write it straight into
  // the draft.
  wheelsOf: (draft) => ({
    columns: [
      { name: '时', unit: '时', rows: numbers(0, 23).map(pad) },
      { name: '分', unit: '分', rows: numbers(0, 59).map(pad) },
    ],
    picked: draft.split(':').map(Number),
  }),
  turn: (draft, column, row) =>
    draft
      .split(':')
      .map((part, index) => (index === column ? pad(row) : part))
      .join(':'),
  resultOf: (draft) => draft,
};

export const pickerModes = { selector, multiSelector, date, time };
