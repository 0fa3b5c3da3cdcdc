/*
 * Registers the car page with the runtime, joining its store, styles and screen under one slug.
 */
import { definePage } from '../../runtime/definePage';
import { carInfoStore } from './carInfo.store';
import { CarInfoScreen, createStyles } from './CarInfoScreen';

export default definePage({
  slug: 'app_usedcar-car_info',
  title: '基本信息详情',
  template: 544884,
  workflowStoreOptionsFactory: carInfoStore,
  createStyles,
  Layout: CarInfoScreen,
});
