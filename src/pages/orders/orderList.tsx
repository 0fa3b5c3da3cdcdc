/*
 * Registers the order list page, whose work is done by the shared list store and screen; the page
 * itself adds its slug, title, template and the type of its route parameter.
 */
import { definePage } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { orderListStore } from '../common/orders/list/orderList.store';
import { OrderListScreen } from '../common/orders/list/OrderListScreen';

declare global {
  interface RouteParams {
    /** The tab to open with. */
    qororder_orderlist: { state: string };
  }
}

export default definePage({
  slug: 'app_usedcar-qororder_orderlist',
  title: '订单列表',
  template: 602885,
  workflowStoreOptionsFactory: (vyk: PageProxy<'qororder_orderlist'>) => orderListStore(vyk),
  Layout: (props) => <OrderListScreen {...props} title="订单列表" />,
});
