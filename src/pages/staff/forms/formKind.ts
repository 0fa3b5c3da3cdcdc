export type FormData = Record<string, unknown>;

export type FormRow = { label: string; field: string } & (
  { widget: 'text' | 'number' | 'switch' | 'dateTime' | 'choice' } | { widget: 'remote' | 'remoteMulti'; table: string }
);

/** What sets one of the staff's forms apart from the others. */
export interface FormKind {
  table: string;
  /** What the header calls the record. */
  word: string;
  /** The fields of a new record. */
  defaults: FormData;
  rows: FormRow[];
}

/** Stands for a date that was never given. */
export const NO_DATE = '1970-01-01T00:00:00.000000';

export const nameRow: FormRow = { label: '名称', field: 'name', widget: 'text' };
