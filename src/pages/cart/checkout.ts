/*
 * Sets up the checkout page for product orders by joining the shared checkout store and screen.
 */
import { definePage } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { checkoutStore } from '../common/checkout/checkout.store';
import { CheckoutScreen } from '../common/checkout/CheckoutScreen';

/**
 * The factory is wrapped in a function because `checkoutStore` also needs its options, while the
 * page supplies only `vyk`.
 */
export default definePage({
  slug: 'app_usedcar-qorprod_checkout',
  title: '提交订单',
  template: 594031,
  workflowStoreOptionsFactory: (vyk: DarurVykProxy) =>
    checkoutStore(vyk, { methods: 'qorprod_order', orderType: 'product' }),
  Layout: CheckoutScreen,
});
