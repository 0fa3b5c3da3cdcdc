/*
 * Opens the car pages on the first sample car, and the comparison on up to three cars handed over
 * as locals.
 */
import type { Sample, Visits } from '../visit.ts';

const aCar = ({ first }: Sample) => ({ car_uuid: first('car_info').uuid });

export default {
  'app_usedcar-car_detail': { params: aCar },
  'app_usedcar-car_info': { params: aCar },
  'app_usedcar-comparison_detail': {
    locals: ({ all }) => ({
      uuids: all('car_info')
        .slice(0, 3)
        .map(({ uuid }) => uuid),
    }),
  },
} satisfies Visits;
