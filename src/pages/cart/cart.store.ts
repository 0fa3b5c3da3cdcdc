/*
 * Keeps the cart in step with the backend while the user goes on tapping. A tick or an entered
 * quantity becomes an edit that shows at once over the cart's data, and is sent after the changes
 * before it. After a change the cart is loaded anew, and an edit goes once a load that was begun
 * after its acceptance has come in. The checkout waits until no change is under way. The queue
 * lies in the global locals, so a cart opened later shares it.
 */
import { countEndedLogins } from '../../net/loginEnd';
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
import {
  CART_CHANGE,
  cartChanged,
  linesIn,
  type CartData,
  type CartLine,
  type CartPromotion,
} from '../common/checkout/cartRecords';
import { ORDER_UNDER_WAY } from '../common/checkout/orderSending';
import { accountOf, loadMember, type Member, type MemberAccount } from '../common/records';

/** What was tapped or entered, for one line or for all. */
interface Edit {
  /**
   * Without an id the edit is for all the lines.
   */
  id?: number;
  field: 'selected' | 'product_quantity';
  /**
   * A boolean for `selected`; for a quantity the number, or the text as it was entered.
   */
  value: boolean | number | string;
}

interface CartState extends LoadState {
  isLoad: boolean;
  member: Member | null;
  siteuser: MemberAccount | null;
  cartData: CartData | null;
  triggerRefresh: boolean;
  /** In their order. They show at once, and each until the cart does. */
  edits: Edit[];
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
  edits: [],
  showPromotion: false,
  promotionItems: [],
};

type Context = StoreContext<CartState, 'loadDataRefreshPrice'>;
type LineTap<Value = unknown> = BoundEvent<{ eventData: CartLine }, Value>;
type CartReply = { cartData?: CartData; meta?: { total_count?: number } };

/** A line's data with the edits that the cart doesn't show yet. */
export const dataOf = ({ edits }: CartState, { id, data }: CartLine): CartLine['data'] =>
  edits
    .filter((edit) => edit.id === undefined || edit.id === id)
    .reduce((edited, { field, value }) => ({ ...edited, [field]: value }), data);

/**
 * An empty cart is not fully selected, though `every` would say so of an empty list.
 */
export function isAllSelect(state: CartState): boolean {
  const lines = linesIn(state.cartData?.groupItems);
  return lines.length > 0 && lines.every((line) => dataOf(state, line).selected);
}

export function cartStore(vyk: DarurVykProxy) {
  // Tells the newest load from those it has overtaken; shared by all the loads of this store.
  const newest = createNewest();
  /** Edits that the backend has taken. The cart shows them once it has been asked for anew. */
  const taken = new WeakSet<Edit>();
  /** Changes on their way, each until the cart shows it. */
  const changes = new Set<Promise<unknown>>();

  // Queues one change behind the earlier ones, and reloads the cart through `write`. It ends only
  // after that, so whoever awaits it finds the change settled.
  async function change(
    { dispatch }: Context,
    send: () => Promise<Success | Refusal>,
    onRefused: () => unknown = () => vyk.alert('提示', '保存错误'),
  ) {
    // They arrive in the order of the taps. What still waits when the login ends would change the next person's cart.
    const login = countEndedLogins();
    // Taken from the globals and not from this store, so that two cart pages can't send side by
    // side.
    const earlier = vyk.getGlobalLocals(CART_CHANGE) ?? Promise.resolve();
    // The login is compared when the turn comes, not at the tap. A change of an ended login
    // becomes an empty reply without a request.
    const call = earlier.then(() => (login === countEndedLogins() ? send() : {}));
    // What the next change waits for must not reject, or one failure would stop all those after
    // it. The error still reaches `write` through `call`.
    const end = call.catch(() => {});
    vyk.setGlobalLocals(CART_CHANGE, end);
    const written = write(vyk, { send: () => call, onRefused, reload: () => dispatch('loadDataRefreshPrice') });
    // Registered before the first await, so that a checkout tapped right after the change sees it.
    changes.add(written);
    try {
      await written;
    } finally {
      changes.delete(written);
    }
  }

  // Shows the edit, sends it in its turn, and takes it back if it wasn't accepted. The edit object
  // itself is its identity: `taken` and the filters compare by reference, so never copy it.
  async function edit(context: Context, own: Edit, call: () => Promise<Success | Refusal>) {
    const { state, commit } = context;
    // Only an edit of the same field and the same id overtakes. With 4 and then 5 entered for one
    // line, 4 is overtaken; a tick for all doesn't overtake the tick of a line, since its id is
    // undefined.
    const isOvertaken = () => own !== state.edits.findLast(({ id, field }) => id === own.id && field === own.field);
    commit('setState', { 'state.edits': [...state.edits, own] });
    try {
      await change(context, async () => {
        // Asked at its turn, when later taps are known. An overtaken edit counts as taken without
        // a request, and the next load clears it away.
        const reply = isOvertaken() ? {} : await call();
        if (!isRefusal(reply)) taken.add(own);
        return reply;
      });
    } finally {
      // Reached with an untaken edit after a refusal or an error. Filtering the present list keeps
      // the edits that were added meanwhile.
      if (!taken.has(own)) commit('setState', { 'state.edits': state.edits.filter((other) => other !== own) });
    }
  }

  /** Answers, once no change is under way, whether all of them were made. */
  async function areChangesMade(): Promise<boolean> {
    // Goes round again because a change may have begun while the others were awaited.
    while (changes.size > 0) {
      // A rejected change is treated like a refused one: both give a null, and the answer is
      // false.
      const replies = await Promise.all(changes).catch(() => [null]);
      if (replies.includes(null)) return false;
    }
    return true;
  }

  function showBadge(count = 0) {
    const index = (vyk.getTabBarGroupSlugs() as readonly string[]).indexOf(`app_${vyk.app.getPappSlug()}-qorprod_cart`);
    // The cart isn't one of the tabs, so there is no badge to keep.
    if (index < 0) return;
    if (count === 0) vyk.removeTabBarBadge({ index });
    else vyk.setTabBarBadge({ index, text: String(count) });
  }

  const { onShow, retry } = pageLoad<CartState, 'loadMemberInfo' | 'loadDataRefreshPrice'>(vyk, {
    flag: 'isLoad',
    async load({ state, dispatch }) {
      // Read before the first await, so that an order under way when the page is shown is followed
      // even if the global changes meanwhile.
      const order = vyk.getGlobalLocals(ORDER_UNDER_WAY);
      await dispatch('loadMemberInfo');
      // Loading earlier could bring the cart as it was before a change that is still on its way.
      await cartChanged(vyk);
      if (state.member) await dispatch('loadDataRefreshPrice');
      // Not awaited, so the page is ready without the order. Once that ends, the cart is loaded
      // again, as its lines may have left it.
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
      // Fixed before the request. If 3 was taken by now and 5 is taken while the load is under
      // way, the reply may not know of 5, so only 3 may be dropped.
      const settled = state.edits.filter((edit) => taken.has(edit));
      const reply = await vyk.app.run<CartReply>('qorprod_cart.get_cart_data', { scene: '字符串' }).catch((error) => {
        // What was changed would stand beside the total of before.
        if (isNewest()) commit('setState', { 'state.hasFailed': true });
        throw error;
      });
      // An overtaken reply changes nothing. Its edits stay until the newer load, which counts them
      // as settled too.
      if (!isNewest() || !isGranted(vyk, reply, '操作错误')) return;
      // Cart and edits change in one commit; apart, the old value would show for a moment or an
      // edit would cover the new one.
      commit('setState', {
        'state.cartData': reply.cartData ?? null,
        'state.edits': state.edits.filter((edit) => !settled.includes(edit)),
        'state.hasFailed': false,
      });
      showBadge(reply.meta?.total_count);
    },

    async updateQuantity(context: Context, { context: { eventData: line }, data: value }: LineTap<number | string>) {
      const { is_property, sku, product_uuid__toone: product } = line.data;
      // A line with a property goes by the stock of its sku, others by that of the product. An
      // unknown stock counts as 0.
      const stock = (is_property ? sku?.config?.stock : product?.data?.stock) ?? 0;
      // Ends before an edit is made, so the quantity shown is still the old one.
      if (Number(value) <= 0) return vyk.alert('提示', '数量不能为空');
      const isTooMany = Number(value) > stock;
      if (isTooMany) vyk.showToast({ title: '库存不足', icon: 'none', duration: 1500 });
      // With 20 in stock, 50 becomes 20. With none left it becomes 1, as a quantity of 0 is not
      // sent.
      const quantity = isTooMany ? Math.max(stock, 1) : value;
      await edit(context, { id: line.id, field: 'product_quantity', value: quantity }, () =>
        vyk.app.run('qorprod_cart.update_quantity', { id: line.id, quantity }),
      );
    },

    toggleSelect(context: Context, { context: { eventData: drawn } }: LineTap) {
      const { state } = context;
      // What is drawn may lie behind the cart that has just come.
      const line = linesIn(state.cartData?.groupItems).find(({ id }) => id === drawn.id) ?? drawn;
      // Turns round what is shown, edits included, so a second tap before the first answer goes
      // back to the start.
      const selected = !dataOf(state, line).selected;
      return edit(context, { id: line.id, field: 'selected', value: selected }, () =>
        vyk.app.run('qorprod_cart.update_selected', { id: line.id, selected }),
      );
    },

    toggleAllSelect(context: Context) {
      // One unticked line is enough to make the tap select all; only a fully ticked cart is
      // cleared.
      const selected = !isAllSelect(context.state);
      return edit(context, { field: 'selected', value: selected }, () =>
        vyk.app.run('qorprod_cart.update_selected_all', { selected }),
      );
    },

    // Makes no edit: the line stays in view until the reload brings a cart without it. A refusal
    // has its own words here.
    async deleteProduct(context: Context, { context: { eventData: line } }: LineTap) {
      const tellRefusal = () => vyk.alert('提示', '删除错误');
      if (await isConfirmed(vyk, '是否确认删除？'))
        await change(context, () => vyk.app.run('qorprod_cart.delete', { id: line.id }), tellRefusal);
      else await context.dispatch('loadDataRefreshPrice');
    },

    clickSubmit: onceAtATime(async ({ state }: Context) => {
      // What was not made has been told.
      if (!(await areChangesMade())) return;
      // Ticks are read with the edits over them, since one may have been accepted and not yet be
      // in the cart.
      if (linesIn(state.cartData?.groupItems).some((line) => dataOf(state, line).selected))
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
