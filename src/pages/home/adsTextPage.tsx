/*
 * Shows the ads of the group 'page' on a page of their own. On each show the store loads the
 * group's context, then sets ready, and only then does the screen mount the ad block with that
 * context.
 */
import { definePage, type PageProps } from '../../runtime/definePage';
import { Include } from '../../runtime/Include';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore } from '../../runtime/store';
import { together } from '../common/behaviours/running';
import { adBlock } from './AdBlock';
import { AdsFrame } from './AdsFrame';
import { loadAdContext, type AdContext } from './adContext';

interface AdsTextState {
  includes: AdContext | null;
  /** The ad group has answered, or failed. */
  ready: boolean;
}

const SLUG = 'app_usedcar-qorads_text';
const AdBlock = definePage({ slug: SLUG, ...adBlock });

const initialState: AdsTextState = { includes: null, ready: false };

export const adsTextStore = (vyk: DarurVykProxy) =>
  defineStore(initialState, {
    async onShow({ commit, dispatch }) {
      // Has to come before ready: the block reads its context in onLoad, and mounted too early it
      // would ask for ads without a group.
      await together(dispatch('loadbannar'));
      commit('setState', { 'state.ready': true });
    },

    async loadbannar({ state, commit }) {
      const context = await loadAdContext(vyk, 'page');
      // Without a group the context of an earlier show is kept.
      commit('setState', { 'state.includes': context ?? state.includes });
    },
  });

function AdsTextScreen({ state, on }: PageProps<typeof adsTextStore>) {
  return (
    <AdsFrame>
      {state.ready && <Include page={AdBlock} value={state.includes} onInput={on('Include1:input::includes')} />}
    </AdsFrame>
  );
}

/** The ads of the general group. */
export default definePage({
  slug: SLUG,
  title: '引用广告页',
  workflowStoreOptionsFactory: adsTextStore,
  Layout: AdsTextScreen,
});
