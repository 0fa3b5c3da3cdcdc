import { defineHook } from '../../hook.ts';
import type { Records, Row } from '../../records/index.ts';
import { memberBenefitTable, promotionTable, type MemberBenefit, type Product, type Promotion } from './tables.ts';

/** The running coupon activities that a product's page offers. */
export const couponActivitiesOf = defineHook<Product, Row<object>[]>();

/** The uuids of the card levels that a site user holds. */
export const cardLevelsOf = defineHook<number, string[]>();

/** All that lowers prices for one buyer, read once for a whole list or cart. */
export interface Offers {
  benefits: MemberBenefit[];
  promotions: Promotion[];
}

function benefitsHeldBy(records: Records, siteuserId: number): MemberBenefit[] {
  const held = cardLevelsOf.call(records, siteuserId).flat();
  return records
    .all(memberBenefitTable)
    .filter(({ data: { level_uuids } }) => level_uuids.length === 0 || level_uuids.some((uuid) => held.includes(uuid)));
}

/** A guest has no id, and no member price. */
export const offersFor = (records: Records, siteuserId: number | undefined): Offers => ({
  benefits: siteuserId ? benefitsHeldBy(records, siteuserId) : [],
  promotions: records.all(promotionTable, { is_active: true }),
});

export function offersOn(product: Product, { benefits, promotions }: Offers): Offers {
  const namesIt = ({ data }: MemberBenefit | Promotion) => data.product_uuids.includes(product.uuid);
  return { benefits: benefits.filter(namesIt), promotions: promotions.filter(namesIt) };
}
