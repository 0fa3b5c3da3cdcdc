import type { PageProps } from '../../runtime/definePage';
import { defineStore } from '../../runtime/store';

const nextView = { satisfied: 'success', success: 'fail', fail: 'satisfied' } as const;

const initialState: { show_popup: boolean; popup_view: keyof typeof nextView } = {
  show_popup: false,
  popup_view: 'satisfied',
};

/** A showcase: the popup walks through the outcomes of an application, and nothing is applied for. */
export const payLaterStore = () =>
  defineStore(initialState, {
    func12: ({ commit }) => commit('setState', { 'state.show_popup': false }),
    func13: ({ state, commit }) =>
      commit('setState', { 'state.show_popup': true, 'state.popup_view': nextView[state.popup_view] }),
  });

export type PayLaterProps = PageProps<typeof payLaterStore>;
