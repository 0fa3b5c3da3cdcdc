import type { DarurVykProxy } from '../../runtime/proxy';
import type { Action } from '../../runtime/store';
import { handOverCar } from '../common/cars/handedCar';
import type { Car } from '../common/records/records';

/** The links of a page with cars. The opened page is told which list to come back to. */
export const openFromList =
  <State extends { carData: Car[] }>(vyk: DarurVykProxy, listName: string): Action<State> =>
  ({ state }, { context: { eventData: page, eventData2: carUuid } = {} }) => {
    if (!page) return;
    if (carUuid)
      handOverCar(
        vyk,
        state.carData.find(({ uuid }) => uuid === carUuid),
      );
    vyk.app.goToPappUrl(
      page,
      { ...(carUuid ? { car_uuid: carUuid } : {}), page_name: listName },
      { redirectTo: false },
    );
  };
