/*
 * Joins the order payment store to the shared payment screen under the page's slug, title and
 * template.
 */
import { definePage } from '../../runtime/definePage';
import { PaymentScreen } from '../common/orders/payment/PaymentScreen';
import { orderPaymentStore } from './payment.store';

export default definePage({
  slug: 'app_usedcar-qororder_payment',
  title: '支付页',
  template: 602883,
  workflowStoreOptionsFactory: orderPaymentStore,
  Layout: PaymentScreen,
});
