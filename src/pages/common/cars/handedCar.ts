import type { VykProxyBase } from '../../../runtime/proxy';
import { takeLocal } from '../behaviours/takeLocal';
import type { Car } from '../records/records';

const KEY = 'car_detail:car';

declare global {
  interface GlobalLocals {
    [KEY]: Car | null;
  }
}

/** A list hands over the car that is opened, so that the detail page has something to show at once. */
export const handOverCar = (vyk: VykProxyBase, car: Car | null | undefined): void => vyk.setGlobalLocals(KEY, car);

/** The car that the list handed over, if it is the one that is asked for. */
export function takeHandedCar(vyk: VykProxyBase, uuid: string): Car | null {
  const car = takeLocal(vyk, KEY);
  return car?.uuid === uuid ? car : null;
}
