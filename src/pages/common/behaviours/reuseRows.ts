import { createComparison } from '../../../runtime/createComparison';
import { keyOfRow } from './keyOfRow';

/**
 * A list that is loaded again keeps the rows that are still as they were, as the same objects: then only what has
 * changed is drawn anew.
 */
export function reuseRows<Row extends object>(shown: Row[], rows: Row[]): Row[] {
  const known = new Map(shown.map((row) => [keyOfRow(row), row]));
  const isEqual = createComparison();
  return rows.map((row) => {
    const old = known.get(keyOfRow(row));
    return old && isEqual(old, row) ? old : row;
  });
}
