/*
 * Sets up the shared order detail screen and store for flash sale orders. The store gets its
 * options here, and `look` tells the screen what to show.
 */
import { definePage } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { orderDetailStore } from '../common/orders/detail/orderDetail.store';
import type { OrderDetailLook } from '../common/orders/detail/OrderDetailLook';
import { OrderDetailScreen } from '../common/orders/detail/OrderDetailScreen';
import { isOfOneStore, tapToCopy } from '../common/orders/detail/tapToCopy';

declare global {
  interface RouteParams {
    qorkill_orderdetail: { uuid: string };
  }
}

/**
 * tapToCopy is spread first, so a key set below it wins over one of the same name.
 */
const look: OrderDetailLook = {
  ...tapToCopy,
  // An order that isOfOneStore turns down, or a missing or empty name, gives null.
  storeName: (order) => (isOfOneStore(order) && order.store_uuid__toone?.data?.name) || null,
  hasLinePrices: true,
  namesServingStore: true,
  amounts: ['product_price', 'shipment_price'],
  facts: ['type', 'payment', 'message', 'invoice', 'created', 'payBy', 'paidAt', 'confirmBy', 'refundBy'],
};

export default definePage({
  slug: 'app_usedcar-qorkill_orderdetail',
  title: '首页',
  template: 803535,
  workflowStoreOptionsFactory: (vyk: PageProxy<'qorkill_orderdetail'>) =>
    orderDetailStore(vyk, { needsLogin: true, readsShopConfig: true }),
  Layout: (props) => <OrderDetailScreen {...props} look={look} />,
});
