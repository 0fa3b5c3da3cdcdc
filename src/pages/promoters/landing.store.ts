/*
 * Reads the visitor's account for the invitation page and sends a member on to the home page; the
 * flag and the retry come from `pageLoad`.
 */
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { loadState, pageLoad, type LoadState } from '../common/behaviours';
import { readAccount, type AccountState } from './promoterLoads';

interface LandingState extends AccountState, LoadState {
  siteuserLoaded: boolean;
}

const initialState: LandingState = { ...loadState, member: null, siteuser: null, siteuserLoaded: false };

export const landingStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    ...pageLoad<LandingState>(vyk, {
      flag: 'siteuserLoaded',
      needsLogin: true,
      async load({ commit }) {
        const { member, siteuser } = await readAccount(vyk);
        commit('setState', { 'state.member': member, 'state.siteuser': siteuser });
        // Without a member the visitor stays here. The account is committed first, before the page
        // is left.
        if (member) vyk.goToHref('default-home', { redirectTo: false });
      },
    }),
  });
