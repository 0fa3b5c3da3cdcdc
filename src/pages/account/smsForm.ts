import type { DarurVykProxy } from '../../runtime/proxy';
import type { BoundEvent, StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views';
import { isGranted, loadState, newestOnly, pageLoad, passesChecks, write, type LoadState } from '../common/behaviours';
import {
  createSmsCodeTimer,
  idleSmsCode,
  isMobile,
  startedSmsCode,
  type SmsCodeState,
} from '../common/behaviours/smsCode';
import { accountOf, loadMember, type MemberAccount } from '../common/records';

/** A form that proves a mobile number by a code sent to it. */
export interface SmsFormState extends LoadState, SmsCodeState {
  ready: boolean;
  siteuser: MemberAccount | null;
  /** The bound number or, without one, what was typed. */
  mobile: string;
  code: string;
}

export const smsFormState: SmsFormState = {
  ...loadState,
  ...idleSmsCode,
  ready: false,
  siteuser: null,
  mobile: '',
  code: '',
};

/** The action of the inputs, each of which names its field. What is typed stays out of the log. */
export const changeField =
  <Field extends string>() =>
  (
    { commitAt }: StoreContext<Record<Field, string>>,
    { context, data }: BoundEvent<{ eventData: Field }, InputEvent>,
  ) => {
    console.log('[handleChange#action48] 打印', context.eventData);
    commitAt(`state.${context.eventData}`, data.detail.value as never);
  };

type Context = StoreContext<SmsFormState, 'loadSiteuser' | 'startCodeTimer'>;

/** The actions that load the user and keep the countdown going. */
export function smsFormActions(vyk: DarurVykProxy) {
  const timer = createSmsCodeTimer();
  const { onShow: load, retry } = pageLoad<SmsFormState, 'loadSiteuser'>(vyk, {
    flag: 'ready',
    needsLogin: true,
    load: ({ dispatch }) => dispatch('loadSiteuser'),
  });
  return {
    retry,
    onLoad: timer.follow,
    startCodeTimer: timer.start,

    async onShow(context: Context) {
      await load(context);
      await context.dispatch('startCodeTimer');
    },

    loadSiteuser: newestOnly(async ({ state, commit }: Context) => {
      const member = await loadMember(vyk);
      const siteuser = accountOf(member);
      if (!siteuser) throw new Error('The member came without their account.');
      // People leave the app to read the message, and come back to the number that they typed.
      const typed = state.siteuser?.mobile ? '' : state.mobile;
      commit('setState', { 'state.siteuser': siteuser, 'state.mobile': siteuser.mobile || typed });
    }),
  };
}

/** Has a code sent, unless the countdown of the last one still runs. Answers whether it was. */
export async function requestCode(vyk: DarurVykProxy, { state, commit }: StoreContext<SmsFormState>, path: string) {
  const { sending, mobile } = state;
  if (sending || !passesChecks(vyk, [[isMobile(mobile), '手机号格式不正确']])) return false;
  const { data } = await vyk.fetch(path, { mobile });
  if (!isGranted(vyk, data, '操作错误(action51)')) return false;
  commit('setState', startedSmsCode);
  return true;
}

interface Submission {
  path: string;
  fields: Record<string, string>;
  success: string;
  /** How long its toast stays, in milliseconds. */
  duration?: number;
}

/** Sends the fields as they are, for the backend to judge, and leaves the page once it agrees. */
export const submit = (
  vyk: DarurVykProxy,
  { commit }: StoreContext<SmsFormState>,
  { path, fields, success, duration = 1500 }: Submission,
) =>
  write(vyk, {
    send: async () => (await vyk.fetch(path, fields)).data,
    fallback: '操作错误(action54)',
    next() {
      vyk.showToast({ title: success, icon: 'success', duration });
      commit('setState', { 'state.sending': false });
      vyk.navigateBack();
    },
  });
