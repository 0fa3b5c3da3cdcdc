import type { PageScreen } from '../runtime/definePage';

type LoadPage = () => Promise<{ default: PageScreen }>;

/** The page module behind each slug; a module is loaded when its page is first opened. */
export const pageRegistry: Record<string, LoadPage | undefined> = {
  'app_usedcar-brand_select': () => import('./discovery/brandSelect'),
  'app_usedcar-car_detail': () => import('./carDetail/carDetail'),
  'app_usedcar-car_info': () => import('./carInfo/carInfo'),
  'app_usedcar-city_select': () => import('./discovery/citySelect'),
  'app_usedcar-comparison': () => import('./comparison/chooseCars'),
  'app_usedcar-comparison_detail': () => import('./comparison/comparison'),
  'app_usedcar-condition_select': () => import('./discovery/conditionSelect'),
  'app_usedcar-new_car_page': () => import('./home/newCars'),
  'app_usedcar-page1': () => import('./home/page1'),
  'app_usedcar-page2': () => import('./home/usedCars'),
  'app_usedcar-page4': () => import('./favourites/favourites'),
  'app_usedcar-page7': () => import('./history/history'),
  'app_usedcar-qoruser_login': () => import('./login/userLogin'),
  'default-home': () => import('./home/homeTab'),
  'feature-login': () => import('./login/gatedLogin'),
};
