/*
 * Opens the coupon pages, with the member-day list shown for two stores whose member days differ
 * in type.
 */
import type { Sample, Visits } from '../visit.ts';

/**
 * Takes the type first and the sample later, so the result can stand directly as a visit's params.
 */
const storeWith =
  (member_day_type: string) =>
  ({ first }: Sample) => ({ store_uuid: first('qorstore_store', { member_day_type }).uuid });

export default {
  'app_usedcar-qorcoupon_select': { params: { item_type: 'qorprod' } },
  'app_usedcar-qorcoupon_sendtouser': {
    params: async ({ listed }) => ({ uuid: (await listed('qorcoupon_item_web.list', { status: 'unused' })).uuid }),
  },
  'app_usedcar-qorcoupon_memberday_list': [
    { name: 'today', params: storeWith('week') },
    { name: 'another_day', params: storeWith('month') },
  ],
} satisfies Visits;
