/*
 * Fits an order to the shared payment store by telling it how to find the order, what is owed,
 * where to go afterwards and whether a payment may still begin. The order is fetched anew just
 * before paying, so the deadline is judged on current data and not on what the page loaded
 * earlier.
 */
import { momentOf } from '../../runtime/dateformat';
import type { PageProxy } from '../../runtime/proxy';
import { attempt, isConfirmed, isGranted } from '../common/behaviours';
import { openOrderDetail } from '../common/orders/openOrderDetail';
import { isTimeSet, type OrderData } from '../common/orders/orderRecords';
import { paymentStore } from '../common/orders/payment/payment.store';
import { recordOf } from '../common/records';
import { askForPaymentData } from './askForPaymentData';

declare global {
  interface RouteParams {
    qororder_payment: { order_uuid: string };
  }
}

/** A payment begun later than this before the deadline would arrive for a cancelled order. */
const LEAST_TIME_LEFT = 30_000;

export function orderPaymentStore(vyk: PageProxy<'qororder_payment'>) {
  return paymentStore<OrderData>(vyk, {
    find: async () => recordOf(await askForPaymentData(vyk)),
    billOf: ({ state, price, product_name }) => ({
      isSettled: state !== 'topay',
      isDue: state === 'topay',
      amount: price,
      format: 'cnyint',
      caption: product_name,
    }),
    leave: (order) => openOrderDetail(vyk, order, { redirectTo: true }),

    async beforePay() {
      const reply = await attempt(vyk, () => askForPaymentData(vyk));
      if (!isGranted(vyk, reply)) return false;
      const deadline = recordOf(reply)?.data.pay_end_date;
      // An unset deadline passes before momentOf is asked about it. With 30,000 ms left the
      // payment goes on, with 29,999 it does not.
      if (!isTimeSet(deadline) || momentOf(deadline) - Date.now() >= LEAST_TIME_LEFT) return true;
      // The answer is not used: once the dialog is closed the page goes back, and false keeps the
      // payment from starting.
      await isConfirmed(vyk, '订单即将超时自动取消，请重新下单');
      vyk.navigateBack();
      return false;
    },
  });
}
