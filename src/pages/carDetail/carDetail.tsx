import { definePage } from '../../runtime/definePage';
import { carDetailStore } from './carDetail.store';
import { CarDetailScreen, createStyles } from './CarDetailScreen';

export default definePage({
  slug: 'app_usedcar-car_detail',
  template: 542958,
  workflowStoreOptionsFactory: carDetailStore,
  createStyles,
  Layout: CarDetailScreen,
});
