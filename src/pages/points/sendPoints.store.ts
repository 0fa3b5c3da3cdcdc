/*
 * Holds the form for giving points to another user and sends it. The page's load fetches the
 * member for the balance, and `save` checks the fields, sends them and then empties the form and
 * reads the balance again.
 */
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type StoreContext } from '../../runtime/store';
import {
  isMobileNumber,
  loadState,
  onceAtATime,
  pageLoad,
  passesChecks,
  write,
  type LoadState,
} from '../common/behaviours';
import { loadUserInfo, type MemberState } from '../common/ledger';

interface SendState extends LoadState, MemberState {
  ready: boolean;
  /** The fields give a number where the typed text is one. */
  mobile: number | string | null;
  credit: number | string;
}

const initialState: SendState = { ...loadState, ready: false, member: null, mobile: null, credit: 0 };

export function sendPointsStore(vyk: DarurVykProxy) {
  const { onShow, retry } = pageLoad<SendState, 'loadUserInfo'>(vyk, {
    flag: 'ready',
    needsLogin: true,
    load: ({ dispatch }) => dispatch('loadUserInfo'),
  });

  return defineStore(initialState, {
    onShow,
    retry,
    loadUserInfo: loadUserInfo(vyk),
    goCheck: () => vyk.navigateBack(),

    save: onceAtATime(async ({ state, commit, dispatch }: StoreContext<SendState, 'loadUserInfo'>) => {
      // An empty field is null, which has to become '' here and not the text "null".
      const mobile = String(state.mobile ?? '');
      // Cuts to a whole number: 12.7 gives 12. Both 0.9, cut to 0, and "abc", which gives NaN, are
      // falsy and so fail the check below.
      const credit = Number.parseInt(String(state.credit), 10);
      if (
        !passesChecks(vyk, [
          [isMobileNumber(mobile), '请填写正确的手机号'],
          [credit, '请填写正确的积分'],
        ])
      )
        return;
      await write(vyk, {
        confirm: '是否确认赠送积分？',
        send: () => vyk.app.run('qorcredit_user.send_to_siteuser', { credit, mobile }),
        success: '赠送成功',
        reload: () => dispatch('loadUserInfo'),
        // The emptied fields no longer pass the checks, so another tap cannot repeat the gift.
        next() {
          commit('setState', { 'state.mobile': null, 'state.credit': 0 });
          return dispatch('loadUserInfo');
        },
      });
    }),
  });
}

export type SendPointsProps = PageProps<typeof sendPointsStore>;
