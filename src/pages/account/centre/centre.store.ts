/*
 * Holds the member centre's state and the handlers that its view calls by name. Showing the page
 * and pulling to refresh both dispatch init, which waits for the platform and then starts the
 * member and summary loads side by side. The member's answer fills the member, the account and the
 * dashboard flag in one commit, and so settles which of its two views the page shows.
 */
import type { PageProps } from '../../../runtime/definePage';
import { unlistedPage } from '../../../runtime/pageNames';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore, type StoreContext } from '../../../runtime/store';
import { goToHref, loadPlatform, loadSummary, summaryState, type SummaryState } from '../../common/account';
import { loadState, newestOnly, pullRefresh, together, type LoadState } from '../../common/behaviours';
import { accountOf, loadMember, type Member, type MemberAccount } from '../../common/records';

interface CentreState extends LoadState, SummaryState {
  member: Member | null;
  siteuser: MemberAccount | null;
  /** The first answer has decided between the member's view and the visitor's. */
  siteuserLoaded: boolean;
  showDashboardEntry: boolean;
}

type Context = StoreContext<CentreState, 'init'>;

const initialState: CentreState = {
  ...loadState,
  ...summaryState,
  member: null,
  siteuser: null,
  siteuserLoaded: false,
  showDashboardEntry: false,
};

export function centreStore(vyk: DarurVykProxy) {
  const init = ({ dispatch }: Context) => dispatch('init');
  const openLogin = () => vyk.app.wxGotoLogin();
  // Gives back a handler, not a promise, so it can stand directly as a store action.
  const open = (page: string) => () => vyk.app.goToPappUrl(unlistedPage(page), {}, { redirectTo: false });

  return defineStore(initialState, {
    onShow: init,
    handlePullRefresh: pullRefresh(init, { pause: 0 }),

    async init(context) {
      // Neither load is dispatched before this has finished; if it throws, neither starts.
      await loadPlatform(vyk, context);
      await together(context.dispatch('loadMember'), context.dispatch('loadDetail'));
    },

    loadMember: newestOnly(async ({ commit }: Context) => {
      commit('setState', { 'state.hasFailed': false });
      try {
        const member = await loadMember(vyk);
        // Any link of this chain may be absent; the flag below then falls back to false.
        const permissions = member?.data?.role_uuid__toone?.data?.permissions_keys;
        commit('setState', {
          'state.member': member,
          'state.siteuser': accountOf(member),
          'state.showDashboardEntry': permissions?.includes('adminconsole') ?? false,
          'state.siteuserLoaded': true,
        });
      } catch (error) {
        // The member and siteuserLoaded stay as they were, so a failed refresh leaves a member's
        // page standing.
        commit('setState', { 'state.hasFailed': true });
        throw error;
      }
    }),

    loadDetail: newestOnly((context: Context) => loadSummary(vyk, context)),

    login: openLogin,
    /** The login page shows who is logged in, and logs them out. */
    logout: openLogin,
    goToHref: goToHref(vyk),
    goAdmin: open('dashboard'),
    gotoStaffHome: open('qorsvc_staffhome'),
  });
}

export type CentreProps = PageProps<typeof centreStore>;
