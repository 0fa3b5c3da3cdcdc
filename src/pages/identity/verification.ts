import type { DarurVykProxy } from '../../runtime/proxy';
import type { StoreContext } from '../../runtime/store';
import { loadState, pageLoad, wait, write, type LoadState } from '../common/behaviours';
import type { Member, MemberData, RecordReply } from '../common/records';
import type { FormState } from './handleChange';
import type { Recognised } from './recognise';

export interface VerificationState extends LoadState, FormState {
  /** The loads have answered. The form shows only for a member. */
  ready: boolean;
  member: Member | null;
}

export const verificationState = { ...loadState, ready: false, member: null };

const LEAVING_DELAY = 1000;

async function leave(vyk: DarurVykProxy) {
  await wait(LEAVING_DELAY);
  vyk.navigateBack();
}

/** The loads of a verification page. Whoever has passed the real-name check is told so, and sent back. */
export function verificationLoad<State extends VerificationState>(
  vyk: DarurVykProxy,
  loadBeside?: (context: StoreContext<State>) => Promise<unknown>,
) {
  const { onShow, retry } = pageLoad<State>(vyk, {
    flag: 'ready' as never,
    async load(context) {
      const { commit }: StoreContext<VerificationState> = context;
      const [reply] = await Promise.all([
        vyk.app.run<RecordReply<MemberData>>('qoruser_member_web.get_create_member', {}),
        loadBeside?.(context),
      ]);
      const member = reply?.status === 'success' && reply.object?.data ? reply.object : null;
      // A form that shows already stays, with what is typed in it.
      if (!member) return;
      if (!member.data.qorbaidu_is_identify) return commit('setState', { 'state.member': member });
      vyk.showToast({ title: '您已实名认证', icon: 'none', duration: 1500 });
      await leave(vyk);
    },
  });
  return { onShow, retry };
}

export const verify = (
  vyk: DarurVykProxy,
  { state, commit }: StoreContext<FormState>,
  method: string,
  kwargs: Record<string, unknown>,
) =>
  write<Recognised>(vyk, {
    loading: {},
    send: () => vyk.app.run(method, kwargs),
    fallback: '操作错误(action25)',
    success: '认证成功',
    reload({ resData }) {
      commit('setState', { 'state.formData': { ...state.formData, ...resData } });
      return leave(vyk);
    },
  });
