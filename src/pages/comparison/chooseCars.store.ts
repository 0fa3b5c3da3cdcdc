/*
 * Keeps the user's favourite cars with a tick on each and hands the ticked ones to the comparison
 * page through the global `uuids`. `onLoad`, a pull and `onShow` share one `load`, which finds the
 * owner, then the favourites, and then sets `isReady`. Each load that fetches the list replaces
 * it, and all ticks are cleared with it.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageName } from '../../runtime/pageNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { loadFavourites, loadOwner, type Favourite, type FavouritesState } from '../common/cars/favourites';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import { onceAtATime, together } from '../common/behaviours/running';

/** A favourite with the mark that it has on this page only. */
type Choice = Omit<Favourite, 'data'> & { data: Favourite['data'] & { check: boolean } };

interface ChooseCarsState extends FavouritesState {
  isReady: boolean;
  collect: boolean;
  /** Null until they are known. */
  collectData: Choice[] | null;
  refresherTriggered: boolean;
}

const FEWEST_CARS = 2;

const initialState: ChooseCarsState = {
  isReady: false,
  member: null,
  collect: false,
  collectData: null,
  formData: { data__car_status: '', data__member_uuid: null },
  refresherTriggered: false,
};

export const chooseCarsStore = (vyk: DarurVykProxy) => {
  const load = onceAtATime(async ({ commit, dispatch }: StoreContext<ChooseCarsState, '获取登录用户信息'>) => {
    await together(dispatch('获取登录用户信息'));
    // If `collectData` is still null by now, the layout shows a failure instead of an empty list.
    commit('setState', { 'state.isReady': true });
  });

  return defineStore(initialState, {
    onLoad: load,
    handlePullRefresh: pullRefresh(load),

    /** The list and its marks stay as they are, unless somebody has logged in since, or there is no list yet. */
    async onShow(context) {
      const { member, collectData } = context.state;
      // A load without a login leaves `[]`, which counts as a list, so it is the missing `member`
      // that makes the page load again after a login.
      if (vyk.getLoginSiteuserId() && (!member || !collectData)) await load(context);
    },

    async 获取登录用户信息(context) {
      const hasOwner = await loadOwner(vyk, context);
      // Runs whatever `loadOwner` found, so that without a login the list becomes `[]` and does
      // not stay null.
      await context.dispatch('获取用户收藏信息');
      return hasOwner;
    },

    async 获取用户收藏信息({ state, commit }) {
      const favourites = await loadFavourites(vyk, state);
      commit('setState', {
        'state.collectData': favourites.map((row) => ({ ...row, data: { ...row.data, check: false } })),
        'state.collect': favourites.length > 0,
      });
    },

    选择车辆({ state, commit }, { context: { eventData: id } }: BoundEvent<{ eventData: number }>) {
      // Copies the row and its `data` instead of changing them; the other rows stay the same
      // objects.
      const flip = (row: Choice) => (row.id === id ? { ...row, data: { ...row.data, check: !row.data.check } } : row);
      commit('setState', { 'state.collectData': state.collectData?.map(flip) ?? null });
    },

    topage({ state }, { context: { eventData: page } }: BoundEvent<{ eventData: PageName }>) {
      const chosen = (state.collectData ?? []).filter(({ data }) => data.check);
      if (chosen.length < FEWEST_CARS) {
        vyk.showToast({ title: '请至少选择两辆车进行对比', duration: 1500 });
        return;
      }
      // The cars go over in list order, not in the order of the taps: ticking the third and then
      // the first gives first, third. This must precede the navigation, as the next page reads
      // `uuids` when it loads.
      vyk.setGlobalLocals(
        'uuids',
        chosen.flatMap(({ data }) => data.car_info_uuid ?? []),
      );
      vyk.app.goToPappUrl(page, {}, { redirectTo: false });
    },
  });
};

export type ChooseCarsProps = PageProps<typeof chooseCarsStore>;
