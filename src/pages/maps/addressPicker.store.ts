/*
 * Lets the user pick a place: it finds the user, searches around the middle of the map or by a
 * keyword, and stores the chosen row before going back. The user's position, moves of the map and
 * typed text all end in `explore`, which runs one search at a time. The points in the closure
 * stand beside the state: a drag changes `searchCentre` without touching `state.center`, from
 * which the map is steered.
 */
import { placeSettings, type Point } from '../../config/placeSettings';
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { CameraMoveEvent } from '../../widgets/map/mapTypes';
import { onceAtATime, runLater, together, wait, whileLoading } from '../common/behaviours';
import { logFailedLoad } from '../common/behaviours/running';
import { catchingUp } from './catchingUp';
import { askDevice, findUser } from './findUser';
import { asText, nearby, placesOf, pointOf, type PlacesReply } from './locationService';
import { placeRows, type PlaceRow } from './placeRows';

interface AddressPickerState {
  ready: boolean;
  /** Where the map is sent. The user's own moves are not fed back: the map would fight the finger. */
  center: Partial<Point>;
  scale: number;
  keyword: string;
  items: PlaceRow[];
  /** The last search failed or was refused. */
  hasFailed: boolean;
  selectAddress: PlaceRow | null;
  /** Where the centre marker glides to. */
  extraStyle: { translateY: number };
}

/** A map that tells of its drags by events of its own. */
interface EventfulMap {
  on?: (event: 'dragend', listener: () => void) => void;
  getCenter: () => { lat: number; lng: number };
}

type Context = StoreContext<AddressPickerState, 'moveMark'>;

declare global {
  interface PageStorage {
    /** The picked place. */
    qorlbs_address: PlaceRow;
  }
}

/**
 * In milliseconds. `CentreMarker` glides for as long as `moveMark` waits, so the marker is up
 * before it is sent down again.
 */
export const LIFT_TIME = 500;

const initialState: AddressPickerState = {
  ready: false,
  center: {},
  scale: 12,
  keyword: '',
  items: [],
  hasFailed: false,
  selectAddress: null,
  extraStyle: { translateY: 0 },
};

const firstPage = { policy: '1', page_size: 20, page_index: 1 };

export function addressPickerStore(vyk: DarurVykProxy) {
  let userPoint = placeSettings.defaultFix;
  // Where searches look. It follows the map's moves, while `userPoint` stays with the user and
  // goes to `placeRows`.
  let searchCentre = userPoint;
  // The map whose drags are already listened to.
  let knownMap: unknown;

  function placeUser({ state, commit }: Context, point: Point): void {
    // Comes before the early return, so the rows are made with the newest user point even when the
    // map is not moved.
    userPoint = point;
    // The map follows only a centre that changes; else it stays where the user left it, and so does the search.
    if (point.latitude === state.center.latitude && point.longitude === state.center.longitude) return;
    searchCentre = point;
    commit('setState', { 'state.center': point });
  }

  async function findPlaces(keyword: string) {
    // A keyword asks for suggestions, with the centre as their location; without one the places
    // around the centre are asked for. Both take the first page of 20.
    const reply = await (keyword
      ? vyk.app.run<PlacesReply>('qorlbs_tencent_search.suggestion', {
          ...firstPage,
          keyword,
          location: asText(searchCentre),
          region_fix: '0',
        })
      : vyk.app.run<PlacesReply>('qorlbs_tencent_search.surround_recommend_explore', {
          ...firstPage,
          boundary: nearby(searchCentre),
        }));
    return placesOf(vyk, reply, keyword ? '操作错误(action147)' : '操作错误(action14)');
  }

  async function search({ state, commit, dispatch }: Context): Promise<void> {
    // A call that throws is logged and leaves `places` undefined, so it ends like a refused one.
    // An empty list is no failure, as `[]` is truthy.
    const places = await findPlaces(state.keyword).catch(logFailedLoad);
    // The rows of the last good search stay in the state; the screen shows its failure notice only
    // when there are none.
    if (!places) return commit('setState', { 'state.hasFailed': true });
    commit('setState', { 'state.items': placeRows(places, userPoint), 'state.hasFailed': false });
    // Awaited, so the 500 ms of the lift belong to the search: an `explore` in that time starts
    // nothing at once, and is followed up only if the centre or the keyword has changed.
    await dispatch('moveMark');
  }

  return defineStore(initialState, {
    /** Once at a time, as the system's question about the permission causes a show of its own. */
    onShow: onceAtATime(async (context) => {
      // Gives the map a centre before the device has answered, as `state.center` starts out empty.
      placeUser(context, placeSettings.defaultFix);
      await wait(200);
      // Only a cancelled question leaves the page. Other answers, errors included, go on to
      // `getPosition`, where `findUser` can fall back on the default fix.
      if ((await askDevice(vyk)).message_type === 'modalCancel') return vyk.navigateBack();
      await together(context.dispatch('getPosition'));
      // `getPosition` waits for `explore`, so on a first show the page becomes ready after its
      // first search.
      context.commit('setState', { 'state.ready': true });
    }),

    async getPosition(context) {
      placeUser(context, await findUser(vyk));
      await context.dispatch('explore');
    },

    explore: catchingUp<Context>(
      ({ state }) => `${asText(searchCentre)} ${state.keyword}`,
      async (context) => {
        // The toast of a search that comes due late would stand over another page.
        if (vyk.isFocused()) await whileLoading(vyk, () => search(context));
      },
    ),

    async moveMark({ commit }) {
      commit('setState', { 'state.extraStyle': { translateY: -10 } });
      await wait(LIFT_TIME);
      commit('setState', { 'state.extraStyle': initialState.extraStyle });
    },

    onChange({ commit, dispatch }, { data }: { data: { detail: { value: string } } }) {
      commit('setState', { 'state.keyword': data.detail.value });
      // The keyword is read when the search starts, not when the delay begins, so a late search
      // still uses the newest text.
      void runLater(500, () => dispatch('explore'));
    },

    onDarurCameraMove({ dispatch }, { data }: { data: CameraMoveEvent }) {
      searchCentre = data.cameraPosition.target;
      return dispatch('explore');
    },

    onInit({ dispatch }, { data }: { data: { map: unknown } }) {
      // Reporting the same map again must not add a second listener, which would answer each drag
      // twice.
      if (data.map === knownMap) return;
      knownMap = data.map;
      const map = data.map as EventfulMap | null;
      map?.on?.('dragend', () => {
        // Brings the map's `lat` and `lng` into the form of a region event, so that one handler
        // serves both kinds of map.
        const detail = { centerLocation: pointOf(map.getCenter()) };
        void together(dispatch('onRegionChange', { type: 'end', detail }));
      });
    },

    async onRegionChange({ dispatch }, { type, detail }: { type: string; detail: { centerLocation: Point } }) {
      // Other stages of a move are passed over; the centre counts once the map has come to rest.
      if (type !== 'end') return;
      searchCentre = detail.centerLocation;
      await dispatch('explore');
    },

    clickItem: onceAtATime(async ({ commit }, { context: { eventData: row } }: BoundEvent<{ eventData: PlaceRow }>) => {
      // Here the map is sent to a place on purpose, closer than the 12 it starts with, and the row
      // is marked as chosen.
      commit('setState', { 'state.center': pointOf(row.location), 'state.selectAddress': row, 'state.scale': 16 });
      await vyk.setStorage('qorlbs_address', row);
      // The row is stored by now. The second's pause leaves the moved map and the tick in view
      // before the page closes.
      await wait(1000);
      vyk.navigateBack();
    }),
  });
}

export type AddressPickerProps = PageProps<typeof addressPickerStore>;
