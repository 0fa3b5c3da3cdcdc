/*
 * Searches for places around a fixed point and turns the answer into map markers. The first search
 * runs on showing, before `ready` is set; later ones run when `getSurroundMarkers` is dispatched,
 * with whatever keyword `handleChange` has stored by then.
 */
import { placeSettings, type Point } from '../../config/placeSettings';
import { qiniu } from '../../runtime/filters';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import type { MapMarker } from '../../widgets/map/mapTypes';
import { createNewest, together } from '../common/behaviours/running';
import { located, nearby, placesOf, pointOf, type PlacesReply } from './locationService';

interface NearbySearchState {
  ready: boolean;
  keyword: string;
  boundary: string;
  markers: MapMarker[];
  /** The first place of the last search that found any. */
  centerLocation: Point;
}

const initialState: NearbySearchState = {
  ready: false,
  keyword: '美食',
  boundary: nearby(placeSettings.defaultPoint),
  markers: [],
  centerLocation: placeSettings.defaultPoint,
};

export function nearbySearchStore(vyk: DarurVykProxy) {
  const newest = createNewest();
  return defineStore(initialState, {
    async onShow({ commit, dispatch }) {
      await together(dispatch('getSurroundMarkers'));
      commit('setState', { 'state.ready': true });
    },

    handleChange: ({ commit }, { data }: { data: { detail: { value: string } } }) =>
      commit('setState', { 'state.keyword': data.detail.value }),

    async getSurroundMarkers({ state, commit }) {
      // Taken before the request goes out, so that after the `await` it can tell whether a later
      // search has begun meanwhile.
      const isNewest = newest.start();
      const { keyword, boundary } = state;
      const reply = await vyk.app.run<PlacesReply>('qorlbs_tencent_search.surround_search', { keyword, boundary });
      // Asking `isNewest` first keeps an overtaken search from telling the user of its refusal. An
      // empty list is truthy and goes on, so it clears the markers, while a refusal leaves them.
      const answered = isNewest() && placesOf(vyk, reply, '操作错误(action4)');
      if (!answered) return;
      const places = located(answered);
      const icon = { iconPath: qiniu(placeSettings.markerImage), width: 25, height: 25, alpha: 1 };
      commit('setState', {
        'state.markers': places.map(({ id, title, location }) => ({ id, name: title, ...pointOf(location), ...icon })),
        'state.centerLocation': places[0] ? pointOf(places[0].location) : state.centerLocation,
      });
    },

    clickItem: (_context, tap: object) => console.log('[clickItem#action15] 打印', tap),
  });
}
