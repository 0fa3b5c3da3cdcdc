/*
 * Loads an order with its parcels and payment captions for a detail page, and carries out the
 * buyer's actions on it. Showing the page stores the uuid and then dispatches `init`, which starts
 * the loads; the order and the parcels are both looked up by that uuid. Paying, cancelling and
 * confirming work on `state.item`, so they rely on `loadItem` having stored it. Cancelling and
 * confirming reload the order afterwards but leave the parcels as they are.
 */
import { settings } from '../../../../config/settings';
import type { Outcome } from '../../../../net/api';
import { toTimeText } from '../../../../runtime/dateformat';
import type { PageProps } from '../../../../runtime/definePage';
import { phrase } from '../../../../runtime/phrase';
import type { DarurVykProxy } from '../../../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../../../runtime/store';
import { goToHref } from '../../account/goToHref';
import {
  attempt,
  existing,
  failureOf,
  isConfirmed,
  isRefusal,
  loadState,
  newestOnly,
  onceAtATime,
  pullRefresh,
  readPappEntry,
  together,
  whileLoading,
  write,
  type LoadState,
} from '../../behaviours';
import { recordOf, type RecordReply } from '../../records';
import { loadParcels } from '../loadParcels';
import { openOrderDetail } from '../openOrderDetail';
import type { Order, OrderData, Parcel } from '../orderRecords';
import { paymentApps } from '../payment/paymentApps';

interface OrderDetailOptions {
  /**
   * When set, a login that does not succeed ends onShow before anything is loaded.
   */
  needsLogin?: boolean;
  /** Hands an order on to the detail page of its kind. Those pages must not: they would replace themselves for ever. */
  followsDetailLink?: boolean;
  /**
   * Without it `state.config` stays null.
   */
  readsShopConfig?: boolean;
}

interface OrderDetailState extends LoadState {
  uuid: string | null;
  item: Order | null;
  config: Outcome | null;
  paymentCodeMap: Record<string, string>;
  /** Each with its trace newest first. */
  deliveryList: Parcel[];
  deliveryDefault: Parcel | null;
  show_all: boolean;
  now: string | null;
}

/**
 * The payment captions here stand until loadConfig replaces the map. On a shared code the later
 * entry wins: BANK, MONEY and SPLIT override `paymentApps`, which in turn overrides CODPAY.
 */
const initialState: OrderDetailState = {
  ...loadState,
  uuid: null,
  item: null,
  config: null,
  paymentCodeMap: {
    CODPAY: '货到付款',
    ...Object.fromEntries(Object.entries(paymentApps).map(([code, { caption }]) => [code, caption])),
    BANK: '银行转账',
    MONEY: '余额支付',
    SPLIT: '分批支付',
  },
  deliveryList: [],
  deliveryDefault: null,
  show_all: false,
  now: null,
};

const PAYMENT_CAPTIONS = 'dataset.table.choices_map.qororder_payment.code';

type Context<Name extends string = never> = StoreContext<OrderDetailState, Name>;
type Copy = BoundEvent<{ eventData: string; eventData2?: string }>;

/**
 * Copies the trace before turning it round, since reverse() works in place and would change the
 * loaded record. A trace of [a, b, c] becomes [c, b, a], and a missing one becomes an empty list.
 */
const newestFirst = (parcel: Parcel): Parcel => ({
  ...parcel,
  data: { ...parcel.data, trace_data: { trace: [...(parcel.data.trace_data?.trace ?? [])].reverse() } },
});

export function orderDetailStore(vyk: DarurVykProxy & { query: { uuid?: string } }, options: OrderDetailOptions) {
  // Builds the `next` step of a write. The reload waits until the message has been answered, and
  // the answer itself is ignored because the action has already been done.
  const tellAndReload =
    (text: string, { dispatch }: Context<'loadItem'>) =>
    async () => {
      await isConfirmed(vyk, text);
      await dispatch('loadItem');
    };

  return defineStore(initialState, {
    async onShow({ commit, dispatch }) {
      // Stopping here on the first show leaves the uuid null, and handlePullRefresh then loads
      // nothing either.
      if (options.needsLogin && !(await vyk.app.wxLogin())) return;
      // This must come before `init`, whose loads read the uuid from the state. An empty uuid in
      // the query falls back to the sample order just as a missing one does.
      commit('setState', { 'state.now': toTimeText(), 'state.uuid': vyk.query.uuid || settings.sampleOrder });
      await whileLoading(vyk, () => dispatch('init'));
    },

    init: ({ dispatch }) => together(dispatch('loadConfig'), dispatch('loadItem'), dispatch('loadDeliveryList')),

    handlePullRefresh: pullRefresh(async ({ state, dispatch }: Context<'init'>) => state.uuid && dispatch('init'), {
      pause: 0,
    }),

    loadItem: newestOnly(async ({ state, commit }: Context) => {
      // Clears the mark of an earlier failure, so that a new attempt does not start out as failed.
      commit('setState', { 'state.hasFailed': false });
      try {
        const reply = await vyk.app.run<RecordReply<OrderData>>('qororder_user.detail', { uuid: state.uuid });
        // A refusal is told but does not end the load; the steps below still run on whatever
        // recordOf finds in the reply.
        if (isRefusal(reply)) vyk.alert('提示', '加载错误！');
        const order = recordOf(reply);
        // An order that names its own detail page replaces this one and is not stored. With the
        // link 'own' and uuid 'o' the page opened is 'own?uuid=o'.
        if (options.followsDetailLink && order?.data.vykhref_orderdetail)
          openOrderDetail(vyk, order, { redirectTo: true });
        else commit('setState', { 'state.item': order });
        // Checked after the commit, so a load that finds no order has by then already taken the
        // earlier one out of the state.
        existing(order, '订单不存在');
      } catch (error) {
        commit('setState', { 'state.hasFailed': failureOf(error) });
        // Thrown on so that whoever waits for this load, such as whileLoading in onShow, learns of
        // the failure too.
        throw error;
      }
    }),

    async loadConfig({ state, commit }) {
      // Awaited before the captions are read, so if this call rejects, the captions stay as they
      // were.
      if (options.readsShopConfig) commit('setState', { 'state.config': await vyk.app.run('qororder_config.get', {}) });
      commit('setState', { 'state.paymentCodeMap': await readPappEntry(vyk, PAYMENT_CAPTIONS, state.paymentCodeMap) });
    },

    loadDeliveryList: newestOnly(async ({ state, commit }: Context) => {
      const parcels = (await loadParcels(vyk, state.uuid)).map(newestFirst);
      // Takes the first parcel of the order's own shipment, or null if there is none. Returns and
      // resends are found only in `deliveryList`.
      const own = parcels.find(({ data }) => data.type === 'default') ?? null;
      commit('setState', { 'state.deliveryList': parcels, 'state.deliveryDefault': own });
    }),

    goPay: onceAtATime(async ({ state: { item } }: Context) => {
      let order_uuid = item?.uuid;
      // For this code the order on the page is the parent of a combined payment, and what gets
      // paid is its child order. The child's uuid therefore replaces the parent's, and without a
      // child the payment page is not opened.
      if (item?.data.payment_code === 'MONEY_WXPAY') {
        const kwargs = { parent_order_uuid: item.uuid };
        const reply = await attempt(vyk, () =>
          vyk.app.run<RecordReply<OrderData>>('qororder_user.get_topay_child_order', kwargs),
        );
        if (isRefusal(reply) || !reply.object) return vyk.alert('提示', '订单无需支付，请刷新页面');
        order_uuid = reply.object.uuid;
      }
      vyk.app.goToPappUrl('qororder_payment', { order_uuid });
    }),

    cancelOrder: onceAtATime((context: Context<'loadItem'>) =>
      write(vyk, {
        confirm: '是否确定取消订单？',
        send: () => vyk.app.run('qororder_user.create_action_user_cancel', { order_uuid: context.state.item?.uuid }),
        // The empty default lets a refusal without a reason read '取消失败！' alone; with the reason
        // '已付款' it reads '取消失败！已付款'. The quotes are plain ones, so `${t1}` reaches `phrase` as a
        // placeholder.
        onRefused: (message = '') => vyk.alert('提示', phrase(vyk.t, '取消失败！${t1}', vyk.t(message))),
        reload: () => context.dispatch('loadItem'),
        next: tellAndReload('订单取消成功！', context),
      }),
    ),

    confirmOrder: onceAtATime((context: Context<'loadItem'>) =>
      write(vyk, {
        confirm: '是否确认收货？',
        send: () => vyk.app.run('qororder_user.create_action_user_success', { order_uuid: context.state.item?.uuid }),
        fallback: '操作错误！',
        reload: () => context.dispatch('loadItem'),
        next: tellAndReload('确认成功！', context),
      }),
    ),

    handleCopy: onceAtATime(async (_context: Context, { context: { eventData, eventData2 } }: Copy) => {
      const answer = await vyk.setClipboardData({ data: eventData });
      // Only this exact message counts as success. The caller's own text, such as '快递号复制成功' from
      // tapToCopy, is then preferred to the general one, and a failure ignores it.
      const title = answer?.errMsg === 'setClipboardData:ok' ? eventData2 || '复制成功' : '复制失败';
      vyk.showToast({ title, icon: 'none', duration: 1500 });
    }),

    goToHref: goToHref(vyk),

    gotoReceiptList: ({ state }) => vyk.app.goToPappUrl('qorpiao_itemlist', { order_uuid: state.item?.uuid }),

    toggleExpress: ({ state, commit }) => commit('setState', { 'state.show_all': !state.show_all }),

    back: () => vyk.navigateBack(),
  });
}

export type OrderDetailProps = PageProps<(vyk: DarurVykProxy) => ReturnType<typeof orderDetailStore>>;
