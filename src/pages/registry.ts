import type { PageScreen } from '../runtime/definePage';
import { webPages } from './webPages';

export type LoadPage = () => Promise<{ default: PageScreen }>;

/** The page module behind each slug, but for the tabs' in tabPages.ts; it is loaded when its page is first opened. */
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
  'app_usedcar-page7': () => import('./history/history'),
  'app_usedcar-qorads_ads': () => import('./home/adsPage'),
  'app_usedcar-qorads_text': () => import('./home/adsTextPage'),
  'app_usedcar-qoruser_login': () => import('./login/userLogin'),
  'app_usedcar-search_page': () => import('./discovery/searchPage'),
  'app_usedcar-the_charts': () => import('./discovery/rankings'),
  'feature-login': () => import('./login/gatedLogin'),
  ...webPages,
};
