/*
 * Defines the new cars' list from the shared store and screen, with key_0 and all cars asked for
 * at once.
 */
import { definePage } from '../../runtime/definePage';
import { carListStore } from './carList.store';
import { carListScreen, createStyles } from './CarListScreen';

export default definePage({
  slug: 'app_usedcar-new_car_page',
  title: '买车-新车',
  template: 569395,
  workflowStoreOptionsFactory: carListStore({ pageName: 'new_car_page', carType: 'key_0', loadsAll: true }),
  createStyles,
  Layout: carListScreen('新车'),
});
