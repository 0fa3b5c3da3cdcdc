import type { FieldName, TableName } from '../../../runtime/backendNames';
export type FormData = Record<string, unknown>;

export type FormRow = { label: string; field: FieldName } & (
  | { widget: 'text' | 'number' | 'switch' | 'dateTime' | 'choice' }
  | { widget: 'remote' | 'remoteMulti'; table: TableName }
);

/** What sets one of the staff's forms apart from the others. */
export interface FormKind {
  table: TableName;
  /** What the header calls the record. */
  word: string;
  /** The fields of a new record. */
  defaults: { [Name in FieldName]?: unknown };
  rows: FormRow[];
}

export const nameRow: FormRow = { label: '名称', field: 'name', widget: 'text' };
