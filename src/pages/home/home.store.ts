/*
 * Builds the store of the home page, which shows menus, an ad group, the city's promoted cars and
 * a growing list of its selected cars. On load these requests run side by side; the page is drawn
 * once menus and ads have settled or the longest wait is over. Later shows look up the city again,
 * repeat the parts still missing and reload member and menu if the user id has changed. Answers
 * that can be overtaken by newer ones are checked before they are committed.
 */
import type { PageProps } from '../../runtime/definePage';
import type { Filters } from '../../runtime/backendNames';
import type { UnlistedPage } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { grantedRows } from '../../runtime/refusal';
import { defineStore, type StoreContext } from '../../runtime/store';
import { waitAtMost } from '../../runtime/waitAtMost';
import { cityActions, type CityState } from '../common/places/city';
import { createGrowingList, createGrowingState, type GrowingListState } from '../common/behaviours/growingList';
import { listRecords } from '../common/records/listRecords';
import { loadMember, type Member } from '../common/records/member';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import { type DataRecord, listKwargs } from '../common/records/records';
import { createNewest, createParts, together } from '../common/behaviours/running';
import { switchLanguage } from '../common/languages/switchLanguage';
import { loadAdContext, type AdContext } from './adContext';
import { openFromList } from './openFromList';

type MenuEntry = DataRecord<{ name?: string; icon?: string; path?: UnlistedPage }>;

interface PromotedCar {
  id: number;
  car_info_uuid?: string;
  img?: string;
  series_name?: string;
  price?: number;
}

interface HomeState extends GrowingListState, CityState {
  /** The menus and the ad group have answered, or take too long to wait for. */
  isReady: boolean;
  isLogin: boolean;
  member: Member | null;
  /** Null until they have answered, or failed. */
  menus: MenuEntry[] | null;
  /** Null until the city's promotions are known. */
  promo: PromotedCar[] | null;
  includes: AdContext | null;
  refresherTriggered: boolean;
}

type Context = StoreContext<HomeState, 'loadIpInfo' | '加载促销车辆' | '加载精选车辆'>;

const PAGE_SIZE = 3;
/**
 * In milliseconds.
 */
const LONGEST_WAIT = 1500;

const initialState: HomeState = {
  ...createGrowingState(PAGE_SIZE),
  isReady: false,
  isLogin: false,
  member: null,
  menus: null,
  promo: null,
  adcode_item: null,
  city_uuid: '',
  includes: null,
  refresherTriggered: false,
};

/** The store of the home page, which is also the first tab. */
export function homeStore(vyk: DarurVykProxy) {
  const parts = createParts();
  const cars = createGrowingList(PAGE_SIZE, '加载精选车辆');
  // Promotions and menus are tracked apart, so that a new request outdates only earlier ones of
  // its own kind.
  const newestPromotions = createNewest();
  const newestMenus = createNewest();
  /** Whom member and menu were loaded for; staff get more rows. */
  let userId: unknown;

  async function showCity({ state, commit, dispatch }: Context): Promise<void> {
    const previous = state.adcode_item?.code;
    await together(dispatch('loadIpInfo'));
    // Promotions of the former city must not stay under the new one. In the same city they remain
    // visible while they are loaded again.
    if (state.adcode_item?.code !== previous) commit('setState', { 'state.promo': null });
    await together(dispatch('加载促销车辆'), dispatch('加载精选车辆'));
  }

  return defineStore(initialState, {
    async onLoad(context) {
      const { commit, dispatch } = context;
      // Started but not awaited here, so a slow city lookup doesn't hold back the drawing of the
      // page.
      const city = showCity(context);
      const member = parts.load(dispatch, '获取登录用户信息');
      const top = parts.load(dispatch, '加载菜单', 'loadbannar');
      await waitAtMost(LONGEST_WAIT, top);
      commit('setState', { 'state.isReady': true });
      await top;
      // The menus are still null if their request failed; an empty list ends the waiting.
      if (!context.state.menus) commit('setState', { 'state.menus': [] });
      await together(city, member);
    },

    async onShow(context, { onShowType }) {
      // The first show belongs to the load.
      if (onShowType === 'init') return;
      // The id is compared with the one noted at the last member load, so a login, logout or
      // change of user made elsewhere is noticed here.
      const stale = vyk.getLoginSiteuserId() === userId ? [] : (['获取登录用户信息', '加载菜单'] as const);
      await together(showCity(context), parts.loadMissing(), parts.load(context.dispatch, ...stale));
    },

    ...cityActions(vyk),
    ...cars.actions,

    async 获取登录用户信息({ commit }) {
      // Noted before the request, so a user who changes while it runs still differs at the next
      // show. For the same reason isLogin is right even when loading the member fails.
      userId = vyk.getLoginSiteuserId();
      commit('setState', { 'state.isLogin': Boolean(userId) });
      commit('setState', { 'state.member': await loadMember(vyk) });
    },

    async 加载菜单({ commit }) {
      const isNewest = newestMenus.start();
      const kwargs = listKwargs({ limit: 20, order_by: ['data__sort'] });
      const menus = await listRecords<MenuEntry['data']>(vyk, 'app_menu_admin.list', kwargs);
      // A slower answer to an earlier request, perhaps for the former user, is dropped.
      if (isNewest()) commit('setState', { 'state.menus': menus });
    },

    async loadbannar({ commit }) {
      commit('setState', { 'state.includes': await loadAdContext(vyk, 'page1') });
    },

    async 加载促销车辆({ state, commit, dispatch }) {
      const isNewest = newestPromotions.start();
      try {
        const filters: Filters = {
          data__is_join: true,
          data__city_regions_uuid: (await dispatch('查询省市区')) || null,
        };
        // The filters have to be complete first: they wait for the city's uuid, and an empty one
        // is sent as null.
        const kwargs = listKwargs({ limit: 10, filters });
        const promoted = grantedRows(await vyk.app.run<PromotedCar[]>('promo_car_admin.list', kwargs));
        if (isNewest()) commit('setState', { 'state.promo': promoted });
      } catch (error) {
        // Promotions already shown stay; if there were none yet, null becomes an empty list. The
        // error is still passed on, so the caller learns of the failure.
        if (isNewest()) commit('setState', { 'state.promo': state.promo ?? [] });
        throw error;
      }
    },

    加载精选车辆: (context) =>
      cars.load(context, context.state.adcode_item?.code, async (rows) => {
        const city = (await context.dispatch('查询省市区')) || null;
        const filters: Filters = { data__city_regions_uuid: city, data__car_status: 'key_1' };
        // `rows` carries the limit and offset that the growing list has worked out.
        return vyk.app.run('car_info_admin.list', listKwargs({ ...rows, filters }));
      }),

    handlePullRefresh: pullRefresh(({ dispatch }) =>
      together(dispatch('refresh'), dispatch('加载促销车辆'), parts.loadMissing()),
    ),

    切换语言: switchLanguage(vyk),

    topage: openFromList(vyk, 'page2'),
  });
}

export type HomeProps = PageProps<typeof homeStore>;
