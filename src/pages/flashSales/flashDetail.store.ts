/*
 * Loads one flash sale entry with its event and takes the purchase as far as the checkout. The
 * shared product page actions supply the rest, and those defined here replace their namesakes.
 * Buying runs in two steps: buyNow logs in and opens the choice of variant, then buyConfirm sends
 * it and leaves the purchase in a global local for the checkout page.
 */
import { settings } from '../../config/settings';
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import { newestOnly, onceAtATime, together, write } from '../common/behaviours';
import type { Product, ProductData } from '../common/products/product';
import {
  dropChoice,
  loadItem,
  mayConfirm,
  productPageActions,
  productPageState,
  type ProductPageState,
} from '../common/products/productPage';
import type { DataRecord, Related } from '../common/records';
import { reviewsOfProduct } from '../common/reviews/review';
import { FLASH_PURCHASE } from './flashCheckout.store';

declare global {
  interface RouteParams {
    /** The entry's own uuid, not its product's. */
    qorkill_seckilldetail: { uuid: string };
  }
}

/** An entry of an event, with its product's fields among its own and `price` as the flash price. */
type Entry = Product<ProductData & { product_uuid?: string; product_uuid__toone?: Related<ProductData> }>;

/**
 * The sale around the entry: its state names the phase, count_down is in seconds, and a limit of 0
 * is none.
 */
type FlashEvent = DataRecord<{ state?: string; count_down?: number; limit?: number }>;

interface FlashDetailState extends ProductPageState {
  item: Entry | null;
  kill: FlashEvent | null;
}

const initialState: FlashDetailState = { ...productPageState, kill: null };

type Context = StoreContext<
  FlashDetailState,
  'init' | 'loadProduct' | 'loadConfig' | 'loadMemberInfo' | 'closeSelectPopup'
>;

export function flashDetailStore(vyk: PageProxy<'qorkill_seckilldetail'>) {
  // Read anew at each call, with the sample entry from the settings when the route names none.
  const entryUuid = () => vyk.query.uuid || settings.sampleFlashEntry;

  return defineStore(initialState, {
    ...productPageActions(vyk, { page: 'qorkill_seckilldetail', configMethod: 'qorkill_config.get' }),

    init(context: Context) {
      // Comes before the loads, so a choice made earlier is not carried into them.
      dropChoice(context);
      return together(
        context.dispatch('loadProduct'),
        context.dispatch('loadConfig'),
        context.dispatch('loadMemberInfo'),
      );
    },

    loadProduct: newestOnly(async (context: Context) => {
      const { state, commit } = context;
      const uuid = entryUuid();
      // Another entry clears product, event and reviews together, so that none is shown beside
      // another's. Reloading the same entry keeps them in view.
      if (state.item && state.item.uuid !== uuid)
        commit('setState', { 'state.item': null, 'state.kill': null, 'state.reviewsParams': null });
      const request = () =>
        vyk.app.run<{ object?: Entry; response?: { object?: FlashEvent } }>('qorkill_seckill_web.new_detail', { uuid });
      const reply = await loadItem(vyk, context, request);
      // Without a reply the event and reviews stay as they are.
      if (!reply) return;
      // Reviews belong to the product, so they need its uuid and not the entry's.
      const product = reply.object?.data.product_uuid;
      commit('setState', {
        'state.kill': reply.response?.object ?? null,
        'state.reviewsParams': product ? reviewsOfProduct(product) : null,
      });
    }),

    buyNow: onceAtATime(async ({ commit }: Context) => {
      if (await vyk.app.wxLogin()) commit('setState', { 'state.showSelect': true });
    }),

    buyConfirm: onceAtATime(async ({ state, dispatch }: Context) => {
      if (!(await mayConfirm(vyk, state))) return;
      // Taken once, before sending, so the request and the purchase handed on name the same entry.
      const uuid = entryUuid();
      const quantity = Number(state.quantity);
      await write(vyk, {
        send: () => vyk.app.run('qorkill_event_cart.buy_now', { sku: state.sku, uuid, quantity }),
        fallback: '操作失败',
        async next() {
          await dispatch('closeSelectPopup');
          // Must be set before the checkout opens, because that page reads it on show and treats a
          // purchase without a type as none.
          vyk.setGlobalLocals(FLASH_PURCHASE, { uuid, type: 'create' });
          vyk.app.goToPappUrl('qorkill_seckillcheckout', {});
        },
      });
    }),
  });
}

export type FlashDetailProps = PageProps<typeof flashDetailStore>;
