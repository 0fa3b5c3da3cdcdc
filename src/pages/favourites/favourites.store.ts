/*
 * Holds the state of the favourites page and loads its two lists, the member's favourites and the
 * recommended cars. Each show or pull finds the member first, then loads both lists side by side,
 * so that one can fail without the other. A tab change reruns the favourites alone, with the
 * filters in formData. Removing a favourite ends in the same reload.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { CarLink } from '../common/cars/carLink';
import { loadFavourites, loadOwner, type Favourite, type FavouritesState } from '../common/cars/favourites';
import { handOverCar } from '../common/cars/handedCar';
import { newestOnly, oncePerRow, pullRefresh, together, write } from '../common/behaviours';
import { listRecords } from '../common/records/listRecords';
import { type Car, listKwargs } from '../common/records/records';

interface FavouritesPageState extends FavouritesState {
  /** The first login gate has been passed, or not. */
  isReady: boolean;
  /** False while the favourites load. */
  isCar: boolean;
  /** False while the recommendations load. */
  isCarMore: boolean;
  /**
   * Whether the last favourites that loaded held at least one row.
   */
  collect: boolean;
  /** Null until they are known. */
  collectData: Favourite[] | null;
  tab: { id: string; name: string }[];
  /**
   * Null until the first answer; a later failure keeps the cars already there.
   */
  carItem: Car[] | null;
  refresherTriggered: boolean;
}

const tabs = [
  { id: '', name: '全部' },
  { id: 'key_1', name: '在售中' },
  { id: 'key_2', name: '已出售' },
  { id: 'key_4', name: '已下架' },
];

const initialState: FavouritesPageState = {
  isReady: false,
  isCar: false,
  isCarMore: false,
  member: null,
  collect: false,
  collectData: null,
  tab: tabs,
  formData: { data__car_status: '', data__member_uuid: null },
  carItem: null,
  refresherTriggered: false,
};

export const favouritesStore = (vyk: DarurVykProxy) => {
  // The filters of the latest favourites load, as JSON. They are noted when it starts, so a failed
  // load counts too.
  let shownFilters = '';

  async function load({
    commit,
    dispatch,
  }: StoreContext<FavouritesPageState, '获取登录用户信息' | '获取用户收藏信息' | '推荐车辆'>) {
    // The member must come first, as the favourites are filtered by the member's uuid.
    await together(dispatch('获取登录用户信息'));
    commit('setState', { 'state.isReady': true });
    await together(dispatch('获取用户收藏信息'), dispatch('推荐车辆'));
  }

  return defineStore(initialState, {
    onShow: load,
    handlePullRefresh: pullRefresh(load),

    获取登录用户信息: (context) => loadOwner(vyk, context),

    获取用户收藏信息: newestOnly(async ({ state, commit }) => {
      // Covers the tab and the member: going from key_2 to key_4, or to another member, changes
      // the string and clears the list, while a plain reload does not.
      const filters = JSON.stringify(state.formData);
      // What is shown stays until its newer version has come, but not under another tab.
      if (filters !== shownFilters) commit('setState', { 'state.collectData': null });
      shownFilters = filters;
      commit('setState', { 'state.isCar': false });
      try {
        const favourites = await loadFavourites(vyk, state);
        // Skipped when the request fails, so the old list stays; isCar still turns true below,
        // which lets the view tell a failure from waiting.
        commit('setState', { 'state.collectData': favourites, 'state.collect': favourites.length > 0 });
      } finally {
        commit('setState', { 'state.isCar': true });
      }
    }),

    async 推荐车辆({ commit }) {
      commit('setState', { 'state.isCarMore': false });
      try {
        const kwargs = listKwargs({ limit: 10, filters: { data__is_hot: true, data__car_status: 'key_1' } });
        commit('setState', { 'state.carItem': await listRecords(vyk, 'car_info_admin.list', kwargs) });
      } finally {
        commit('setState', { 'state.isCarMore': true });
      }
    },

    取消收藏: oncePerRow(
      async ({ state, dispatch }, { context: { eventData: favourite } }: BoundEvent<{ eventData: Favourite }>) => {
        if (!state.member) return;
        await write(vyk, {
          send: () => vyk.app.run('collect_vehicle_admin.delete', { id: favourite.id }),
          fallback: '操作错误(action32)',
          success: '已取消收藏',
          // The list is fetched again instead of dropping the row here, so collectData and collect
          // change together.
          reload: () => dispatch('获取用户收藏信息'),
        });
      },
    ),

    // Serves several links. With 'car_detail' and a car's uuid, the matching recommended car is
    // handed over and car_uuid goes along; with 'page2' alone, the parameters are empty.
    topage({ state }, { context: { eventData: page, eventData2: carUuid } }: CarLink) {
      handOverCar(
        vyk,
        state.carItem?.find(({ uuid }) => uuid === carUuid),
      );
      vyk.app.goToPappUrl(page, carUuid ? { car_uuid: carUuid } : {}, { redirectTo: false });
    },
  });
};

export type FavouritesProps = PageProps<typeof favouritesStore>;
