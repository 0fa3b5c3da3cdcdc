import type { PageProps } from '../../runtime/definePage';
import type { MethodName } from '../../runtime/backendNames';
import { unlistedPage } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import {
  isConfirmed,
  isGranted,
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

interface CartState extends LoadState {
  isLoad: boolean;
  member: Member | null;
  siteuser: MemberAccount | null;
  cartData: CartData | null;
  triggerRefresh: boolean;
  /** A quantity on its way to the backend. Its stepper shows it meanwhile, so that typing goes on. */
  entered: { id: number; quantity: number | string } | null;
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
  entered: null,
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
  entered?.id === id ? entered.quantity : data.product_quantity;

export function cartStore(vyk: DarurVykProxy) {
  const newest = createNewest();
  const entries = createNewest();

  /** Changes on their way, each until the cart shows it. */
  const changes = new Set<Promise<unknown>>();

  async function change(
    { dispatch }: Context,
    method: MethodName,
    kwargs: Record<string, unknown>,
    onRefused: () => unknown = () => vyk.alert('提示', '保存错误'),
  ) {
    const send = () => vyk.app.run(method, kwargs);
    const written = write(vyk, { send, onRefused, reload: () => dispatch('loadDataRefreshPrice') });
    changes.add(written);
    try {
      await written;
    } finally {
      changes.delete(written);
    }
  }

  /** Answers, once no change is under way, whether all of them were made. */
  const areChangesMade = () =>
    Promise.all(changes).then(
      (replies) => !replies.includes(null),
      () => false,
    );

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

    async loadDataRefreshPrice({ commit }) {
      const isNewest = newest.start();
      const reply = await vyk.app.run<CartReply>('qorprod_cart.get_cart_data', { scene: '字符串' });
      if (!isNewest() || !isGranted(vyk, reply, '操作错误')) return;
      commit('setState', { 'state.cartData': reply.cartData ?? null });
      showBadge(reply.meta?.total_count);
    },

    async updateQuantity(context: Context, { context: { eventData: line }, data: value }: LineTap<number | string>) {
      const { is_property, sku, product_uuid__toone: product } = line.data;
      const stock = (is_property ? sku?.config?.stock : product?.data?.stock) ?? 0;
      if (Number(value) <= 0) return vyk.alert('提示', '数量不能为空');
      const isTooMany = Number(value) > stock;
      if (isTooMany) vyk.showToast({ title: '库存不足', icon: 'none', duration: 1500 });
      const entered = { id: line.id, quantity: isTooMany ? Math.max(stock, 1) : value };
      const isLastEntry = entries.start();
      context.commit('setState', { 'state.entered': entered });
      try {
        await change(context, 'qorprod_cart.update_quantity', entered);
      } finally {
        if (isLastEntry()) context.commit('setState', { 'state.entered': null });
      }
    },

    toggleSelect: (context: Context, { context: { eventData: line } }: LineTap) =>
      change(context, 'qorprod_cart.update_selected', { id: line.id, selected: !line.data.selected }),

    toggleAllSelect: onceAtATime((context: Context) =>
      change(context, 'qorprod_cart.update_selected_all', { selected: !isAllSelect(context.state) }, () =>
        context.dispatch('loadDataRefreshPrice'),
      ),
    ),

    async deleteProduct(context: Context, { context: { eventData: line } }: LineTap) {
      const tellRefusal = () => vyk.alert('提示', '删除错误');
      if (await isConfirmed(vyk, '是否确认删除？'))
        await change(context, 'qorprod_cart.delete', { id: line.id }, tellRefusal);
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
