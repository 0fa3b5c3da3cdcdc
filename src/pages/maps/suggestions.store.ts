/*
 * Looks up place suggestions for a text while it is being typed. `handleChange` stores the text at
 * once and asks for a lookup half a second later; `getSuggestion` then reads the text from the
 * state, so it works with the current one and not with that of the event. Picking a suggestion
 * puts its title into the field.
 */
import { placeSettings } from '../../config/placeSettings';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { runLater } from '../common/behaviours';
import { catchingUp } from './catchingUp';
import { asText, placesOf, type Place, type PlacesReply } from './locationService';

type Suggestion = Omit<Place, '_distance'> & { _distance: string };

interface SuggestionsState {
  ready: boolean;
  keyword: string;
  items: Suggestion[];
}

const initialState: SuggestionsState = { ready: false, keyword: '', items: [] };

/**
 * An unknown distance gives an empty text. 999 gives "999m", and 1000 already gives "1.0km",
 * unlike in `placeRows`, where 1000 is still in metres.
 */
function distanceText(metres: number | undefined): string {
  if (typeof metres !== 'number') return '';
  return metres >= 1000 ? `${(metres / 1000).toFixed(1)}km` : `${metres}m`;
}

export const suggestionsStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    onShow: ({ commit }) => commit('setState', { 'state.ready': true }),

    handleChange({ commit, dispatch }, { data }: { data: { detail: { value: string } } }) {
      commit('setState', { 'state.keyword': data.detail.value });
      void runLater(500, () => dispatch('getSuggestion'));
    },

    getSuggestion: catchingUp<StoreContext<SuggestionsState>>(
      ({ state }) => state.keyword,
      async ({ state: { keyword }, commit }) => {
        // An emptied field asks nothing and leaves the old items in the state; the page hides them
        // while the keyword is empty.
        if (!keyword) return;
        const reply = await vyk.app.run<PlacesReply>('qorlbs_tencent_search.suggestion', {
          region: placeSettings.defaultCity,
          keyword,
          location: asText(placeSettings.defaultPoint),
        });
        console.log('[getSuggestion#action25] 打印关键词提示结果', reply);
        const places = placesOf(vyk, reply, '操作错误(action4)');
        if (!places) return;
        commit('setState', {
          'state.items': places.map((place) => ({ ...place, _distance: distanceText(place._distance) })),
        });
      },
    ),

    clickItem({ commit }, tap: BoundEvent<{ eventData: Suggestion }>) {
      console.log('[clickItem#action15] 打印', tap);
      // Goes round `handleChange`, so the pick itself schedules no lookup.
      commit('setState', { 'state.keyword': tap.context.eventData.title ?? '' });
    },
  });
