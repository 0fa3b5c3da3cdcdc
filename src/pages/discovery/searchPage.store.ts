/*
 * Gathers suggestions and popular searches, and passes a typed text or a chosen series on to a
 * list of cars. The suggestions depend on the member, so the member is loaded first, while the
 * popular searches are fetched alongside. Failures are collected in a single flag instead of
 * stopping the load, and each part that did arrive is shown. The list to open comes from the query
 * and is noted before anything is loaded.
 */
import type { PageProps } from '../../runtime/definePage';
import type { PageName } from '../../runtime/pageNames';
import type { PageProxy } from '../../runtime/proxy';
import { granted, grantedRows } from '../../runtime/refusal';
import { defineStore, type BoundEvent } from '../../runtime/store';
import { loadMember, type Member } from '../common/records/member';
import { pullRefresh } from '../common/behaviours/pullRefresh';
import type { DataRecord, ListReply } from '../common/records/records';
import { logFailedLoad, together } from '../common/behaviours/running';
import { listOf, type PickerParams } from './listOf';

interface HotSearch {
  id: number;
  series_id?: string;
  series_name?: string;
  models_name?: string;
}

interface SearchPageState {
  /** What is typed into the search box. */
  name: string;
  member: Member | null;
  guessData: DataRecord<{ series_id?: string; series_name?: string }>[];
  /**
   * Without "objects" until a reply brings them; the page takes that as not yet answered.
   */
  guessData1: ListReply<{ series_id?: string; name?: string }>;
  hotData: HotSearch[];
  pageName: PageName;
  refresherTriggered: boolean;
  /** A part of the last load failed. What an earlier one brought is still there. */
  hasFailed: boolean;
}

interface Guesses {
  guessList?: SearchPageState['guessData'];
  seriesList?: SearchPageState['guessData1'];
}

declare global {
  interface RouteParams {
    search_page: PickerParams;
  }
}

const initialState: SearchPageState = {
  name: '',
  member: null,
  guessData: [],
  guessData1: {},
  hotData: [],
  pageName: 'page2',
  refresherTriggered: false,
  hasFailed: false,
};

export const searchPageStore = (vyk: PageProxy<'search_page'>) =>
  defineStore(initialState, {
    async onLoad({ commit, dispatch }) {
      commit('setState', { 'state.pageName': listOf(vyk) });
      await dispatch('refresh');
    },

    // Resolves even when parts fail. A member that can't be loaded doesn't set the flag, since
    // only the suggestions and the popular searches report to noteFailure.
    async refresh({ commit, dispatch }) {
      let hasFailed = false;
      const noteFailure = (error: unknown) => {
        logFailedLoad(error);
        hasFailed = true;
      };
      // Guests, and members whose record can't be had, get the general suggestions.
      const guesses = together(dispatch('获取登录用户信息')).then(() => dispatch('猜你喜欢'));
      // Each branch catches its own error. Without that, Promise.all would reject at the first
      // failure and the flag would never be stored.
      await Promise.all([guesses.catch(noteFailure), dispatch('热搜榜单').catch(noteFailure)]);
      // Written after every refresh, so a good one clears an earlier failure.
      commit('setState', { 'state.hasFailed': hasFailed });
    },

    async 获取登录用户信息({ commit }) {
      commit('setState', { 'state.member': await loadMember(vyk) });
    },

    async 猜你喜欢({ state, commit }) {
      // An empty id asks for the general suggestions.
      const member_uuid = state.member?.uuid ?? '';
      const reply = granted(await vyk.app.run<Guesses>('guess_you_like', { member_uuid }));
      commit('setState', { 'state.guessData': reply.guessList ?? [], 'state.guessData1': reply.seriesList ?? {} });
    },

    async 热搜榜单({ commit }) {
      commit('setState', { 'state.hotData': grantedRows(await vyk.app.run<HotSearch[]>('hot_search_list', {})) });
    },

    handlePullRefresh: pullRefresh(({ dispatch }) => dispatch('refresh')),

    /** A typed text clears the series chosen before, and a series the text. */
    topage(
      { state },
      {
        context: { eventData2: series_id, eventData3: search_name },
      }: BoundEvent<{ eventData2?: string; eventData3?: string }>,
    ) {
      // Both are written each time, with an empty string for the one not given; otherwise the list
      // would combine a new text with an old series.
      vyk.setGlobalLocals('series_id', series_id || '');
      vyk.setGlobalLocals('search_name', search_name || '');
      // The parameters, in contrast, carry only what is not empty: series 2001 gives
      // series_id=2001 and no search_name.
      vyk.app.goToPappUrl(
        state.pageName,
        { ...(series_id ? { series_id } : {}), ...(search_name ? { search_name } : {}) },
        { redirectTo: false },
      );
    },
  });

export type SearchPageProps = PageProps<typeof searchPageStore>;
