import { STAFF } from '../people.ts';
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-work_index': { as: STAFF },
  'app_usedcar-car_list': { as: STAFF },
  'app_usedcar-store_list': { as: STAFF },
  'app_usedcar-staff_list': { as: STAFF },
} satisfies Visits;
