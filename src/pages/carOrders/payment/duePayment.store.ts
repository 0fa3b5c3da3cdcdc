/*
 * Adapts the general payment store to a single amount owed on a sale or an order. The given `Due`
 * supplies the table, the amount and the paid test, so the fee page and the deposit page share
 * this code. The record is found by the uuid in the page's query, and changes to it go through
 * `save`.
 */
import type { PageProxy } from '../../../runtime/proxy';
import { write } from '../../common/behaviours';
import type { PayableData } from '../../common/orders/orderRecords';
import { paymentStore } from '../../common/orders/payment/payment.store';
import type { DataRecord } from '../../common/records';
import type { Due } from './dues';
import { findByUuid } from './findByUuid';

export const duePaymentStore =
  <Data extends PayableData>(due: Due<Data>) =>
  (vyk: PageProxy<'payment_page' | 'buy_payment'>) => {
    const save = async ({ id }: DataRecord<Data>, formData: object) => {
      const send = () => vyk.app.run(`${due.table}_admin.update`, { id, formData });
      // A null from `write` means not saved; the callers below receive that as false.
      return (await write(vyk, { send, fallback: '操作错误' })) !== null;
    };

    return paymentStore<Data>(vyk, {
      find: () => findByUuid<Data>(vyk, due.table, vyk.query.uuid),
      billOf: (data) => ({
        isSettled: due.isPaid(data),
        isDue: due.isDue(data),
        amount: due.amountOf(data),
        format: 'cnyfloat',
        caption: due.captionOf(data),
      }),
      settleFree: (order) => save(order, due.paidForm),
      beforePay: (order, payment_code) => save(order, { payment_code }),
      leave: () => vyk.navigateBack(),
    });
  };
