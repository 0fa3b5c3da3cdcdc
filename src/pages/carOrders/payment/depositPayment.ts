/*
 * Defines the page where a buyer pays the deposit, by binding the common payment store to
 * `deposit` and drawing it with `PaymentScreen`.
 */
import { definePage } from '../../../runtime/definePage';
import { PaymentScreen } from '../../common/orders/payment/PaymentScreen';
import { duePaymentStore } from './duePayment.store';
import { deposit } from './dues';

const store = duePaymentStore(deposit);

export default definePage({
  slug: 'app_usedcar-buy_payment',
  title: '支付页',
  template: 609209,
  workflowStoreOptionsFactory: store,
  Layout: PaymentScreen,
});
