/*
 * Adds derived fields to two tables. A star carries the product or store it points to, and a
 * merchant carries whether the caller keeps it. Both are worked out from the star rows and are not
 * fields of `starTable`.
 */
import { defineRules, type RuleContext } from '../../records/index.ts';
import { productTable } from '../mall/tables.ts';
import { merchantTable } from '../merchants/tables.ts';
import { starTable } from './tables.ts';

/**
 * Whatever isn't a product falls to the store branch, so a third item type would be looked up
 * among the merchants unless it gets its own case.
 */
export const starRules = defineRules(starTable, {
  derived: (star, { records }) =>
    star.data.item_type === 'qorprod_product'
      ? { _item_type: 'product', item_uuid__toone: records.related(star, 'item_uuid', productTable) }
      : { _item_type: 'store', item_uuid__toone: records.related(star, 'item_uuid', merchantTable) },
});

/**
 * Builds the caller's whole set of kept stores in one query. `keptStoreRules` passes it to `once`
 * and then needs just a `has` for a store, not a query of its own.
 */
function keptStores({ records, caller }: RuleContext): Set<string> {
  const stars = records.all(starTable, { siteuser_id: caller.siteuser?.id, item_type: 'qorstore_store' });
  return new Set(stars.map(({ data }) => data.item_uuid));
}

export const keptStoreRules = defineRules(merchantTable, {
  derived: ({ uuid }, { once }) => ({ _isStar: once(keptStores).has(uuid) }),
});
