import { momentOf } from '../../runtime/dateformat';
import type { PageProxy } from '../../runtime/proxy';
import { attempt, isConfirmed } from '../common/behaviours';
import { openOrderDetail } from '../common/orders/openOrderDetail';
import { isTimeSet, type OrderData } from '../common/orders/orderRecords';
import { paymentStore } from '../common/orders/payment/payment.store';
import { loadPaymentData } from './loadPaymentData';

declare global {
  interface RouteParams {
    qororder_payment: { order_uuid: string };
  }
}

/** A payment begun later than this before the deadline would arrive for a cancelled order. */
const LEAST_TIME_LEFT = 30_000;

export function orderPaymentStore(vyk: PageProxy<'qororder_payment'>) {
  const find = async () => (await loadPaymentData(vyk))?.object ?? null;

  return paymentStore<OrderData>(vyk, {
    find,
    billOf: ({ state, price, product_name }) => ({
      isSettled: state !== 'topay',
      isDue: state === 'topay',
      amount: price,
      format: 'cnyint',
      caption: product_name,
    }),
    leave: (order) => openOrderDetail(vyk, order, { redirectTo: true }),

    async beforePay() {
      const fresh = await attempt(vyk, find);
      if (!fresh) return false;
      const deadline = fresh.data.pay_end_date;
      if (!isTimeSet(deadline) || momentOf(deadline) - Date.now() >= LEAST_TIME_LEFT) return true;
      await isConfirmed(vyk, '订单即将超时自动取消，请重新下单');
      vyk.navigateBack();
      return false;
    },
  });
}
