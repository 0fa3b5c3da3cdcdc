import { qiniu } from '../../../runtime/filters';
import type { MethodName } from '../../../runtime/backendNames';
import type { ListedPage } from '../../../runtime/pageNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { failureOf, granted, Refused, type Refusal } from '../../../runtime/refusal';
import type { BoundEvent, EventData, StoreContext } from '../../../runtime/store';
import { type LoadState, loadState, newestOnly, onceAtATime, pullRefresh } from '../behaviours';
import { loadMember, type Member } from '../records';
import type { ReviewsParams } from '../reviews/review';
import type { Product, ProductConfig, ProductMedium, Sku } from './product';
import { findSku, skuItemsOf, type SkuItem } from './productFigures';
import { shareProduct } from './shareProduct';
import { tell } from './tell';

const cn = {
  onsale: '上架',
  stock_template: '库存：${t1}',
  load_fail: '加载失败',
  check_sku: '请先选择可用的规格!',
  error: '错误',
  add_cart_success: '已加入购物车',
};

/** What every page holds that sells one product. */
export interface ProductPageState extends LoadState {
  item: Product | null;
  config: ProductConfig | null;
  member: Member | null;
  tabs: { id: string; name: string }[];
  activeTab: string;
  reviewsParams: ReviewsParams | null;
  showSelect: boolean;
  /** As the stepper gives it: what was typed may be a text. */
  quantity: number | string;
  sku: Sku | null;
  skuItems: SkuItem[];
  showSkuItems: boolean;
  /** The page at which the SKU gallery opens. */
  currentSkuIndex: number;
  langMap: typeof cn;
}

export const productPageState: ProductPageState = {
  ...loadState,
  item: null,
  config: null,
  member: null,
  tabs: [
    { id: 'default', name: '详情' },
    { id: 'attribute', name: '属性' },
    { id: 'comment', name: '评价' },
  ],
  activeTab: 'default',
  reviewsParams: null,
  showSelect: false,
  quantity: 1,
  sku: null,
  skuItems: [],
  showSkuItems: false,
  currentSkuIndex: 0,
  langMap: cn,
};

type Context = StoreContext<ProductPageState>;

/** How every show begins: nothing is chosen, and popup and gallery are closed. */
export const dropChoice = ({ commit }: Context): void =>
  commit('setState', {
    'state.sku': null,
    'state.quantity': 1,
    'state.showSelect': false,
    'state.showSkuItems': false,
  });

/** Shows the product that `request` answers, or tells that there is none. Answers the reply that held one. */
export async function loadItem<Reply extends { object?: Product | null }>(
  vyk: DarurVykProxy,
  { state, commit }: Context,
  request: () => Promise<Reply | Refusal>,
): Promise<Reply | null> {
  commit('setState', { 'state.hasFailed': false });
  try {
    const reply = granted(await request());
    if (!reply.object?.data) throw new Refused();
    commit('setState', { 'state.item': reply.object, 'state.skuItems': skuItemsOf(reply.object) });
    return reply;
  } catch (error) {
    commit('setState', { 'state.hasFailed': failureOf(error) });
    if (!(error instanceof Refused)) throw error;
    // An overtaken load commits nothing, and has nothing to tell. The dialog is not waited for: closed without its
    // button, it never answers.
    if (state.hasFailed) void tell(vyk, error.message || state.langMap.load_fail);
    return null;
  }
}

/** What the popup's "确定" checks first: a usable SKU, then the login. */
export async function mayConfirm(vyk: DarurVykProxy, { item, sku, member, langMap }: ProductPageState) {
  if (!item) return false;
  if (item.data.is_property && !(sku?.key && sku.config?.active)) {
    vyk.alert('提示', langMap.check_sku);
    return false;
  }
  return member !== null || vyk.app.wxLogin();
}

interface ProductPageKind {
  /** The page that a share of it opens. */
  page: ListedPage;
  configMethod: MethodName;
}

/** The actions that those pages share, to be spread among a store's own. Each adds its `init` and `buyConfirm`. */
export function productPageActions(vyk: DarurVykProxy, { page, configMethod }: ProductPageKind) {
  let galleryPosition = 0;
  const init = ({ dispatch }: StoreContext<ProductPageState, 'init'>) => dispatch('init');

  return {
    onShow: init,

    handlePullRefresh: pullRefresh(init, { pause: 100 }),

    loadConfig: newestOnly(async ({ commit }: Context) => {
      commit('setState', { 'state.config': granted(await vyk.app.run<ProductConfig>(configMethod, {})) });
    }),

    loadMemberInfo: newestOnly(async ({ commit }: Context) => {
      commit('setState', { 'state.member': await loadMember(vyk) });
    }),

    clickImage: onceAtATime(
      async ({ state }: Context, { context: { eventData: tapped } }: BoundEvent<{ eventData: ProductMedium }>) => {
        if (tapped.type !== 'image') return;
        const pictures = (state.item?.data.images ?? []).filter(({ type }) => type === 'image');
        const urlOf = ({ value = '' }: ProductMedium) => qiniu(value);
        await vyk.previewImage({ urls: pictures.map(urlOf), current: urlOf(tapped) });
      },
    ),

    async goShare({ state: { item, config } }: Context) {
      if (item && config?.data) await shareProduct(vyk, page, item, config.data.darur_related_vykapp);
    },

    closeSelectPopup: ({ commit }: Context) => commit('setState', { 'state.quantity': 1, 'state.showSelect': false }),

    showLoopProperty({ state: { skuItems, sku }, commit }: Context) {
      if (skuItems.length === 0) return;
      galleryPosition = Math.max(
        0,
        skuItems.findIndex(({ key }) => key === sku?.key),
      );
      commit('setState', {
        'state.showSkuItems': true,
        'state.showSelect': false,
        'state.currentSkuIndex': galleryPosition,
      });
    },

    sliderPageChange(_context: Context, { data }: BoundEvent<EventData, { detail: { current: number } }>) {
      galleryPosition = data.detail.current;
    },

    hideLoopProperty({ state, commit }: Context) {
      commit('setState', {
        'state.showSkuItems': false,
        'state.showSelect': true,
        'state.sku': findSku(state.item?.data, state.skuItems[galleryPosition]?.key),
      });
    },
  };
}

export type ProductPageActions = ReturnType<typeof productPageActions> & Record<'init' | 'buyConfirm', () => unknown>;
