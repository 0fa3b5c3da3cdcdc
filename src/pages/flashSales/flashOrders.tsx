/*
 * Registers the page of a user's flash sale orders by joining the shared order list screen to the
 * shared store, which is created with 'qorkill'.
 */
import { definePage } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { orderListStore } from '../common/orders/list/orderList.store';
import { OrderListScreen } from '../common/orders/list/OrderListScreen';

declare global {
  interface RouteParams {
    /** The tab to open with. */
    qorkill_myseckill: { state: string };
  }
}

export default definePage({
  slug: 'app_usedcar-qorkill_myseckill',
  title: '我的秒杀',
  template: 803534,
  // The wrapper exists to pass that second argument along with the proxy.
  workflowStoreOptionsFactory: (vyk: PageProxy<'qorkill_myseckill'>) => orderListStore(vyk, 'qorkill'),
  Layout: (props) => <OrderListScreen {...props} title="我的秒杀" />,
});
