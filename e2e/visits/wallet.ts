/*
 * Opens the top-up order page on the visitor's own unpaid top-up.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qorcharge_orderdetail': {
    params: ({ first, me }) => ({
      uuid: first('qororder_order', { siteuser_id: me, type: 'qorcharge', state: 'topay' }).uuid,
    }),
  },
} satisfies Visits;
