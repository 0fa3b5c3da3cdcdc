/*
 * Opens the instalment page for the first sample car.
 */
import type { Visits } from '../visit.ts';

export default {
  'app_usedcar-loan_installment': { params: ({ first }) => ({ car_uuid: first('car_info').uuid }) },
} satisfies Visits;
