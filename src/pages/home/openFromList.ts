import type { PageName } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Action, BoundEvent } from '../../runtime/store';
import type { CarLink } from '../common/cars/carLink';
import { handOverCar } from '../common/cars/handedCar';
import type { Car } from '../common/records/records';

/** A menu entry's record may lack its page. */
type Link = BoundEvent<Partial<CarLink['context']>>;

/** The links of a page with cars. The opened page is told which list to come back to. */
export const openFromList =
  (vyk: DarurVykProxy, listName: PageName): Action<{ carData: Car[] }, never, Link> =>
  ({ state }, { context: { eventData: page, eventData2: carUuid } }) => {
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
