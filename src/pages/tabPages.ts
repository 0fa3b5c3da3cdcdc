import type { TabSlug } from '../config/pageList';
import homeTab from './home/homeTab';
import type { LoadPage } from './loadPage';

/** The pages of the tabs. The start knows only these, so that it doesn't grow with the number of all others. */
export const tabPages = {
  // Most starts show it, so it comes with the app itself.
  'default-home': async () => ({ default: homeTab }),

  'app_usedcar-page2': () => import('./home/usedCars'),

  'app_usedcar-page6': () => import('./selling/sellTab'),

  'app_usedcar-page4': () => import('./favourites/favourites'),

  'app_usedcar-page5': () => import('./personal/personalTab'),
} satisfies Record<TabSlug, LoadPage>;
