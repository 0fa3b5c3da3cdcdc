/*
 * Loads the record that was paid for and judges whether its payment has arrived. `watchPayment`
 * supplies the watching and is given `load` and `isUnpaid`; `load` writes the verdict into the
 * state, and `isUnpaid` reads it from there. The `Due` decides which table is read and which list
 * the user can go on to.
 */
import type { PageProps } from '../../../runtime/definePage';
import type { PageProxy } from '../../../runtime/proxy';
import { defineStore } from '../../../runtime/store';
import type { PayableData } from '../../common/orders/orderRecords';
import { watchPayment, watchState, type WatchState } from '../../common/orders/result/watchPayment';
import type { DataRecord } from '../../common/records';
import type { Due } from './dues';
import { findByUuid } from './findByUuid';

interface ResultState extends WatchState {
  order: DataRecord<PayableData> | null;
  amount: number;
  /** Null for a deposit that was refunded. */
  verdict: 'paid' | 'unpaid' | null;
}

const initialState: ResultState = { ...watchState, order: null, amount: 0, verdict: null };

export const dueResultStore =
  <Data extends PayableData>(due: Due<Data>) =>
  (vyk: PageProxy<'payment_result' | 'buy_result'>) => {
    // A record can be neither paid nor unpaid: a deposit of type key_2 fails both tests and gives
    // null, and so does a sale whose `pay_service_fee` is not set.
    function verdictOn(data: Data): ResultState['verdict'] {
      if (due.isPaid(data)) return 'paid';
      return due.isUnpaid(data) ? 'unpaid' : null;
    }

    return defineStore(initialState, {
      ...watchPayment<ResultState>(vyk, {
        async load({ commit }) {
          const order = await findByUuid<Data>(vyk, due.table, vyk.query.uuid);
          const data = order?.data;
          // All three fields are set together, so a record that is not found also clears the
          // amount and the verdict.
          commit('setState', {
            'state.order': order,
            'state.amount': (data && due.amountOf(data)) ?? 0,
            'state.verdict': data ? verdictOn(data) : null,
          });
        },
        // A null verdict does not count as unpaid.
        isUnpaid: ({ verdict }) => verdict === 'unpaid',
      }),
      goOrderDetail: () => vyk.app.goToPappUrl(due.listPage, {}, { redirectTo: false }),
      clickIndex: () => vyk.app.goToPappUrl('page1', {}, { redirectTo: false }),
    });
  };

export type DueResultProps = PageProps<ReturnType<typeof dueResultStore>>;
