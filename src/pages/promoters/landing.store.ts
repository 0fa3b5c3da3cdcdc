import type { PageProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { rememberInviter } from '../common/account/inviter';
import { loadState, pageLoad, together, type LoadState } from '../common/behaviours';
import { readAccount, type AccountState } from './promoterLoads';

declare global {
  interface RouteParams {
    qorpsp_sharetarget: { pshop_id: string };
  }
}

interface LandingState extends AccountState, LoadState {
  siteuserLoaded: boolean;
}

const initialState: LandingState = { ...loadState, member: null, siteuser: null, siteuserLoaded: false };

export function landingStore(vyk: PageProxy<'qorpsp_sharetarget'>) {
  const { onShow: loadMember, retry } = pageLoad<LandingState>(vyk, {
    flag: 'siteuserLoaded',
    needsLogin: true,
    async load({ commit }) {
      const { member, siteuser } = await readAccount(vyk);
      commit('setState', { 'state.member': member, 'state.siteuser': siteuser });
      if (member) vyk.goToHref('default-home', { redirectTo: false, onlyInFront: true });
    },
  });

  return defineStore(initialState, {
    onShow: (context) => together(rememberInviter(vyk, vyk.query.pshop_id), loadMember(context)),
    loadMember,
    retry,
  });
}
