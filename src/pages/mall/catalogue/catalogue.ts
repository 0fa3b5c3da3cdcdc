import type { DarurVykProxy } from '../../../runtime/proxy';
import type { BoundEvent, StoreContext } from '../../../runtime/store';
import { newestOnly, pagedList, pagedState, searchAsTyped, type PagedState } from '../../common/behaviours';
import type { Merchant } from '../../common/products/merchant';
import type { Product } from '../../common/products/product';
import { loadCategories, type Category } from '../categories';
import { openProduct, PRODUCT_LIST, toListedProduct, type ListedProduct } from '../listedProduct';
import { NEWEST, orderOf } from '../sorts';

/** A second-level category; "全部" has no uuid. */
interface ChildCategory {
  uuid: string | null;
  data: { name?: string };
}

export interface FirstCategory extends Omit<Category, 'nodes'> {
  nodes: ChildCategory[];
}

export interface CatalogueState extends PagedState<ListedProduct> {
  /** The store whose goods are shown; null for the whole mall. */
  storeObject: Merchant | null;
  categoryTree: FirstCategory[];
  activeFirstCategory: FirstCategory | null;
  /** The uuid of the chosen second-level category; null for "全部". */
  activeChild: string | null;
  filters: { data__name__icontains?: string; data__price__lte: null; data__price__gte: null; data__lang: null };
  order_by_join: string;
  /** The list is drawn anew when this changes, and so starts at its top. */
  categoryTaps: number;
}

export const catalogueState: CatalogueState = {
  ...pagedState(16),
  storeObject: null,
  categoryTree: [],
  activeFirstCategory: null,
  activeChild: null,
  filters: { data__price__lte: null, data__price__gte: null, data__lang: null },
  order_by_join: NEWEST.value,
  categoryTaps: 0,
};

const ALL: ChildCategory = { uuid: null, data: { name: '全部' } };

const toFirstCategory = ({ id, uuid, data, nodes }: Category): FirstCategory => ({
  id,
  uuid,
  data: { name: data.name },
  nodes: [ALL, ...(nodes ?? []).filter((node) => node?.data)],
});

type Context<Name extends string = never> = StoreContext<CatalogueState, Name>;

interface CatalogueKind<Name extends string> {
  categoryFilter: 'data__category_uuid' | 'data__store_product_category_uuid';
  /** How long the typing must pause before the list follows it, in milliseconds. */
  searchDelay: number;
  /** As `pagedList` has them; `before` must load the categories. */
  before: (context: Context<Name>) => unknown;
  beside?: (context: Context<Name>) => Promise<unknown>;
}

function chooseCategory(
  { state, commit, dispatch }: Context<'refresh'>,
  first: FirstCategory | null,
  child: string | null,
) {
  commit('setState', {
    'state.activeFirstCategory': first,
    'state.activeChild': child,
    'state.categoryTaps': state.categoryTaps + 1,
  });
  return dispatch('refresh');
}

/** The actions of a page that lists goods by two levels of categories, with a search box and three sorts. */
export const catalogueActions = <Name extends string>(
  vyk: DarurVykProxy & { query: { category_uuid?: string } },
  { categoryFilter, searchDelay, before, beside }: CatalogueKind<Name>,
) => ({
  ...pagedList<CatalogueState, Name, Product>(vyk, {
    method: PRODUCT_LIST,
    kwargs: ({ filters, storeObject, activeChild, activeFirstCategory, order_by_join }) => ({
      filters: {
        ...filters,
        ...(storeObject && { data__store_uuid: storeObject.uuid }),
        [categoryFilter]: activeChild ?? activeFirstCategory?.uuid ?? null,
      },
      order_by: orderOf(order_by_join),
    }),
    toRow: toListedProduct,
    before,
    beside,
  }),

  /** A later show keeps the user's choice, unless the route names a category. */
  loadCategorys: newestOnly(async ({ state, commit }: Context) => {
    const asked = vyk.query.category_uuid;
    if (state.activeFirstCategory && !asked) return;
    const tree = (await loadCategories(vyk, state.storeObject?.uuid)).map(toFirstCategory);
    commit('setState', {
      'state.categoryTree': tree,
      'state.activeFirstCategory': tree.find(({ uuid }) => uuid === asked) ?? tree[0] ?? null,
      'state.activeChild': null,
    });
  }),

  clickCategory: (context: Context<'refresh'>, { context: { eventData } }: BoundEvent<{ eventData: FirstCategory }>) =>
    chooseCategory(context, eventData, null),

  clickChildCategory: (
    context: Context<'refresh'>,
    { context: { eventData } }: BoundEvent<{ eventData: ChildCategory }>,
  ) => chooseCategory(context, context.state.activeFirstCategory, eventData.uuid),

  handleSearch: searchAsTyped('data__name__icontains', { delay: searchDelay }),

  handleOrderBy(
    { commit, dispatch }: Context<'refresh'>,
    { context: { eventData } }: BoundEvent<{ eventData: string }>,
  ) {
    commit('setState', { 'state.order_by_join': eventData });
    return dispatch('refresh');
  },

  clickItem: openProduct(vyk),
});

export type CatalogueActions = ReturnType<typeof catalogueActions<never>>;
