/*
 * Builds the store behind both car lists. The pickers leave their choices in the app's global
 * locals, and each search reads them there, turns them into chips and a form, commits both and
 * asks the server for the matching cars. The filter fields in the state are therefore only a copy,
 * rebuilt when brands, conditions or a series name arrive; to change a filter, write the locals
 * and search again. The city has to be looked up before a search, because its code is part of what
 * identifies the list.
 */
import type { PageProps } from '../../runtime/definePage';
import type { SortKey } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { granted } from '../../runtime/refusal';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { cityActions, type CityState } from '../common/places/city';
import { createGrowingList, createGrowingState, type GrowingListState } from '../common/behaviours/growingList';
import { findRecord } from '../common/records/findRecord';
import { listRecords } from '../common/records/listRecords';
import { loadMember, type Member } from '../common/records/member';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import { listKwargs } from '../common/records/records';
import { createParts, together } from '../common/behaviours/running';
import {
  conditionKeys,
  convertFilterTypes,
  createSearchForm,
  type Chip,
  type Condition,
  type ConditionGroup,
  type ConditionTree,
  type SearchForm,
} from '../common/cars/searchForm';
import { loadAdContext, type AdContext } from './adContext';
import { openFromList } from './openFromList';

interface CarListState extends GrowingListState, CityState {
  /** The city is known: the page is drawn. */
  isReady: boolean;
  member: Member | null;
  searchType: boolean;
  searchBrandType: boolean;
  searchConType: boolean;
  /**
   * Null until the filters are first shown, then '' when no condition was handed over.
   */
  defaultCondition: Condition | '' | null;
  searchForm: SearchForm;
  serchItems: Chip[];
  orderBy: SortKey[];
  includes: AdContext | null;
  refresherTriggered: boolean;
  brandOptions: { brand_id?: string; brand_name?: string }[] | null;
  conditionOptions: ConditionTree | null;
}

interface CarListKind {
  /** The page's own name, to which the pickers return and under which its ads are kept. */
  pageName: 'page2' | 'new_car_page';
  carType: 'key_0' | 'key_1';
  /** Asks for every car at once instead of growing by pages. */
  loadsAll?: boolean;
}

type Context = StoreContext<CarListState, '查询省市区'>;

const PAGE_SIZE = 10;
/**
 * Stands for "no limit" in a request; rows beyond 9999 would be cut off.
 */
const EVERY_ROW = 9999;

const createState = (carType: CarListKind['carType']): CarListState => ({
  ...createGrowingState(PAGE_SIZE),
  isReady: false,
  member: null,
  adcode_item: null,
  city_uuid: '',
  searchType: false,
  searchBrandType: false,
  searchConType: false,
  defaultCondition: null,
  searchForm: createSearchForm(carType),
  serchItems: [],
  orderBy: ['-created', 'id'],
  includes: null,
  refresherTriggered: false,
  brandOptions: null,
  conditionOptions: null,
});

/** The store of both car lists, the used and the new cars'. */
export const carListStore =
  ({ pageName, carType, loadsAll }: CarListKind) =>
  (vyk: DarurVykProxy) => {
    const parts = createParts();
    // The name is that of the action below that runs the search, so the two must stay the same.
    const cars = createGrowingList(PAGE_SIZE, '查询车辆');
    // Kept outside the state, so a new name becomes visible only through another showFilters.
    const seriesNames = new Map<string, string>();

    // Read afresh on each call, since a picker may have written in between. A missing value
    // becomes '', which counts as "not chosen" throughout.
    const readHandOff = () => ({
      brandId: vyk.getGlobalLocals('brand_id') || '',
      condition: vyk.getGlobalLocals('condition') || ('' as const),
      seriesId: vyk.getGlobalLocals('series_id') || '',
      keyword: vyk.getGlobalLocals('search_name') || '',
    });

    /** The series' chip has an empty caption until its name is known. */
    async function nameSeries(context: Context, seriesId: string): Promise<void> {
      if (!seriesId || seriesNames.has(seriesId)) return;
      const filters = { data__series_id: seriesId };
      const series = await findRecord<{ name?: string }>(vyk, 'series_admin.list', filters, 10);
      // A series that isn't found is kept as '' and not asked for again. If the request throws,
      // nothing is kept and the next search tries once more.
      seriesNames.set(seriesId, series?.data.name ?? '');
      showFilters(context);
    }

    /** Shows what the pickers handed over as chips, and answers the form that asks for just those cars. */
    function showFilters({ state, commit }: Context): SearchForm {
      const { brandId, condition, seriesId, keyword } = readHandOff();
      const brand = state.brandOptions?.find(({ brand_id }) => brand_id === brandId);
      const conditionChips = condition ? convertFilterTypes(state.conditionOptions, condition) : [];
      // A condition that yields no chips is put back to '' for later readings; this call goes on
      // with the value it has already read.
      if (condition && conditionChips.length === 0) vyk.setGlobalLocals('condition', '');
      const chips: Chip[] = [
        ...(brandId ? [{ type: 'brand_id' as const, name: brand?.brand_name ?? '' }] : []),
        ...conditionChips,
        ...(seriesId ? [{ type: 'series_id' as const, name: seriesNames.get(seriesId) ?? '' }] : []),
      ];
      // Later entries win: the defaults for the car type come first, then each condition key with
      // its picked value or '', then the other hand-overs.
      const searchForm: SearchForm = {
        ...createSearchForm(carType),
        ...Object.fromEntries(conditionKeys.map((key) => [key, (condition && condition[key]) || ''])),
        brand_id: brandId,
        series_id: seriesId,
        search_name: keyword,
      };
      // The keyword has no chip, so a search by keyword alone leaves searchType false although the
      // form carries search_name.
      commit('setState', {
        'state.defaultCondition': condition,
        'state.serchItems': chips,
        'state.searchType': chips.length > 0,
        'state.searchBrandType': Boolean(brandId),
        'state.searchConType': conditionChips.length > 0,
        'state.searchForm': searchForm,
      });
      return searchForm;
    }

    function search(context: Context): Promise<void> {
      const { state, dispatch } = context;
      const filters = showFilters(context);
      const { orderBy: order_by } = state;
      // Not awaited: the cars needn't wait for a caption, which is filled in when the name
      // arrives.
      void together(nameSeries(context, filters.series_id));
      // City, filters and order together say which list is meant; a change in them means another
      // list, not more rows of this one.
      return cars.load(context, [state.adcode_item?.code, filters, order_by], async ({ limit, offset }) => {
        const city_uuid = await dispatch('查询省市区');
        const rows = listKwargs({ limit: loadsAll ? EVERY_ROW : limit, offset, order_by });
        return vyk.app.run('car_complex_query', { ...rows, filters: { ...filters, city_uuid } });
      });
    }

    type HandedKey = 'brand_id' | 'condition' | 'series_id' | 'search_name';
    // Writes '' instead of removing the key, which readHandOff treats as not chosen.
    const clear = (...keys: HandedKey[]) => keys.forEach((key) => vyk.setGlobalLocals(key, ''));

    return defineStore(createState(carType), {
      async onLoad({ commit, dispatch }) {
        // Started before the city lookup so that both run side by side; awaited only after the
        // page is drawn.
        const options = parts.load(dispatch, '获取登录用户信息', '获取车辆品牌', '获取查询条件', 'loadbannar');
        await together(dispatch('loadIpInfo'));
        commit('setState', { 'state.isReady': true });
        await together(options, dispatch('查询车辆'));
      },

      async onShow({ dispatch }, { onShowType }) {
        // The first show belongs to the load.
        if (onShowType === 'init') return;
        const missing = parts.loadMissing();
        await together(dispatch('loadIpInfo'));
        // Searches on each later show, because the user may be coming back from a picker that
        // changed the locals.
        await together(missing, dispatch('查询车辆'));
      },

      ...cityActions(vyk),
      ...cars.actions,

      async 获取登录用户信息({ commit }) {
        commit('setState', { 'state.member': await loadMember(vyk) });
      },

      async 获取车辆品牌(context) {
        const brands = await listRecords<object>(vyk, 'brand_admin.list', listKwargs({ limit: EVERY_ROW }));
        context.commit('setState', { 'state.brandOptions': brands.map(({ data }) => data) });
        // The brand's chip may have been drawn without a name; this fills it in without a new
        // search.
        showFilters(context);
      },

      async 获取查询条件(context) {
        const reply = granted(await vyk.app.run<{ data?: ConditionGroup[] }>('search_condition', {}));
        context.commit('setState', { 'state.conditionOptions': (reply.data ?? []).map(({ item }) => item) });
        showFilters(context);
      },

      async loadbannar({ commit }) {
        commit('setState', { 'state.includes': await loadAdContext(vyk, pageName) });
      },

      查询车辆: search,

      清空单个(context, { context: { eventData: type } }: BoundEvent<{ eventData: Chip['type'] }>) {
        // Brand and series have locals of their own. Any other chip type is a key inside the
        // condition, so only that key is blanked and the remaining conditions stay.
        if (type === 'brand_id' || type === 'series_id') clear(type);
        else vyk.setGlobalLocals('condition', { ...(context.state.defaultCondition || {}), [type]: '' });
        return search(context);
      },

      清空全部(context) {
        // Includes the keyword, which the user can't remove through a chip.
        clear('brand_id', 'condition', 'series_id', 'search_name');
        return search(context);
      },

      handlePullRefresh: pullRefresh(({ dispatch }) => together(dispatch('refresh'), parts.loadMissing())),

      topage: openFromList(vyk, pageName),
    });
  };

export type CarListProps = PageProps<ReturnType<typeof carListStore>>;
