/*
 * Holds what a store needs to load a member for the real-name check and to submit it. A member who
 * has already passed is told so and sent back, while another goes into the state for the form. A
 * successful submission merges the reply into the form and leaves by the same delayed step back.
 */
import type { MethodName } from '../../runtime/backendNames';
import type { DarurVykProxy } from '../../runtime/proxy';
import type { StoreContext } from '../../runtime/store';
import { loadState, wait, write, type LoadState } from '../common/behaviours';
import { loadMember, type Member } from '../common/records';
import type { FormState } from './handleChange';
import type { Recognised } from './pictureReader';

export interface VerificationState extends LoadState, FormState {
  /** The loads have answered. The form shows only for a member. */
  ready: boolean;
  member: Member | null;
}

export const verificationState = { ...loadState, ready: false, member: null };

const LEAVING_DELAY = 1000;

async function leave(vyk: DarurVykProxy) {
  // Gives the message a second on screen before the page goes.
  await wait(LEAVING_DELAY);
  vyk.navigateBack();
}

/** The action that loads the member. Whoever has passed the real-name check is told so, and sent back. */
export const loadMemberToVerify =
  (vyk: DarurVykProxy) =>
  async ({ commit }: StoreContext<VerificationState>) => {
    const member = await loadMember(vyk);
    // Returning without a commit keeps the member of an earlier show, and with it the form.
    if (!member) return;
    if (!member.data.qorbaidu_is_identify) return commit('setState', { 'state.member': member });
    vyk.showToast({ title: '您已实名认证', icon: 'none', duration: 1500 });
    await leave(vyk);
  };

export const verify = (
  vyk: DarurVykProxy,
  { state, commit }: StoreContext<FormState>,
  method: MethodName,
  kwargs: Record<string, unknown>,
) =>
  write<Recognised>(vyk, {
    loading: {},
    send: () => vyk.app.run(method, kwargs),
    fallback: '操作错误(action25)',
    success: '认证成功',
    next({ resData }) {
      // Spreading a null or missing resData adds nothing, so the typed values then stay as they
      // are.
      commit('setState', { 'state.formData': { ...state.formData, ...resData } });
      return leave(vyk);
    },
  });
