/*
 * Opens the city list with the pickup type in its address.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-qorcity_partlist': { params: { type: 'pickup' } },
} satisfies Visits;
