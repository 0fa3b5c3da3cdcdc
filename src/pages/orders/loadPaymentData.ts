import { settings } from '../../config/settings';
import type { PageProxy } from '../../runtime/proxy';
import { isRefusal } from '../common/behaviours';
import type { OrderData } from '../common/orders/orderRecords';
import { recordOf, type RecordReply } from '../common/records';

interface PaymentData extends RecordReply<OrderData> {
  /** The page of a group buy. */
  related_url?: string | null;
  afterpays?: unknown[];
}

/** Of the order that the route names; null when the backend refuses. */
export async function loadPaymentData(vyk: PageProxy<'qororder_payment' | 'qororder_afterpay'>) {
  const uuid = vyk.query.order_uuid || settings.sampleOrder;
  const reply = await vyk.app.run<PaymentData>('qororder_order.get_payment_data', { uuid });
  return isRefusal(reply) ? null : { ...reply, object: recordOf(reply) };
}
