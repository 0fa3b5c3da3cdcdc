/*
 * Runs the top-up page: it loads the member, the products and the settings, keeps the chosen
 * product or the typed amount, and submits one of them. A typed amount takes precedence over a
 * product, so choosing a product clears it. An amount that equals a product's price is turned into
 * that product first, and the user has to tap again. Both kinds of order go through one helper
 * that confirms, sends and moves on to the payment page.
 */
import type { Translate } from '../../net/translations';
import type { PageProps } from '../../runtime/definePage';
import type { MethodName } from '../../runtime/backendNames';
import { phrase } from '../../runtime/phrase';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Success } from '../../runtime/refusal';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { granted, type LoadState, loadState, onceAtATime, pageLoad, together, write } from '../common/behaviours';
import { loadUserInfo, type MemberState } from '../common/ledger';
import { listRecords, type DataRecord } from '../common/records';

/** Price and gift are in fen. */
export type TopUp = DataRecord<{ price?: number; credit_price?: number | null }>;

type Config = { data?: { qorcharge_is_open_initiatecharge?: boolean } } | null;

interface TopUpState extends LoadState, MemberState {
  ready: boolean;
  config: Config;
  items: TopUp[];
  activeItem: TopUp | null;
  /** The free amount in yuan, as its field gives it. */
  charge: number | string | null;
}

const initialState: TopUpState = {
  ...loadState,
  ready: false,
  member: null,
  config: null,
  items: [],
  activeItem: null,
  charge: null,
};

type Context = StoreContext<TopUpState>;

/**
 * Fen become yuan: a price of 1990 with a gift of 250 asks about 19.9 yuan with 2.5 as a gift.
 * Without a gift, or with a gift of 0, the second slot stays empty.
 */
function questionFor({ data: { price = 0, credit_price } }: TopUp, t: Translate): string {
  const gift = credit_price ? phrase(t, '(赠送 ${t1} 元)', credit_price / 100) : '';
  return phrase(t, '是否确定充值 ${t1} 元${t2}？', price / 100, gift);
}

/** 19.9 times 100 is not quite 1990; 19.901 is another amount. */
const costs = (yuan: number) => (product: TopUp) => Math.abs(yuan * 100 - (product.data.price ?? 0)) < 1e-6;

export function topUpStore(vyk: DarurVykProxy) {
  // Shared by both ways to order. A reply counts as done only if it names an order, because the
  // payment page is opened with that uuid.
  const order = (confirm: string, method: MethodName, kwargs: Record<string, unknown>, fallback?: string) =>
    write<Success & { order?: { uuid?: string } }>(vyk, {
      confirm,
      loading: {},
      send: () => vyk.app.run(method, kwargs),
      isDone: (reply) => reply.order?.uuid,
      fallback,
      success: '订单提交成功',
      // Takes the place of this page, so the way back from the payment doesn't lead to the form
      // again.
      next: (reply) => vyk.app.goToPappUrl('qororder_payment', { order_uuid: reply.order?.uuid }, { redirectTo: true }),
    });

  // Written as `!(yuan > 0)` because NaN must be refused as well, and `yuan <= 0` would let it
  // through. On a match with a product nothing is sent: the product is selected, and the next tap
  // asks its own question, gift included. The question quotes the amount as typed, while the
  // request carries the number.
  function submitFreeAmount({ state: { charge, items }, commit }: Context) {
    const yuan = Number(charge);
    if (!(yuan > 0)) return vyk.alert('提示', '充值金额必须大于0');
    const product = items.find(costs(yuan));
    if (product) return commit('setState', { 'state.charge': null, 'state.activeItem': product });
    return order(
      phrase(vyk.t, '是否确定充值 ${t1}', charge),
      'qorcharge_user.submit_initiatecharge',
      { charge: yuan },
      '操作错误(action88)',
    );
  }

  async function loadRechargeData({ state, commit }: Context) {
    const kwargs = { limit: 100, offset: 0, filters: {} };
    const products = await listRecords<TopUp['data']>(vyk, 'qorcharge_product_web.list', kwargs);
    // Products without a positive price are not offered.
    const items = products.filter(({ data }) => (data.price ?? 0) > 0);
    const { activeItem } = state;
    // Whoever has turned to the free amount has no product chosen, and a later show chooses none.
    const isFree = state.items.length > 0 && !activeItem;
    // Matched by id, as a reload brings new objects; the state thus gets the fresh record. If the
    // chosen product is gone the first one takes its place, and with no products it is null. On
    // the first load `items` is still empty, so the first product is preselected.
    const chosen = items.find(({ id }) => id === activeItem?.id) ?? items[0] ?? null;
    commit('setState', { 'state.items': items, 'state.activeItem': isFree ? null : chosen });
  }

  const { onShow, retry } = pageLoad<TopUpState, 'loadUserInfo' | 'loadConfig'>(vyk, {
    flag: 'ready',
    needsLogin: true,
    async load(context) {
      // One can top up without the balance and the free amount, so those may fail alone.
      await Promise.all([together(context.dispatch('loadUserInfo')), loadRechargeData(context)]);
      // Asked for after the two above; if that pair rejects, this line isn't reached.
      await together(context.dispatch('loadConfig'));
    },
  });

  return defineStore(initialState, {
    onShow,
    retry,
    loadUserInfo: loadUserInfo(vyk),

    async loadConfig({ commit }) {
      commit('setState', { 'state.config': granted(await vyk.app.run<Config>('qorcharge_qorconf.get', {})) });
    },

    // The typed amount has to go, since submitOrder looks at it first and would ignore the
    // product.
    selectItem: ({ commit }, { context: { eventData } }: BoundEvent<{ eventData: TopUp }>) =>
      commit('setState', { 'state.activeItem': eventData, 'state.charge': null }),

    // Drops the product but keeps what was typed. With an empty field a submit then asks for an
    // amount instead of ordering the product chosen before.
    charge: ({ commit }) => commit('setState', { 'state.activeItem': null }),

    submitOrder: onceAtATime(async (context: Context) => {
      // Null, '' and the number 0 count as nothing typed and leave the order to the product. The
      // string '0' is truthy, goes to submitFreeAmount and is refused there.
      const { charge, activeItem } = context.state;
      if (charge) return submitFreeAmount(context);
      if (!activeItem) return vyk.alert('提示', '请输入充值金额');
      return order(questionFor(activeItem, vyk.t), 'qorcharge_user.submit_charge', {
        charge_product_uuid: activeItem.uuid,
      });
    }),
  });
}

export type TopUpProps = PageProps<typeof topUpStore>;
