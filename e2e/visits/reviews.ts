/*
 * Opens the review form on the first order item the visitor has yet to review.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qorreview_create': {
    params: async ({ listed }) => ({
      item_type: 'qororder_orderitem',
      item_uuid: (await listed('qorreview_web.list_review', { type: 'toreview' })).uuid,
    }),
  },
} satisfies Visits;
