/*
 * Tells what a coupon is good for: `isForType` judges the kind of item, even before a basket is
 * known, and `covers` judges each line by store and chosen goods.
 */
import type { CouponModel } from './tables.ts';

type Scope = Pick<CouponModel['data'], 'item_type' | 'include_type' | 'item_uuids' | 'store_uuid'>;

export interface Item {
  item_uuid: string;
  store_uuid: string | null;
}

export const isForType = ({ include_type, item_type }: Scope, itemType: string) =>
  include_type === 'all' || item_type === itemType;

/** A store's coupon is good for that store's goods alone. */
export const covers = ({ include_type, item_uuids, store_uuid }: Scope, item: Item) =>
  (!store_uuid || store_uuid === item.store_uuid) && (include_type !== 'select' || item_uuids.includes(item.item_uuid));
