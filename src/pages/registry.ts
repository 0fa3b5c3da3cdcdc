import type { PageScreen } from '../runtime/definePage';

type LoadPage = () => Promise<{ default: PageScreen }>;

/** The page module behind each slug; a module is loaded when its page is first opened. */
export const pageRegistry: Record<string, LoadPage | undefined> = {
  'app_usedcar-car_detail': () => import('./carDetail/carDetail'),
  'app_usedcar-new_car_page': () => import('./home/newCars'),
  'app_usedcar-page1': () => import('./home/page1'),
  'app_usedcar-page2': () => import('./home/usedCars'),
  'app_usedcar-qoruser_login': () => import('./login/userLogin'),
  'default-home': () => import('./home/homeTab'),
  'feature-login': () => import('./login/gatedLogin'),
};
