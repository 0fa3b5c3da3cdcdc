import type { PageProps } from '../../runtime/definePage';
import { unlistedPage } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { Refusal, Success } from '../../runtime/refusal';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import {
  isConfirmed,
  isGranted,
  isRefusal,
  loadState,
  newestOnly,
  onceAtATime,
  pageLoad,
  pullRefreshAt,
  together,
  write,
  type LoadState,
} from '../common/behaviours';
import { createNewest } from '../common/behaviours/running';
import { linesIn, type CartData, type CartLine, type CartPromotion } from '../common/checkout/cartRecords';
import { ORDER_UNDER_WAY } from '../common/checkout/orderSending';
import { accountOf, loadMember, type Member, type MemberAccount } from '../common/records';

interface Entry {
  quantity: number | string;
}

interface CartState extends LoadState {
  isLoad: boolean;
  member: Member | null;
  siteuser: MemberAccount | null;
  cartData: CartData | null;
  triggerRefresh: boolean;
  /** By line, the quantity that was entered last. Its stepper shows it until the cart does, so that typing goes on. */
  entered: Partial<Record<number, Entry>>;
  showPromotion: boolean;
  promotionItems: CartPromotion[];
}

const initialState: CartState = {
  ...loadState,
  isLoad: false,
  member: null,
  siteuser: null,
  cartData: null,
  triggerRefresh: false,
  entered: {},
  showPromotion: false,
  promotionItems: [],
};

type Context = StoreContext<CartState, 'loadDataRefreshPrice'>;
type LineTap<Value = unknown> = BoundEvent<{ eventData: CartLine }, Value>;
type CartReply = { cartData?: CartData; meta?: { total_count?: number } };

export function isAllSelect({ cartData }: CartState): boolean {
  const lines = linesIn(cartData?.groupItems);
  return lines.length > 0 && lines.every(({ data }) => data.selected);
}

export const quantityOf = ({ entered }: CartState, { id, data }: CartLine) =>
  entered[id]?.quantity ?? data.product_quantity;

export function cartStore(vyk: DarurVykProxy) {
  const newest = createNewest();
  /** Entries that the backend has taken. The cart shows them once it has been asked for anew. */
  const taken = new WeakSet<Entry>();
  /** By line, the call with its last quantity. */
  const quantityCalls = new Map<number, Promise<unknown>>();

  /** Changes on their way, each until the cart shows it. */
  const changes = new Set<Promise<unknown>>();

  async function change(
    { dispatch }: Context,
    send: () => Promise<Success | Refusal>,
    onRefused: () => unknown = () => vyk.alert('提示', '保存错误'),
  ) {
    const written = write(vyk, { send, onRefused, reload: () => dispatch('loadDataRefreshPrice') });
    changes.add(written);
    try {
      await written;
    } finally {
      changes.delete(written);
    }
  }

  /** Answers, once no change is under way, whether all of them were made. */
  async function areChangesMade(): Promise<boolean> {
    while (changes.size > 0) {
      const replies = await Promise.all(changes).catch(() => [null]);
      if (replies.includes(null)) return false;
    }
    return true;
  }

  function showBadge(count = 0) {
    const index = (vyk.getTabBarGroupSlugs() as readonly string[]).indexOf(`app_${vyk.app.getPappSlug()}-qorprod_cart`);
    if (index < 0) return;
    if (count === 0) vyk.removeTabBarBadge({ index });
    else vyk.setTabBarBadge({ index, text: String(count) });
  }

  const { onShow, retry } = pageLoad<CartState, 'loadMemberInfo' | 'loadDataRefreshPrice'>(vyk, {
    flag: 'isLoad',
    async load({ state, dispatch }) {
      const order = vyk.getGlobalLocals(ORDER_UNDER_WAY);
      await dispatch('loadMemberInfo');
      if (state.member) await dispatch('loadDataRefreshPrice');
      void order?.then(() => together(dispatch('loadDataRefreshPrice')));
    },
  });

  return defineStore(initialState, {
    onShow,
    retry,
    refresh: pullRefreshAt('triggerRefresh', ({ dispatch }: Context) => dispatch('loadDataRefreshPrice'), { pause: 0 }),

    loadMemberInfo: newestOnly(async ({ commit }: Context) => {
      const member = await loadMember(vyk);
      commit('setState', { 'state.member': member, 'state.siteuser': accountOf(member) });
    }),

    async loadDataRefreshPrice({ state, commit }) {
      const isNewest = newest.start();
      const settled = Object.values(state.entered).filter((entry) => entry && taken.has(entry));
      const reply = await vyk.app.run<CartReply>('qorprod_cart.get_cart_data', { scene: '字符串' }).catch((error) => {
        // Quantities that were changed would stand beside the total of others.
        if (isNewest()) commit('setState', { 'state.hasFailed': true });
        throw error;
      });
      if (!isNewest() || !isGranted(vyk, reply, '操作错误')) return;
      const entered = Object.entries(state.entered).filter(([, entry]) => !settled.includes(entry));
      commit('setState', {
        'state.cartData': reply.cartData ?? null,
        'state.entered': Object.fromEntries(entered),
        'state.hasFailed': false,
      });
      showBadge(reply.meta?.total_count);
    },

    async updateQuantity(context: Context, { context: { eventData: line }, data: value }: LineTap<number | string>) {
      const { is_property, sku, product_uuid__toone: product } = line.data;
      const stock = (is_property ? sku?.config?.stock : product?.data?.stock) ?? 0;
      if (Number(value) <= 0) return vyk.alert('提示', '数量不能为空');
      const isTooMany = Number(value) > stock;
      if (isTooMany) vyk.showToast({ title: '库存不足', icon: 'none', duration: 1500 });
      const entry = { quantity: isTooMany ? Math.max(stock, 1) : value };
      const { state, commit } = context;
      const setEntry = (newest?: Entry) =>
        commit('setState', { 'state.entered': { ...state.entered, [line.id]: newest } });
      const isLast = () => state.entered[line.id] === entry;
      setEntry(entry);

      const earlier = quantityCalls.get(line.id);
      async function send(): Promise<Success | Refusal> {
        if (earlier) {
          // It must not arrive last. Whoever waits for it gives way to a later quantity.
          await earlier;
          if (!isLast()) return {};
        }
        const reply = await vyk.app.run('qorprod_cart.update_quantity', { id: line.id, ...entry });
        if (!isRefusal(reply)) taken.add(entry);
        return reply;
      }
      const call = send();
      quantityCalls.set(
        line.id,
        call.catch(() => {}),
      );
      try {
        await change(context, () => call);
      } finally {
        if (isLast() && !taken.has(entry)) setEntry();
      }
    },

    toggleSelect: (context: Context, { context: { eventData: line } }: LineTap) =>
      change(context, () =>
        vyk.app.run('qorprod_cart.update_selected', { id: line.id, selected: !line.data.selected }),
      ),

    toggleAllSelect: onceAtATime((context: Context) =>
      change(
        context,
        () => vyk.app.run('qorprod_cart.update_selected_all', { selected: !isAllSelect(context.state) }),
        () => context.dispatch('loadDataRefreshPrice'),
      ),
    ),

    async deleteProduct(context: Context, { context: { eventData: line } }: LineTap) {
      const tellRefusal = () => vyk.alert('提示', '删除错误');
      if (await isConfirmed(vyk, '是否确认删除？'))
        await change(context, () => vyk.app.run('qorprod_cart.delete', { id: line.id }), tellRefusal);
      else await context.dispatch('loadDataRefreshPrice');
    },

    clickSubmit: onceAtATime(async ({ state }: Context) => {
      // What was not made has been told.
      if (!(await areChangesMade())) return;
      if (linesIn(state.cartData?.groupItems).some(({ data }) => data.selected))
        vyk.app.goToPappUrl('qorprod_checkout');
      else vyk.alert('提示', '至少选择一件商品才能结算');
    }),

    handleClickItem: (_context, { context: { eventData: line } }: LineTap) =>
      vyk.app.goToPappUrl('qorprod_detail', { uuid: line.data.product_uuid }),

    clickPromotion: (_context, { context: { eventData } }: BoundEvent<{ eventData: CartPromotion }>) =>
      vyk.app.goToPappUrl(unlistedPage('promotiondetail'), { uuid: eventData.uuid }),

    openPromotionPop: ({ commit }, { context: { eventData } }: BoundEvent<{ eventData: CartPromotion[] }>) =>
      commit('setState', { 'state.promotionItems': eventData, 'state.showPromotion': true }),

    closePromotionPop: ({ commit }) => commit('setState', { 'state.showPromotion': false }),

    login: () => vyk.app.wxLogin(),
  });
}

export type CartProps = PageProps<typeof cartStore>;
