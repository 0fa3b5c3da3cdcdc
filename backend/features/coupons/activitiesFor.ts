import type { Records } from '../../records/index.ts';
import type { Product } from '../mall/tables.ts';
import { covers, isForType } from './scope.ts';
import { couponActivityTable, couponModelTable, type CouponActivity, type CouponModel } from './tables.ts';

/** The running activities that give away, on any day and for nothing, a coupon which is good for the product. */
export function activitiesFor(records: Records, product: Product): CouponActivity[] {
  const item = { item_uuid: product.uuid, store_uuid: product.data.store_uuid };
  const fits = ({ data }: CouponModel) => isForType(data, 'qorprod') && covers(data, item);
  return records
    .all(couponActivityTable, { state: 'doing', is_memberday: false, price: 0 })
    .filter((activity) => records.relatedAll(activity, 'coupon_model_uuids', couponModelTable).some(fits));
}
