/*
 * Keeps the state of the personal tab and loads it in dependent steps. A load notes whether
 * someone is logged in, then fetches the platform with its order summary and, side by side, the
 * member; the member's uuid in turn drives the favourites and history lists. A pull repeats only
 * the member branch.
 */
import type { PageProps } from '../../runtime/definePage';
import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type BoundEvent, type StoreContext } from '../../runtime/store';
import { goToHref, loadPlatform, loadSummary, summaryState, type Link, type SummaryState } from '../common/account';
import { loadState, newestOnly, pageLoad, pullRefresh, together, type LoadState } from '../common/behaviours';
import { switchLanguage } from '../common/languages/switchLanguage';
import { listKwargs, listRecords, loadMember, type Member } from '../common/records';

interface PersonalState extends LoadState, SummaryState {
  isReady: boolean;
  log_on: boolean;
  member: Member | null;
  /** These two are only counted, and null until they have answered. */
  collectData: object[] | null;
  browseData: object[] | null;
}

type Context = StoreContext<PersonalState, 'loadDetail' | '获取登录用户信息' | '获取用户收藏信息' | '获取用户浏览记录'>;

/**
 * The row limit sent with both lists. The counts are the lengths of the returned rows, so they
 * reach no further than one request does.
 */
const MOST = 999;

const initialState: PersonalState = {
  ...loadState,
  ...summaryState,
  isReady: false,
  log_on: false,
  member: null,
  collectData: null,
  browseData: null,
};

/**
 * Cleared in one commit, so that no counts are left standing beside an absent member.
 */
const nobody = { 'state.member': null, 'state.collectData': null, 'state.browseData': null };

export function personalTabStore(vyk: DarurVykProxy) {
  const loadRows = (list: 'collectData' | 'browseData', method: MethodName) =>
    newestOnly(async ({ state, commitAt }: Context) => {
      // Without a uuid there is nothing to filter by, so no request is sent.
      const data__member_uuid = state.member?.uuid;
      if (!data__member_uuid) return;
      const rows = await listRecords<object>(vyk, method, listKwargs({ limit: MOST, filters: { data__member_uuid } }));
      // The member may have changed while the request ran; rows fetched for another uuid are
      // dropped. A failed request never gets here, which leaves the earlier rows in place.
      if (state.member?.uuid === data__member_uuid) commitAt(`state.${list}`, rows);
    });

  return defineStore(initialState, {
    ...pageLoad<PersonalState, 'init' | '获取登录用户信息'>(vyk, {
      flag: 'isReady',
      async load({ commit, dispatch }) {
        // Must come before the dispatches, because the member step reads `state.log_on` to decide
        // whether to ask the backend at all.
        commit('setState', { 'state.log_on': Boolean(vyk.getLoginSiteuserId()) });
        await Promise.all([dispatch('init'), dispatch('获取登录用户信息')]);
      },
    }),

    handlePullRefresh: pullRefresh(({ dispatch }: Context) => together(dispatch('获取登录用户信息')), { pause: 0 }),

    async init(context) {
      // The summary is requested only once the platform step has finished.
      await loadPlatform(vyk, context);
      await context.dispatch('loadDetail');
    },

    loadDetail: newestOnly((context: Context) => loadSummary(vyk, context)),

    获取登录用户信息: newestOnly(async ({ state, commit, dispatch }: Context) => {
      const member = state.log_on ? await loadMember(vyk) : null;
      if (!member) return commit('setState', nobody);
      // Has to precede the list loads, which take the uuid from the state and not from an
      // argument.
      commit('setState', { 'state.member': member });
      await Promise.all([dispatch('获取用户收藏信息'), dispatch('获取用户浏览记录')]);
    }),

    获取用户收藏信息: loadRows('collectData', 'collect_vehicle_admin.list'),
    获取用户浏览记录: loadRows('browseData', 'browse_records_admin.list'),

    // The gated way to a page: it opens only if `wxLogin` yields something truthy. `goToHref`
    // below has no such check here.
    async topage(_context, { context: { eventData: page } }: BoundEvent<Link>) {
      if (await vyk.app.wxLogin()) vyk.app.goToPappUrl(page, {}, { redirectTo: false });
    },

    goToHref: goToHref(vyk),
    切换语言: switchLanguage(vyk),
  });
}

export type PersonalProps = PageProps<typeof personalTabStore>;
