/*
 * Holds the checkout's state and the steps from opening the page to sending the order. A show runs
 * init, which loads the choices, then prices the order and fetches the member. A confirmed number
 * of points or another shipment prices it anew. submit first lets such work finish, then checks
 * the input and hands the order to orderSending, so that it rests on the latest figures.
 */
import type { Translate } from '../../../net/translations';
import type { PageProps } from '../../../runtime/definePage';
import { phrase } from '../../../runtime/phrase';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import { onceAtATime, onceUploaded, passesChecks, together, whileLoading, type Check } from '../behaviours';
import { logFailedLoad } from '../behaviours/running';
import { tell } from '../products/tell';
import { loadMember } from '../records';
import { createCheckoutState, hoursAfter, type CheckoutState } from './checkoutState';
import { digestOfShown } from './digestOfShown';
import { orderSending, type OrderSource } from './orderSending';
import { pickedChoices } from './pickedChoices';
import { creditTipsOf, pointsOf } from './points';
import { pricing } from './pricing';

/** What the checkouts of goods and of a flash sale differ in. */
interface CheckoutKind extends OrderSource {
  /** Runs at every show, before the pricing. */
  onShow?: () => void;
  /** Sent with the order; null, once the user was told why, while no order can be sent. */
  orderArguments?: () => object | null;
  onUnload?: (state: CheckoutState) => unknown;
}

type Context = StoreContext<CheckoutState, 'init' | 'loadDataRefreshPrice' | 'closeCreditPop'>;

function checksBeforeOrder({ config, addressbook, formData }: CheckoutState, t: Translate): Check[] {
  const { is_addressbook, is_order_form, order_form } = config?.data ?? {};
  // filter makes a new array, so the reverse below leaves the form in the state as it is.
  const required = (is_order_form && order_form?.fields?.filter((field) => field.required)) || [];
  // The last missing field is the one that is named.
  const answers = required
    .reverse()
    .map(({ key, label }): Check => [formData[key], phrase(t, '选项 ${t1} 必须填写', t(label ?? ''))]);
  return [[!is_addressbook || addressbook, '请选择收货地址'], ...answers];
}

export function checkoutStore(vyk: DarurVykProxy, kind: CheckoutKind) {
  let newestShow: Promise<unknown> = Promise.resolve();
  /** The points that "确定" has taken, until a pricing has applied or refused them. */
  let confirmedPoints: number | null = null;
  const { send, openLostOrder } = orderSending(vyk, kind);
  const { price, isPriced } = pricing(vyk, {
    method: `${kind.methods}.get_checkout_data`,
    // Points just confirmed come first, else those that the last pricing applied, else 0. A typed
    // draft is not looked at.
    pointsFor: ({ cartData }) => confirmedPoints ?? cartData?.useCredit ?? 0,
    leaveEmpty: openLostOrder,
  });

  /** Answers whether the page shows what an order would be sent with. What is under way is waited for. */
  async function isUpToDate({ state, dispatch }: Context): Promise<boolean> {
    await newestShow;
    // init runs once more if loading or pricing has failed. It catches its own errors, so
    // hasFailed tells the outcome.
    if (state.hasFailed || !(await isPriced())) await dispatch('init');
    return !state.hasFailed;
  }

  return defineStore(createCheckoutState(), {
    ...pickedChoices(vyk),
    loadDataRefreshPrice: price,

    onShow({ dispatch }) {
      kind.onShow?.();
      // Kept so that a submit can wait for the newest show.
      newestShow = whileLoading(vyk, () => dispatch('init'));
      return newestShow;
    },

    onUnload: ({ state }) => kind.onUnload?.(state),

    async init({ commit, dispatch }) {
      commit('setState', { 'state.hasFailed': false });
      try {
        // The pricing sends the chosen address along, so the choices have to be in the state
        // before it starts.
        await Promise.all([dispatch('loadCouponData'), dispatch('loadAddress'), dispatch('loadReceipt')]);
        await Promise.all([dispatch('loadDataRefreshPrice'), together(dispatch('loadMemberData'))]);
        commit('setState', { 'state.isLoad': true });
      } catch (error) {
        logFailedLoad(error);
        commit('setState', { 'state.hasFailed': true });
      }
    },

    async loadMemberData({ commit }) {
      commit('setState', { 'state.member': await loadMember(vyk) });
    },

    // A start of 22:30 gives an end of 01:30 on the next day; an end picked earlier is
    // overwritten.
    selectStartTime: ({ state, commit }) =>
      commit('setState', { 'state.delivery_end_datetime': hoursAfter(state.delivery_start_datetime, 3) }),

    openCreditPop: ({ commit }) => commit('setState', { 'state.showCreditPop': true }),

    // Drops the typed draft in favour of the applied points. An applied 0 becomes undefined, which
    // leaves the field empty so that its placeholder shows.
    closeCreditPop: ({ state, commit }) =>
      commit('setState', { 'state.showCreditPop': false, 'state.use_credit': state.cartData?.useCredit || undefined }),

    onCreditChange: onceAtATime(async ({ state, dispatch }: Context) => {
      // Nothing typed is no number, and passes both checks.
      const typed = Number(state.use_credit);
      const least = state.config?.data?.credit_min_exchange ?? 0;
      const { maxCredit } = creditTipsOf(state, vyk.t);
      if (typed < least) return vyk.alert('提示', phrase(vyk.t, '最少需要使用${t1}积分', least));
      if (typed > maxCredit) return vyk.alert('提示', phrase(vyk.t, '最多可使用${t1}积分', maxCredit));
      // Set before the dispatch, since pointsFor reads it for the pricing.
      confirmedPoints = pointsOf(state);
      try {
        await dispatch('loadDataRefreshPrice');
      } finally {
        // Cleared on failure too, or a later pricing would ask for these points again. After a
        // success useCredit carries them on.
        confirmedPoints = null;
      }
      const { useCredit, creditPrice = 0 } = state.cartData ?? {};
      if (useCredit)
        vyk.showToast({ title: phrase(vyk.t, '抵扣${t1}元', creditPrice / 100), icon: 'none', duration: 1500 });
      await dispatch('closeCreditPop');
    }),

    selectAddress: () => vyk.app.goToPappUrl('qoraddress_list', { type: 'select' }),
    goCouponList: () => vyk.app.goToPappUrl('qorcoupon_select', { item_type: 'qorprod' }),
    receiptSelect: () => vyk.app.goToPappUrl('qorpiao_receiptlist', { type: 'select' }),
    // A shipment without detail makes the tap do nothing.
    viewShipDetail: ({ state: { shipment_data } }) => shipment_data.detail && tell(vyk, shipment_data.detail),

    submit: onceUploaded(vyk, async (context: Context) => {
      const { state } = context;
      // This is false before the first load and null when the kind can send nothing; an empty
      // object is truthy and lets the submit go on.
      const own = state.isLoad && (kind.orderArguments ? kind.orderArguments() : {});
      if (!own) return;
      // Taken before the wait, from the goods that the user saw when tapping; a pricing during the
      // wait may bring others.
      const shown = digestOfShown(state);
      if (!(await whileLoading(vyk, () => isUpToDate(context)))) return vyk.alert('提示', '订单提交失败请重试');
      // The goods may be gone, and whoever has left meanwhile no longer wants them.
      if (
        !vyk.isFocused() ||
        !state.cartData?.groupItems?.length ||
        !passesChecks(vyk, checksBeforeOrder(state, vyk.t))
      )
        return;
      await send(context, own, shown);
    }),
  });
}

export type CheckoutProps = PageProps<(vyk: DarurVykProxy) => ReturnType<typeof checkoutStore>>;
