import { deliveryCaption } from '../../products/merchant';
import type { OrderData } from '../orderRecords';
import type { OrderDetailLook } from './OrderDetailLook';

/** What the details of top-ups and of flash sales have in common. */
export const tapToCopy = {
  copyBy: 'tap',
  copyAddress: ({ name = '', mobile = '', address = '', detail = '' }) => ({
    eventData: `${name}\n${mobile}\n${address}${detail}`,
    eventData2: '收货地址复制成功',
  }),
  copyParcel: ({ express_no = '' }) => ({ eventData: express_no, eventData2: '快递号复制成功' }),
  lineTags: (store) => [deliveryCaption(store) || undefined, store.name],
} satisfies Partial<OrderDetailLook>;

/** Whether those details name a store above the goods. */
export const isOfOneStore = ({ store_order_type: kind, type }: OrderData) =>
  kind === 'store' || (kind === 'default' && type === 'product');
