/*
 * Defines the page that shows how a deposit payment ended, by binding the common result store to
 * `deposit` and drawing it with `DueResultScreen`.
 */
import { definePage } from '../../../runtime/definePage';
import { dueResultStore } from './dueResult.store';
import { DueResultScreen } from './DueResultScreen';
import { deposit } from './dues';

const store = dueResultStore(deposit);

export default definePage({
  slug: 'app_usedcar-buy_result',
  title: '买车页面支付结果',
  headerTextStyle: 'white',
  template: 609210,
  workflowStoreOptionsFactory: store,
  Layout: DueResultScreen,
});
