/*
 * Holds the state of the city picker: the cities by letter, the chosen city and the city the
 * device is in. On load the city list, the position search and the stored choice are fetched side
 * by side. A choice can come from a tap on a city, a tap on the located city or, when none is
 * stored, the search itself. `newestWish` settles their order, so that a slow search can't
 * overwrite a later tap.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { granted } from '../../runtime/refusal';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { findLocatedCity, readStoredCity, storeCity, type City } from '../common/places/city';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import { createNewest, onceAtATime, together } from '../common/behaviours/running';
import { createLetterGroups, createLetterState, type LetterState } from '../common/letters/letterGroups';

export interface CityGroup {
  letter: string;
  items: City[];
}

interface CityPickerState extends LetterState {
  /** Null until they are known. */
  city_data: CityGroup[] | null;
  hot_city_data: City[];
  /** The chosen city. */
  adcode_item: City | null;
  /** The city that the device is in. */
  userCity: City | null;
  refresherTriggered: boolean;
}

type Context = StoreContext<CityPickerState>;

/**
 * The codes have the same form as the stored ones, so a chosen city can also be highlighted among
 * these.
 */
const hotCities: City[] = [
  { code: '310100', name: '上海市' },
  { code: '110100', name: '北京市' },
  { code: '440100', name: '广州市' },
  { code: '330100', name: '杭州市' },
];

const initialState: CityPickerState = {
  ...createLetterState(),
  city_data: null,
  hot_city_data: hotCities,
  adcode_item: null,
  userCity: null,
  refresherTriggered: false,
};

export function cityPickerStore(vyk: DarurVykProxy) {
  // The letter helper decides which groups to show; this callback is where its result enters the
  // state.
  const groups = createLetterGroups<CityPickerState, CityGroup>(({ commit }, shown) =>
    commit('setState', { 'state.city_data': shown }),
  );
  // Created per store, so two open pickers don't outdate each other's searches.
  const newestWish = createNewest();

  // Shows the choice before storing it, so the screen doesn't wait for the storage. The notice is
  // put before the name: '定位' and '杭州市' give '定位杭州市'.
  async function choose({ commit }: Context, city: City, notice: string): Promise<void> {
    commit('setState', { 'state.adcode_item': city });
    vyk.showToast({ title: `${vyk.t(notice)}${vyk.t(city.name)}`, duration: 1500 });
    await storeCity(vyk, city);
  }

  return defineStore(initialState, {
    async onLoad({ commit, dispatch }) {
      // Both actions are started here but awaited last, so reading the stored city doesn't wait
      // for them.
      const load = together(dispatch('loadCityData'), dispatch('loadUserPosition'));
      // Finding the device can take long; the choice made before is known at once.
      commit('setState', { 'state.adcode_item': await readStoredCity(vyk) });
      await load;
    },

    loadCityData: (context) =>
      groups.load(context, async () => {
        const reply = await vyk.app.run<{ city_groups?: CityGroup[] }>(
          'qorcity_area_tools.get_city_data_by_letter',
          {},
        );
        // An answer without groups counts as an empty list, which differs from null, the value for
        // cities not yet known.
        return granted(reply).city_groups ?? [];
      }),

    /** Finds the device's city. It becomes the chosen one when the user taps it ("select"), or when none is chosen. */
    loadUserPosition: onceAtATime(
      async (context: Context, { context: tap }: Partial<BoundEvent<{ eventData: 'select' }>>) => {
        const isNewest = newestWish.start();
        const located = await findLocatedCity(vyk);
        // Committed before the check below: where the device is remains true even if a tap has
        // overtaken the search.
        context.commit('setState', { 'state.userCity': located });
        // Finding the device can take long: a city tapped meanwhile stays.
        if (!isNewest()) return;
        // A tap replaces the chosen city even if one is stored. If the search found nothing, the
        // earlier choice stays and only the toast appears.
        if (tap?.eventData === 'select') {
          if (located) await choose(context, located, '定位');
          else vyk.showToast({ title: '定位失败', duration: 1500 });
        } else if (located) {
          const stored = await readStoredCity(vyk);
          // Reading the storage takes time as well, so a tap may have come in since the first
          // check.
          if (!isNewest()) return;
          // The storage is read again because another page may have stored a city during the
          // search. That city wins, and the located one is written only when nothing was stored.
          context.commit('setState', { 'state.adcode_item': stored ?? located });
          if (!stored) await storeCity(vyk, located);
        }
      },
    ),

    toggleLetter: groups.toggleLetter,

    // Only the code and name are kept, so other fields of a listed city don't reach the state or
    // the storage.
    selectCity: (context, { context: { eventData } }: BoundEvent<{ eventData: City }>) => {
      const { code, name } = eventData;
      // The returned check isn't needed; starting a new wish is enough to outdate a search that is
      // still running.
      newestWish.start();
      return choose(context, { code, name }, '已选择');
    },

    handlePullRefresh: pullRefresh(({ dispatch }) => dispatch('loadCityData')),
  });
}

export type CityPickerProps = PageProps<typeof cityPickerStore>;
