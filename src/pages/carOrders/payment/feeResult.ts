/*
 * Defines the page that shows how a fee payment ended, by binding the common result store to `fee`
 * and drawing it with `DueResultScreen`.
 */
import { definePage } from '../../../runtime/definePage';
import { dueResultStore } from './dueResult.store';
import { DueResultScreen } from './DueResultScreen';
import { fee } from './dues';

const store = dueResultStore(fee);

export default definePage({
  slug: 'app_usedcar-payment_result',
  title: '卖车订单支付结果',
  headerTextStyle: 'white',
  template: 603527,
  workflowStoreOptionsFactory: store,
  Layout: DueResultScreen,
});
