/*
 * Runs a product's page: it loads the product with its store, cart count, reviews and star, and
 * handles starring and buying. At init the old choice is dropped and the names in loads are
 * dispatched together; the store can't be one of them, because its uuid is only known once the
 * product has arrived. Buying takes two steps that share the state: a button opens the popup and
 * notes the buyType, and buyConfirm later reads it to pick the backend method. Replies that may
 * come late are checked against the current product or wrapped in newestOnly.
 */
import { settings } from '../../../config/settings';
import type { PageProps } from '../../../runtime/definePage';
import type { PageProxy } from '../../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../../runtime/store';
import { granted, isRefusal, newestOnly, onceAtATime, together, write } from '../../common/behaviours';
import { cartChanged } from '../../common/checkout/cartRecords';
import type { Merchant } from '../../common/products/merchant';
import type { CouponActivity, MemberBenefit, Product } from '../../common/products/product';
import {
  dropChoice,
  loadItem,
  mayConfirm,
  productPageActions,
  productPageState,
  type ProductPageState,
} from '../../common/products/productPage';
import { tell } from '../../common/products/tell';
import { reviewsOfProduct } from '../../common/reviews/review';
import { findStore, HANDED_STORES } from '../findStore';
import { MALL_CONFIG } from '../mallConfig';

declare global {
  interface RouteParams {
    qorprod_detail: { uuid: string };
  }
}

type BuyType = 'cart' | 'buy';

interface ProductDetailState extends ProductPageState {
  cartDataMeta: { total_count?: number };
  /** What the popup's "确定" does. */
  buyType: BuyType | null;
  /**
   * Null until the store has been found, and for a product that names no store.
   */
  storeObject: Merchant | null;
  isStar: boolean;
}

const initialState: ProductDetailState = {
  ...productPageState,
  cartDataMeta: {},
  buyType: null,
  storeObject: null,
  isStar: false,
};

/**
 * The tuple is const so that Context can take its names as action names. A name added here is also
 * dispatched by init. Those not defined below, loadConfig and loadMemberInfo, come from
 * productPageActions.
 */
const loads = ['loadProduct', 'loadConfig', 'loadMemberInfo', 'loadRedDot', 'loadReview', 'loadIsStar'] as const;

type Context = StoreContext<
  ProductDetailState,
  (typeof loads)[number] | 'init' | 'loadStoreProject' | 'closeSelectPopup'
>;

const ITEM_TYPE = 'qorprod_product';

export const productDetailStore = (vyk: PageProxy<'qorprod_detail'>) => {
  // An empty uuid falls back to the sample product as a missing one does, because of the ||.
  const productUuid = () => vyk.query.uuid || settings.sampleProduct;

  // Makes the action of a buy button. The popup opens only after a login, and buyType is set in
  // the same commit, so the popup doesn't show with the choice of an earlier tap.
  const openPopup = (buyType: BuyType) =>
    onceAtATime(async ({ commit }: Context) => {
      if (await vyk.app.wxLogin()) commit('setState', { 'state.showSelect': true, 'state.buyType': buyType });
    });

  return defineStore(initialState, {
    ...productPageActions(vyk, { page: 'qorprod_detail', configMethod: MALL_CONFIG }),

    init(context: Context) {
      dropChoice(context);
      return together(...loads.map((load) => context.dispatch(load)));
    },

    loadProduct: newestOnly(async (context: Context) => {
      const { state, commit, dispatch } = context;
      const uuid = productUuid();
      // When the page turns to another product, the old item, store and star go before the
      // request, so they don't stand under the new uuid while it loads. A reload of the same
      // product keeps them on screen.
      if (state.item && state.item.uuid !== uuid) {
        commit('setState', { 'state.item': null, 'state.storeObject': null, 'state.isStar': false });
      }
      const request = () => vyk.app.run<{ object?: Product }>('qorprod_product_web.detail', { uuid });
      if (await loadItem(vyk, context, request)) await dispatch('loadStoreProject');
    }),

    async loadStoreProject({ state, commit }) {
      const uuid = state.item?.data.store_uuid;
      // Drops the store of an earlier product at once. For a product of the same store nothing is
      // cleared, so its card stays while the store is asked for again.
      if (uuid !== state.storeObject?.uuid) commit('setState', { 'state.storeObject': null });
      if (!uuid) return;
      const stores = await findStore(vyk, uuid);
      // The item may have changed during the wait. If it went from store A to store B, the reply
      // for A ends here and can't replace B.
      if (uuid !== state.item?.data.store_uuid) return;
      // The whole list is handed over, even when it is empty; the page's own state takes its first
      // entry or null.
      vyk.setGlobalLocals(HANDED_STORES, stores);
      commit('setState', { 'state.storeObject': stores[0] ?? null });
    },

    loadRedDot: newestOnly(async ({ commit }: Context) => {
      const reply = await vyk.app.run<{ meta?: { total_count?: number } }>('qorprod_cart.get_cart_data', {
        scene: '字符串',
      });
      // A refusal leaves the last known count in place, while a reply without meta empties it.
      if (!isRefusal(reply)) commit('setState', { 'state.cartDataMeta': reply.meta ?? {} });
    }),

    // Sends no request of its own: it only puts the parameters for the reviews into the state.
    loadReview: ({ commit }) => commit('setState', { 'state.reviewsParams': reviewsOfProduct(productUuid()) }),

    loadIsStar: newestOnly(async ({ commit }: Context) => {
      const item = { item_type: ITEM_TYPE, item_uuid: productUuid() };
      commit('setState', { 'state.isStar': granted(await vyk.app.run<boolean>('qorstar_star_web.get_status', item)) });
    }),

    toogleStar: onceAtATime(async ({ state, dispatch }: Context) => {
      const { item, isStar } = state;
      if (!item || !(await vyk.app.wxLogin())) return;
      const reload = () => dispatch('loadIsStar');
      // The default text stands in only for undefined. The reload after the toast reads the star
      // back from the backend, so the state isn't flipped by hand.
      const tellAndReload = (message = '操作失败') => {
        vyk.showToast({ title: message, duration: 1500 });
        return reload();
      };
      // The wanted state is sent, not a bare toggle: with isStar true, target_state is false and
      // the name begins with 取消.
      await write(vyk, {
        send: () =>
          vyk.app.run('qorstar_star_web.submit', {
            name: `${isStar ? '取消' : ''}收藏产品[${item.data.name}]`,
            // The backend fills the braces in.
            vykhref: `app_{pappSlug}-qorprod_detail?uuid=${item.uuid}`,
            item_type: ITEM_TYPE,
            item_uuid: item.uuid,
            target_state: !isStar,
          }),
        onRefused: tellAndReload,
        reload,
        next: ({ message }) => tellAndReload(message || undefined),
      });
    }),

    addToCart: openPopup('cart'),
    buyNow: openPopup('buy'),

    buyConfirm: onceAtATime(async ({ state, dispatch }: Context) => {
      if (!(await mayConfirm(vyk, state))) return;
      const { item, sku, quantity, langMap } = state;
      // Only 'buy' leads to buy_now; 'cart', and also null, take the add method.
      const buysNow = state.buyType === 'buy';
      const method = buysNow ? 'qorprod_cart.buy_now' : 'qorprod_cart.add';
      await write(vyk, {
        async send() {
          // This is awaited before the request, so if it rejects, nothing is bought or added.
          await cartChanged(vyk);
          return vyk.app.run(method, { sku, uuid: item?.uuid, quantity });
        },
        // The default keeps the word "undefined" out of the alert when a refusal has no message.
        onRefused: (message = '') => vyk.alert('提示', langMap.error + message),
        reload: () => dispatch('loadRedDot'),
        // Adding to the cart shows a toast and stays on the page; buying goes to the checkout
        // instead. The popup is closed before that step, so it isn't left open behind the
        // checkout, and the cart count is read again in both cases.
        async next() {
          if (!buysNow) vyk.showToast({ title: langMap.add_cart_success, duration: 1500 });
          await dispatch('closeSelectPopup');
          if (buysNow) vyk.app.goToPappUrl('qorprod_checkout', {});
          await dispatch('loadRedDot');
        },
      });
    }),

    checkDiscount: (_context, { context: { eventData: benefit } }: BoundEvent<{ eventData: MemberBenefit }>) =>
      tell(vyk, benefit.data?.summary ?? ''),

    clickCouponActivity: (_context, { context: { eventData } }: BoundEvent<{ eventData: CouponActivity }>) =>
      vyk.app.goToPappUrl('qorcoupon_list', { uuid: eventData.uuid }),

    gotoStore: ({ state }) => vyk.app.goToPappUrl('qorprod_storedetail', { uuid: state.storeObject?.uuid }),
    gotoHome: () => vyk.app.goToPappUrl('qorprod_home'),
    gotoCart: () => vyk.app.goToPappUrl('qorprod_cart'),
  });
};

export type ProductDetailProps = PageProps<typeof productDetailStore>;
