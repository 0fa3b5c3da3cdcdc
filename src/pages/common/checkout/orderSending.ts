import type { Filters } from '../../../runtime/backendNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { Success } from '../../../runtime/refusal';
import type { StoreContext } from '../../../runtime/store';
import { write } from '../behaviours';
import { listKwargs, listRecords } from '../records';
import type { CheckoutState } from './checkoutState';
import { recipientOf } from './digestOfShown';

/**
 * The global local that holds the order on its way to the backend, as a promise of its end. Whoever goes back to the
 * cart meanwhile finds lines there that the order then takes along.
 */
export const ORDER_UNDER_WAY = 'qorprod:orderUnderWay';

declare global {
  interface GlobalLocals {
    [ORDER_UNDER_WAY]: Promise<unknown>;
  }
}

const orderOf = (state: CheckoutState) => ({
  message: state.message,
  formData: state.formData,
  totalPrice: state.cartData?.totalPrice,
  use_credit: state.cartData?.useCredit ?? 0,
  ...(state.receipt && { receipt_uuid: state.receipt.uuid }),
  shipment_uuid: state.shipment_uuid,
  couponitem_uuid: state.coupon_item?.uuid ?? null,
  addressbook_uuid: recipientOf(state)?.uuid ?? null,
  is_delivery_datetime: state.is_delivery_datetime,
  delivery_end_datetime: state.delivery_end_datetime,
  delivery_start_datetime: state.delivery_start_datetime,
});

export interface OrderSource {
  /** The backend's class with "get_checkout_data" and "submit". */
  methods: 'qorprod_order' | 'qorkill_event_order';
  /** The type of the orders that it makes. */
  orderType: string;
}

/** Sends the order, and finds one whose answer was lost. */
export function orderSending(vyk: DarurVykProxy, { methods, orderType }: OrderSource) {
  /** What the order comes to that was sent and not answered. */
  let unansweredPrice: number | null = null;

  /** Where the goods have gone with an order that was never answered, that order is what the buyer looks for. */
  async function openLostOrder(): Promise<boolean> {
    if (unansweredPrice === null) return false;
    const filters: Filters = { data__type: orderType, data__price: unansweredPrice };
    const [order] = await listRecords(vyk, 'qororder_user.list', listKwargs({ limit: 1, filters, order_by: ['-id'] }));
    if (order) openPayment(order.uuid);
    return order !== undefined;
  }

  function openPayment(order_uuid: string | undefined) {
    vyk.showToast({ title: '提交成功', icon: 'success', duration: 1500 });
    vyk.app.goToPappUrl('qororder_payment', { order_uuid }, { redirectTo: true });
  }

  /** `own` goes with the order, and `shown` beside it: a backend that doesn't know that takes no notice. */
  async function send(
    { state, commit, dispatch }: StoreContext<CheckoutState, 'init' | 'loadDataRefreshPrice'>,
    own: object,
    shown: string,
  ) {
    unansweredPrice = state.cartData?.totalPrice ?? 0;
    let refusal: string | undefined;
    const sent = write<Success & { order?: { uuid?: string } }>(vyk, {
      loading: {},
      send: () => vyk.app.run(`${methods}.submit`, { ...own, ...orderOf(state) }, { params: { shown } }),
      isDone: ({ order }) => order?.uuid,
      onRefused(message, reply) {
        vyk.alert('提示', message ? vyk.t('提交失败：') + vyk.t(message) : '订单提交失败请重试');
        refusal = reply?.message_data?.type;
      },
      reload: () => dispatch('loadDataRefreshPrice'),
      next: ({ order }) => openPayment(order?.uuid),
    });
    const end = sent.catch(() => {});
    vyk.setGlobalLocals(ORDER_UNDER_WAY, end);
    void end.then(() => vyk.setGlobalLocals(ORDER_UNDER_WAY, undefined));
    await sent;
    unansweredPrice = null;

    // Another phone has changed what this one shows. Points that it has spent come off: no control here does that.
    if (refusal === 'credit_error')
      commit('setState', { 'state.cartData': { ...state.cartData, useCredit: 0 }, 'state.use_credit': undefined });
    if (refusal === 'credit_error' || refusal === 'order_changed') await dispatch('init');
  }

  return { send, openLostOrder };
}
