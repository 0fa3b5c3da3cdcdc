/*
 * Supplies the state and actions shared by pages that depend on the user's standing as a promoter.
 * init loads the account and the settings side by side, with the loads a page adds through beside;
 * afterMember runs in sequence, once the account is in the state. Page stores spread these actions
 * into their own.
 */
import { own } from '../../../config/own';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import { goToHref } from '../../common/account';
import { loadState, newestOnly, pullRefresh, together, type LoadState } from '../../common/behaviours';
import type { MemberAccount } from '../../common/records';
import { loadSettings, readAccount, type AccountState, type PromoterSettings } from '../promoterLoads';

export type Standing = '未申请' | '审核中' | '正常运行' | '禁用' | '';

const standings: Record<string, Standing> = { created: '审核中', open: '正常运行', deactive: '禁用' };

function standingOf(siteuser: MemberAccount | null): Standing {
  if (!siteuser) return '';
  // pshop_open is asked first: without it the user counts as 未申请, whatever pshop_state says. With
  // it, 'deactive' gives 禁用, and a state that the table lacks gives ''.
  return siteuser.pshop_open ? (own(standings, siteuser.pshop_state) ?? '') : '未申请';
}

export interface StandingState extends AccountState, LoadState {
  settings: PromoterSettings | null;
  siteuserLoaded: boolean;
  pshopStateDisplay: Standing;
}

export const standingState: StandingState = {
  ...loadState,
  member: null,
  siteuser: null,
  settings: null,
  siteuserLoaded: false,
  pshopStateDisplay: '',
};

interface StandingOptions<State> {
  /** The page's own loads, beside member and settings. Each fails alone. */
  beside?: (context: StoreContext<State>) => Promise<unknown>[];
  /** What follows from the user who has just been loaded. */
  afterMember?: (context: StoreContext<State>, siteuser: MemberAccount | null) => Promise<unknown>;
}

/** The actions of a page that shows where the user stands as a promoter. It asks for no login by itself. */
export function standingActions<State extends StandingState>(
  vyk: DarurVykProxy,
  { beside, afterMember }: StandingOptions<State>,
) {
  const show = ({ commit }: StoreContext<StandingState>, { member, siteuser }: AccountState) =>
    commit('setState', {
      'state.member': member,
      'state.siteuser': siteuser,
      'state.pshopStateDisplay': standingOf(siteuser),
      'state.siteuserLoaded': true,
    });

  async function loadMember(context: StoreContext<State>) {
    // The annotation narrows the page's state to StandingState, so the paths below are checked
    // against a known type and not a generic one.
    const { commit }: StoreContext<StandingState> = context;
    commit('setState', { 'state.hasFailed': false });
    try {
      const account = await readAccount(vyk);
      show(context, account);
      // The member is already on show here, yet a failure in this step still sets hasFailed.
      await afterMember?.(context, account.siteuser);
    } catch (error) {
      commit('setState', { 'state.hasFailed': true });
      throw error;
    }
  }

  const init = newestOnly(async (context: StoreContext<State>) => {
    await together(loadMember(context), loadSettings(vyk, context, '分销设置加载失败'), ...(beside?.(context) ?? []));
  });

  // One wrapped init serves all three entries, so newestOnly sees their calls together.
  return {
    init,
    onShow: init,
    handlePullRefresh: pullRefresh(init, { pause: 0 }),
    login: () => vyk.app.wxLogin(),
    goToHref: goToHref(vyk),
  };
}
