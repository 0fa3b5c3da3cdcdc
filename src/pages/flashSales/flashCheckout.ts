/*
 * Registers the flash sale's checkout page, joining the shared checkout screen to the flash sale's
 * own store.
 */
import { definePage } from '../../runtime/definePage';
import { CheckoutScreen } from '../common/checkout/CheckoutScreen';
import { flashCheckoutStore } from './flashCheckout.store';

export default definePage({
  slug: 'app_usedcar-qorkill_seckillcheckout',
  title: '提交订单',
  template: 803532,
  workflowStoreOptionsFactory: flashCheckoutStore,
  Layout: CheckoutScreen,
});
