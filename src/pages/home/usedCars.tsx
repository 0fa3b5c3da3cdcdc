/*
 * Defines the used cars' list from the same store and screen, with key_1 and growing by pages.
 */
import { definePage } from '../../runtime/definePage';
import { carListStore } from './carList.store';
import { carListScreen, createStyles } from './CarListScreen';

export default definePage({
  slug: 'app_usedcar-page2',
  title: '买车-二手车',
  template: 542957,
  workflowStoreOptionsFactory: carListStore({ pageName: 'page2', carType: 'key_1' }),
  createStyles,
  Layout: carListScreen('二手车'),
});
