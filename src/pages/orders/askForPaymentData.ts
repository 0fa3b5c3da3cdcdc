import { settings } from '../../config/settings';
import type { PageProxy } from '../../runtime/proxy';
import type { OrderData } from '../common/orders/orderRecords';
import type { RecordReply } from '../common/records';

interface PaymentData extends RecordReply<OrderData> {
  /** The page of a group buy. */
  related_url?: string | null;
  afterpays?: unknown[];
}

/** Of the order that the route names. */
export const askForPaymentData = (vyk: PageProxy<'qororder_payment' | 'qororder_afterpay'>) =>
  vyk.app.run<PaymentData>('qororder_order.get_payment_data', { uuid: vyk.query.order_uuid || settings.sampleOrder });
