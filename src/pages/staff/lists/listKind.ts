import type { FieldName, FilterName, TableName } from '../../../runtime/backendNames';
/** A row of the filter panel; `field` is what it narrows, with the suffix that the filter takes. */
export type FilterRow = { label: string; field: FieldName | `${FieldName}__inone` } & (
  { widget: 'triState' } | { widget: 'choice' } | { widget: 'remote'; table: TableName }
);

/** What sets one of the staff's lists apart from the others. */
export interface ListKind {
  table: TableName;
  /** What the header calls the records. */
  word: string;
  form: 'car_add' | 'store_add' | 'staff_add';
  /** Where a record on sale is shown as buyers see it. */
  preview?: 'car_detail';
  /** The first is searched until another is chosen. */
  searchFields: { label: string; field: FieldName }[];
  /** Filters that go out without bounds, as no control sets them. */
  ranges: FilterName[];
  filterRows: FilterRow[];
}

export const onSaleRow: FilterRow = { label: '是否上架', field: 'is_onsale', widget: 'triState' };
