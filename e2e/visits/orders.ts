/*
 * Opens the order and refund pages on the visitor's own records, picked by state.
 */
import type { Visit, Visits } from '../visit.ts';

type Params = NonNullable<Visit['params']>;

/**
 * The name is the parameter the page reads: order('uuid', { state: 'topay' }) gives { uuid: ... }.
 * The filters are spread last, so they could replace the type.
 */
const order =
  (name: string, filters: object): Params =>
  ({ first, me }) => ({ [name]: first('qororder_order', { siteuser_id: me, type: 'product', ...filters }).uuid });

/**
 * Finds a refund but passes on the uuid of the order item it belongs to.
 */
const request =
  (filters: object): Params =>
  ({ first, me }) => ({
    orderitem_uuid: first('qororder_refund', { siteuser_id: me, ...filters }).data.orderitem_uuid,
  });

export default {
  'app_usedcar-qororder_payment': { params: order('order_uuid', { state: 'topay', product_quantitys: 12 }) },
  'app_usedcar-qororder_afterpay': { params: order('order_uuid', { state: 'tosend' }) },
  'app_usedcar-qororder_orderdetail': [
    { name: 'unpaid', params: order('uuid', { state: 'topay' }) },
    { name: 'shipped', params: order('uuid', { state: 'send', product_quantitys: 3 }) },
  ],
  'app_usedcar-qororder_refunddetail': { params: request({ type: 'exchange', state: 'done' }) },
  'app_usedcar-qororder_refunddelivery': { params: request({ state: 'doing' }) },
} satisfies Visits;
