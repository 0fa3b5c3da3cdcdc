/*
 * Shows one top-up order with the store and the screen that order details share. This page adds
 * only its look and the demand for a login.
 */
import { definePage } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { orderDetailStore } from '../common/orders/detail/orderDetail.store';
import type { OrderDetailLook } from '../common/orders/detail/OrderDetailLook';
import { OrderDetailScreen } from '../common/orders/detail/OrderDetailScreen';
import { isOfOneStore, tapToCopy } from '../common/orders/detail/tapToCopy';

/**
 * Adds this page's parameters to the global table of routes, under the key that `PageProxy` gets
 * below.
 */
declare global {
  interface RouteParams {
    qorcharge_orderdetail: { uuid: string };
  }
}

const look: OrderDetailLook = {
  ...tapToCopy,
  // Stands after the spread, so it wins over a `storeName` from there. An empty name becomes null
  // too.
  storeName: (order) => (isOfOneStore(order) && order.store_name) || null,
  amounts: [],
  facts: ['type', 'payment', 'created', 'payBy', 'paidAt', 'confirmBy', 'refundBy'],
};

export default definePage({
  slug: 'app_usedcar-qorcharge_orderdetail',
  title: '首页',
  workflowStoreOptionsFactory: (vyk: PageProxy<'qorcharge_orderdetail'>) => orderDetailStore(vyk, { needsLogin: true }),
  Layout: (props) => <OrderDetailScreen {...props} look={look} />,
});
