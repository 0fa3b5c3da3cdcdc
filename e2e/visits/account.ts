/*
 * Opens the account page twice, once as the default sample member and once as staff.
 */
import { STAFF } from '../people.ts';
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qoraccount_center': [{ name: 'member' }, { name: 'staff', as: STAFF }],
} satisfies Visits;
