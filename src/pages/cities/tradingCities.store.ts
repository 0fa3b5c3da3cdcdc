/*
 * Holds the state of the page on which a city is picked for another page. On load it takes `type`
 * from the route, then fetches the city list and the earlier choice together. A tap stores the
 * city with that `type` under its own storage key, where the opening page can read it.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { granted, type LoadState, loadState, pageLoad } from '../common/behaviours';
import { letters, type Letter } from '../common/letters/letterGroups';
import type { City } from '../common/places/city';
import type { CityGroup } from './cityPicker.store';

/**
 * Merged into the global route table, which gives `vyk.query` its type for this page.
 */
declare global {
  interface RouteParams {
    qorcity_partlist: { type: string };
  }
}

/** Left for the page that opened this one, which tells its own by `type`. It is not the city whose cars are shown. */
const CHOICE = 'qorcity_selectCity';
type Choice = City & { type: string };

/**
 * The computed key works because `CHOICE` is a constant with a literal type; annotated as a plain
 * string it couldn't name a property here.
 */
declare global {
  interface PageStorage {
    [CHOICE]: Choice;
  }
}

interface TradingCitiesState extends LoadState {
  ready: boolean;
  city_data: CityGroup[];
  selectCity: Choice | null;
  type: string;
  active_letter: string;
  letter_index_data: Letter[];
}

const initialState: TradingCitiesState = {
  ...loadState,
  ready: false,
  city_data: [],
  selectCity: null,
  type: '',
  active_letter: '',
  letter_index_data: letters,
};

export const tradingCitiesStore = (vyk: PageProxy<'qorcity_partlist'>) =>
  defineStore(initialState, {
    ...pageLoad<TradingCitiesState, 'loadCityItems' | 'getSelectedCity'>(vyk, {
      flag: 'ready',
      // The type is committed before the loads start, since `selectCity` reads it from the state.
      // A route without one gives an empty string.
      async load({ commit, dispatch }) {
        commit('setState', { 'state.type': vyk.query.type ?? '' });
        await Promise.all([dispatch('loadCityItems'), dispatch('getSelectedCity')]);
      },
    }),

    async loadCityItems({ commit }) {
      const reply = await vyk.app.run<{ city_groups?: CityGroup[] }>('qorcity_city_web.get_city_list', {});
      commit('setState', { 'state.city_data': granted(reply).city_groups ?? [] });
    },

    // Restores the earlier choice, so that its chip is highlighted when the page opens again.
    async getSelectedCity({ commit }) {
      const choice = await vyk.getStorage(CHOICE);
      console.log('[getSelectedCity#action36] 打印选择的城市', choice);
      commit('setState', { 'state.selectCity': choice });
    },

    async selectCity({ state, commit }, tap: BoundEvent<{ eventData: City }>) {
      console.log('[selectCity#action27] 打印选择的城市', tap);
      // `type` comes last, so it overrides a field of that name in the tapped city. Opened with
      // type 'a', a tap on 杭州市 stores its code and name together with 'a'.
      const choice = { ...tap.context.eventData, type: state.type };
      commit('setState', { 'state.selectCity': choice });
      await vyk.setStorage(CHOICE, choice);
    },

    // Only marks the letter as active; the list of cities stays as it is.
    toggleLetter: ({ commit }, { context: { eventData: letter } }: BoundEvent<{ eventData: Letter }>) =>
      commit('setState', { 'state.active_letter': letter.name }),
  });

export type TradingCitiesProps = PageProps<typeof tradingCitiesStore>;
