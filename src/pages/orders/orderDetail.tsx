/*
 * Sets up the order detail page from the shared store and screen, and supplies only what is
 * particular to it. The look object decides which amounts and facts appear and how order data
 * becomes text, while two options adjust the store.
 */
import { definePage } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { orderDetailStore } from '../common/orders/detail/orderDetail.store';
import type { OrderDetailLook } from '../common/orders/detail/OrderDetailLook';
import { OrderDetailScreen } from '../common/orders/detail/OrderDetailScreen';

declare global {
  interface RouteParams {
    qororder_orderdetail: { uuid: string };
  }
}

const look: OrderDetailLook = {
  copyBy: 'button',
  // The defaults stand in for undefined fields, so a label is followed by nothing and not by the
  // word undefined.
  copyAddress: ({ name = '', mobile = '', address = '', detail = '' }) => ({
    eventData: `收货人：${name}\n手机号：${mobile}\n所在地区：${address}\n详细地址：${detail}`,
    eventData2: '收货地址复制成功',
  }),
  // Code and number are joined without a separator: AB and 12 are copied as AB12.
  copyParcel: ({ express_code = '', express_no = '' }) => ({
    eventData: express_code + express_no,
    eventData2: '快递单号复制成功',
  }),
  // A name comes out only for orders of type store; a missing or empty name becomes null as well.
  storeName: ({ store_order_type, store_uuid__toone }) =>
    (store_order_type === 'store' && store_uuid__toone?.data?.name) || null,
  lineTags: ({ name }) => [name],
  hasLinePrices: true,
  hasSupport: true,
  knowsChildOrders: true,
  amounts: ['product_price', 'shipment_price', 'promotion_price', 'coupon_price', 'credit_price', 'credit'],
  facts: [
    'type',
    'payment',
    'paymentParts',
    'message',
    'invoice',
    'created',
    'payBy',
    'paidAt',
    'confirmByWhileSent',
    'refundBy',
  ],
  logTitle: '订单日志',
};

export default definePage({
  slug: 'app_usedcar-qororder_orderdetail',
  title: '首页',
  workflowStoreOptionsFactory: (vyk: PageProxy<'qororder_orderdetail'>) =>
    orderDetailStore(vyk, { followsDetailLink: true, readsShopConfig: true }),
  Layout: (props) => <OrderDetailScreen {...props} look={look} />,
});
