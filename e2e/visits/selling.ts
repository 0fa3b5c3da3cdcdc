/*
 * Opens the seller's pages, with the car form both empty and filled from a stored vehicle.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-my_car': { params: { pageName: 'page6' } },
  'app_usedcar-add_my_car': [
    { name: 'new' },
    { name: 'stored', params: async ({ listed }) => ({ uuid: (await listed('user_vehicle_admin.list', {})).uuid }) },
  ],
  'app_usedcar-edit_order': {
    // Needs a sale in state key_3 in the visitor's list, or the visit throws.
    params: async ({ listed }) => ({
      uuid: (await listed('sale_car_admin.list', { filters: { data__sale_car_status: 'key_3' } })).uuid,
    }),
  },
} satisfies Visits;
