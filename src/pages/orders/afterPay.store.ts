/*
 * Holds the order shown after a payment and hands the shared payment watch what it needs: a way to
 * load the order and a test for one that is still unpaid. Each load replaces the order, its link
 * and the afterpays together. The actions that leave the page do so with redirectTo.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { granted } from '../common/behaviours';
import { openOrderDetail } from '../common/orders/openOrderDetail';
import type { Order } from '../common/orders/orderRecords';
import { watchPayment, watchState, type WatchState } from '../common/orders/result/watchPayment';
import { recordOf } from '../common/records';
import { askForPaymentData } from './askForPaymentData';

interface AfterPayState extends WatchState {
  order: Order | null;
  related_url: string | null;
  afterpays: unknown[];
}

declare global {
  interface RouteParams {
    qororder_afterpay: { order_uuid: string };
  }
}

const initialState: AfterPayState = { ...watchState, order: null, related_url: null, afterpays: [] };

/** The rest of a combined payment is no order to the buyer: its parent is. */
function orderToShow(order: Order) {
  const { is_limit_payment_code, parent_order_uuid: uuid, parent_order_uuid__toone: parent } = order.data;
  // With the limit flag true, parent uuid p and a parent paid by MONEY_WXPAY, the result is uuid p
  // with the parent's data. If one of these is missing, the order itself is opened.
  const isRest = is_limit_payment_code && parent?.data?.payment_code === 'MONEY_WXPAY';
  return isRest && uuid ? { uuid, data: parent.data } : order;
}

export const afterPayStore = (vyk: PageProxy<'qororder_afterpay'>) =>
  defineStore(initialState, {
    ...watchPayment<AfterPayState>(vyk, {
      async load({ commit }) {
        const reply = granted(await askForPaymentData(vyk));
        const { related_url = null, afterpays = [] } = reply;
        const order = recordOf(reply);
        commit('setState', { 'state.order': order, 'state.related_url': related_url, 'state.afterpays': afterpays });
      },
      // Before an order has come this compares undefined with topay and gives false, so a missing
      // order does not count as unpaid.
      isUnpaid: ({ order }) => order?.data.state === 'topay',
    }),

    goOrderDetail({ state: { order } }) {
      if (order) openOrderDetail(vyk, orderToShow(order), { redirectTo: true });
    },

    viewLink: ({ state }) => vyk.goToHref(state.related_url ?? '', { redirectTo: true }),

    clickIndex: () => vyk.goToHref('default-home', { redirectTo: true }),
  });

export type AfterPayProps = PageProps<typeof afterPayStore>;
