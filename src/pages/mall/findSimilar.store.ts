/*
 * Finds products that look like a given picture. A search first turns the picture into hits, each
 * a product's uuid with a score, and the paged list then fetches the products for them. The hits
 * live in the closure beside the state, so getUuidIn must have run before a page is listed; the
 * before hook sees to that. By relevance the hits are cut into pages and sorted here, while any
 * other order is left to the backend.
 */
import { settings } from '../../config/settings';
import type { PageProps } from '../../runtime/definePage';
import type { SortKey } from '../../runtime/backendNames';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { granted, isRefusal, pagedList, type PagedState, pagedState } from '../common/behaviours';
import type { Product } from '../common/products/product';
import { listKwargs, type PageReply } from '../common/records';
import { openProduct, PRODUCT_LIST, toListedProduct, type ListedProduct } from './listedProduct';
import { orderOf, RELEVANCE } from './sorts';

declare global {
  interface RouteParams {
    qorprod_imagesearch: { image: string };
  }
}

interface Hit {
  /** A product's uuid. */
  brief: string;
  score: number;
}

interface FindSimilarState extends PagedState<ListedProduct> {
  image: string | null;
  order_by_join: string;
}

const initialState: FindSimilarState = { ...pagedState(16), image: null, order_by_join: RELEVANCE.value };

type Window = { limit: number; offset: number };

export const findSimilarStore = (vyk: PageProxy<'qorprod_imagesearch'>) => {
  // Null means that no search has succeeded yet; an empty array is a search that found nothing.
  let hits: Hit[] | null = null;

  /** Without hits nothing is asked: an empty filter might be taken for none. */
  async function listProducts(among: Hit[], window: Window, order_by: SortKey[]): Promise<PageReply<Product>> {
    if (among.length === 0) return { status: 'success', objects: [] };
    const filters = { uuid__in: among.map(({ brief }) => brief) };
    return granted(await vyk.app.run<PageReply<Product>>(PRODUCT_LIST, listKwargs({ ...window, filters, order_by })));
  }

  /** The backend can't sort by score, so the hits are paged here. */
  async function listByScore(all: Hit[], { limit, offset }: Window): Promise<PageReply<Product>> {
    // Cuts the page out of the hits: with 17 hits, limit 16 and offset 16, only the last one is
    // asked for. The request's own offset must be 0, or the backend would skip products within
    // this small set.
    const { objects, ...reply } = await listProducts(all.slice(offset, offset + limit), { limit, offset: 0 }, []);
    const scoreOf = ({ uuid }: Product) => all.find(({ brief }) => brief === uuid)?.score ?? 0;
    // The rest of the reply belongs to a request at offset 0, so meta gets the true offset back.
    // The end is told from the hits: 0 + 16 >= 17 is false, 16 + 16 >= 17 is true. Sorting works
    // on a copy, since sort changes its array in place.
    return {
      ...reply,
      objects: objects && [...objects].sort((one, other) => scoreOf(other) - scoreOf(one)),
      meta: { offset },
      isLast: offset + limit >= all.length,
    };
  }

  return defineStore(initialState, {
    ...pagedList<FindSimilarState, 'getUuidIn', Product>(vyk, {
      method: ({ limit, offset }, { order_by_join }) =>
        order_by_join === RELEVANCE.value
          ? listByScore(hits ?? [], { limit, offset })
          : listProducts(hits ?? [], { limit, offset }, orderOf(order_by_join)),
      kwargs: ({ image, order_by_join }) => ({ image, order_by_join }),
      toRow: toListedProduct,
      async before({ commit, dispatch }) {
        void vyk.wx.hideShareMenu();
        // Must come before getUuidIn, which reads the picture from the state.
        commit('setState', { 'state.image': vyk.query.image || settings.sampleSearchPicture });
        await dispatch('getUuidIn');
        // Stops the load only if no search has ever succeeded. An empty array is truthy and
        // passes, and after a later refusal the earlier hits still serve.
        if (!hits) throw new Error('The picture could not be searched.');
      },
    }),

    async getUuidIn({ state: { image } }) {
      const reply = await vyk.app.run<{ object?: { result?: Hit[] } }>('qorbaidu_product_image.search', { image });
      // A refusal is told to the user and leaves the hits untouched.
      if (isRefusal(reply)) vyk.alert('提示', reply.message || '操作错误(action96)');
      else hits = reply.object?.result ?? [];
    },

    handleOrderBy({ commit, dispatch }, { context: { eventData } }: BoundEvent<{ eventData: string }>) {
      // The order is set first, because the refresh picks its way of listing by it.
      commit('setState', { 'state.order_by_join': eventData });
      return dispatch('refresh');
    },

    clickItem: openProduct(vyk),
    goBack: () => vyk.navigateBack(),
  });
};

export type FindSimilarProps = PageProps<typeof findSimilarStore>;
