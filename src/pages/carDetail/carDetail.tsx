/*
 * Joins the store, the styles and the layout of the car detail page into one page definition.
 */
import { definePage } from '../../runtime/definePage';
import { carDetailStore } from './carDetail.store';
import { CarDetailScreen, createStyles } from './CarDetailScreen';

export default definePage({
  slug: 'app_usedcar-car_detail',
  title: '车辆信息',
  template: 542958,
  workflowStoreOptionsFactory: carDetailStore,
  createStyles,
  Layout: CarDetailScreen,
});
