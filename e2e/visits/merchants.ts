/*
 * Opens the merchant pages as accounts at different stages of an application.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qorstore_apply': [{ name: 'new' }, { name: 'refused', as: '13800000192' }],
  'app_usedcar-qorstore_storecenter': { as: '13800000193' },
} satisfies Visits;
