/*
 * Shows a cart line's store name as a white tag on orange, or nothing without store data.
 */
import { colors } from '../../../runtime/looks';
import { Tag } from '../products/Tag';
import type { CartLine } from './cartRecords';

const STORE_ORANGE = '#ed7836';

export function StoreBadge({ line }: { line: CartLine }) {
  const store = line.data.store_uuid__toone?.data;
  return store ? <Tag text={store.name} color={colors.white} background={STORE_ORANGE} /> : null;
}
