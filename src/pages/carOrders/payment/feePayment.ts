/*
 * Defines the page where a seller pays the service fee, by binding the common payment store to
 * `fee` and drawing it with `PaymentScreen`.
 */
import { definePage } from '../../../runtime/definePage';
import { PaymentScreen } from '../../common/orders/payment/PaymentScreen';
import { duePaymentStore } from './duePayment.store';
import { fee } from './dues';

const store = duePaymentStore(fee);

export default definePage({
  slug: 'app_usedcar-payment_page',
  title: '支付页',
  template: 603526,
  workflowStoreOptionsFactory: store,
  Layout: PaymentScreen,
});
