/*
 * Holds the state of the login page and the steps between a typed form and a logged-in user.
 * Password, code and sign-up each check their fields, then go through `requestToken` to
 * `loginByToken`, which loads the user and steps back; a password reset ends in the login form
 * instead. `loadSiteUser` runs on each show and after a login or logout, and sets the flags that
 * choose what the screen draws. Profile edits live in `state.siteuser`, beside the last loaded
 * user in `state.loaded`, until `save` sends them.
 */
import { settings } from '../../config/settings';
import { isNetworkFailure } from '../../net/api';
import type { PageProps } from '../../runtime/definePage';
import type { DarurVykProxy } from '../../runtime/proxy';
import { defineStore, type Action, type BoundEvent, type StoreContext } from '../../runtime/store';
import type { InputEvent } from '../../runtime/views/ZorbelcInput';
import { isGranted, onceUploaded, passesChecks, renew, whileLoading, write, type Check } from '../common/behaviours';
import { createNewest, onceAtATime, together, wait } from '../common/behaviours/running';
import {
  createSmsCodeTimer,
  idleSmsCode,
  isMobile,
  startedSmsCode,
  type SmsCodeState,
} from '../common/behaviours/smsCode';
import type { LoginRules } from './loginRules';

declare global {
  interface PageStorage {
    /** Whose invitation the user has followed. */
    qorigft_invite_id: number | string;
  }
}

export interface Siteuser {
  id: number;
  nickname?: string;
  /** The key of a stored picture. */
  avatar?: string;
  _display_avatar?: string;
  _display_nickname?: string;
}

export type LoginView = 'login' | 'code' | 'signup' | 'retrieve';

export interface LoginState extends SmsCodeState {
  /**
   * Second condition for the profile dialog. It starts as `rules.asksForProfile`, so where that is
   * false a nameless user sets `showAccountModal` and still sees no dialog until
   * `openAccountModal` sets both.
   */
  showNick: boolean;
  /** The first answer has decided between the logged-in panel and the forms. */
  ready: boolean;
  /** Somebody is logged in, and the backend has not told who. */
  hasFailed: boolean;
  view: LoginView;
  platform: string;
  siteuser: Siteuser | null;
  /**
   * What the backend last told; `hidePop` puts it back in place of unsaved edits.
   */
  loaded: { siteuser: Siteuser | null };
  /** Puts the cursor into the nickname once the profile dialog has opened by itself. */
  focus: boolean;
  isLogout: boolean;
  isDev: boolean;
  showAccountModal: boolean;
  /** Also the mobile number, so that it is still there in the next view. */
  username: string;
  password: string;
  password1: string;
  password2: string;
  code: string;
  agree: boolean;
}

type Context = StoreContext<LoginState, 'loginByToken' | 'loadSiteUser' | 'switchToLogin'>;
type Secret = 'password' | 'password1' | 'password2' | 'code';
type Typed = { data: InputEvent };

const UNNAMED = '微信用户';

/** What the nickname's field shows: the platform's stand-in is no name. */
export const shownNickname = (siteuser: Siteuser | null): string =>
  siteuser?.nickname === UNNAMED ? '' : (siteuser?.nickname ?? '');

/**
 * True for undefined, an empty text, '微信用户' and the default from the settings; each makes
 * `showSiteuser` ask for a name.
 */
const isUnnamed = ({ nickname }: Siteuser) =>
  !nickname || nickname === UNNAMED || nickname === settings.defaultNickname;

const initialState: LoginState = {
  ...idleSmsCode,
  showNick: true,
  ready: false,
  hasFailed: false,
  view: 'login',
  platform: 'darur',
  siteuser: null,
  loaded: { siteuser: null },
  focus: false,
  isLogout: false,
  isDev: false,
  showAccountModal: false,
  username: '',
  password: '',
  password1: '',
  password2: '',
  code: '',
  agree: false,
};

/**
 * The order is the order of the messages: without the tick and with '1' as number, the user is
 * told of the agreement only.
 */
const codeChecks = ({ agree, username, code }: LoginState): Check[] => [
  [agree, '请先阅读并同意协议'],
  [isMobile(username), '请输入11位手机号'],
  [code, '请填写验证码'],
];

/**
 * The check for a filled first password is needed beside the comparison, as two empty ones would
 * be equal.
 */
const newPasswordChecks = (state: LoginState): Check[] => [
  ...codeChecks(state),
  [state.password1, '请填写密码'],
  [state.password2 === state.password1, '请重复填写密码并保证两次输入的密码一致'],
];

/**
 * The outer call fixes the rules; the inner one makes a store for one proxy, with a load counter
 * and a code timer of its own.
 */
export const loginStore = (rules: LoginRules) => (vyk: DarurVykProxy) => {
  const { asksForProfile, fallbacks } = rules;
  const firstState: LoginState = { ...initialState, showNick: asksForProfile };
  // Shared by `loadSiteUser` and `save`: whichever starts later makes the earlier one's answer
  // void, so a load begun before a save cannot bring back the old profile.
  const newestLoad = createNewest();
  const codeTimer = createSmsCodeTimer();

  const tell = (message: string) => vyk.alert('提示', message);

  // A second call while the first runs sends nothing, and the loading sign is closed when the
  // steps end early too. As the steps await the whole chain, a login stays locked until it has
  // stepped back.
  const guarded = (steps: (context: Context) => Promise<unknown>) =>
    onceAtATime((context: Context) => whileLoading(vyk, () => steps(context), { mask: true }));

  /** Null for a guest; nothing while a login stands and the answer is lost, which must not look like a logout. */
  async function fetchSiteuser(): Promise<Siteuser | null | undefined> {
    // A rejected request becomes an empty answer, so the load still goes on to set `ready`; a
    // throw would leave the screen blank.
    const { data } = await vyk.fetch('get/siteuser_web/get_siteuser_info_or_blank').catch(() => ({ data: null }));
    const siteuser = data?.object as Siteuser | undefined;
    if (siteuser?.id) return siteuser;
    // A refusal that did come ends in the form, the only way to a login that the backend takes.
    const isLost = typeof data === 'string' || isNetworkFailure(data);
    // An HTML page with id 7 known to the app gives undefined, and the caller keeps what it has;
    // the same page with no id gives null and so the form.
    return isLost && vyk.getLoginSiteuserId() ? undefined : null;
  }

  function showSiteuser(context: Context, siteuser: Siteuser | null) {
    const { commit } = context;
    // Edits not yet saved outlast this, so a name being typed survives the reload when the page
    // shows again.
    renew(context, { siteuser });
    if (rules.resetsView) commit('setState', { 'state.view': 'login' });
    if (!siteuser || !isUnnamed(siteuser)) return;
    commit('setState', { 'state.showAccountModal': true });
    setTimeout(() => commit('setState', { 'state.focus': true }), 500);
  }

  /** Sends what a form holds; the secrets among it are emptied once they have led to a token. */
  async function requestToken({ commitAt, dispatch }: Context, action: string, form: object, secrets: Secret[]) {
    const { data } = await vyk.fetch(`post/capi_company_account/${action}`, { ...form });
    const siteuser_token = data?.siteuser_token;
    // Without a token the status is forced to 'error', whatever the reply says, while a message in
    // the reply is kept for the user.
    if (!isGranted(vyk, siteuser_token ? data : { ...data, status: 'error' })) return;
    // Emptied before the token is used, so they are gone even if `loginByToken` is refused. Name
    // and tick stay.
    for (const secret of secrets) commitAt(`state.${secret}`, '');
    await dispatch('loginByToken', { siteuser_token });
  }

  const change =
    (field: 'username' | Secret) =>
    ({ commitAt }: Context, { data }: Typed) =>
      commitAt(`state.${field}`, data.detail.value);

  const switchTo =
    (view: LoginView): Action<LoginState> =>
    ({ commit }) =>
      commit('setState', { 'state.view': view });

  return defineStore(firstState, {
    onLoad: codeTimer.follow,

    async onShow({ dispatch }) {
      // The load and its closing wait come first; if the page is hidden meanwhile, the timer has
      // to stay off.
      await dispatch('loadSiteUser');
      await dispatch('startCodeTimer');
    },

    startCodeTimer: (context) => codeTimer.start(context),

    async loadSiteUser(context) {
      const { state, commit } = context;
      // Taken before the request, so a load started during it is known to be newer.
      const isNewest = newestLoad.start();
      // Another try is to be seen.
      if (state.hasFailed) commit('setState', { 'state.hasFailed': false, 'state.ready': false });
      const siteuser = await fetchSiteuser();
      if (rules.logTag) console.log(rules.logTag, siteuser?.id);
      if (isNewest()) {
        if (siteuser !== undefined) showSiteuser(context, siteuser);
        // A lost answer counts as failure only when no user is on show; otherwise the old one
        // stays. `ready` is set either way, as the screen waits for it.
        commit('setState', { 'state.ready': true, 'state.hasFailed': siteuser === undefined && !state.siteuser });
      }
      await wait(200);
    },

    changeUsername: change('username'),
    changePassword: change('password'),
    changePassword1: change('password1'),
    changePassword2: change('password2'),
    // Cuts pasted text as well: with a length of 4, '12345' is kept as '1234'.
    changeCode: ({ commit }, { data }: Typed) =>
      commit('setState', { 'state.code': data.detail.value.slice(0, rules.codeLength) }),

    switchToLogin: switchTo('login'),
    switchToCode: switchTo('code'),
    switchToSignup: switchTo('signup'),
    switchToRetrieve: switchTo('retrieve'),

    toggleAgree: ({ state, commit }) => commit('setState', { 'state.agree': !state.agree }),

    viewTerm: onceAtATime(async (_context, { context }: BoundEvent<{ eventData: string }>) =>
      vyk.app.goToPappUrl('qorterms_detail', { type: context.eventData }, { redirectTo: false }),
    ),

    login: guarded(async (context) => {
      const { agree, username, password } = context.state;
      if (!agree) return tell('请先同意协议条款');
      if (!username || !password) return tell('请填写用户名和密码');
      return requestToken(context, 'login', { password, username }, ['password']);
    }),

    codeLogin: guarded(async (context) => {
      const { username, code } = context.state;
      if (!passesChecks(vyk, codeChecks(context.state))) return;
      return requestToken(context, 'login_with_mobile', { code, mobile: username }, ['code']);
    }),

    signup: guarded(async (context) => {
      const { username, code, password1, password2 } = context.state;
      if (!passesChecks(vyk, newPasswordChecks(context.state))) return;
      const form = { code, mobile: username, password1, password2 };
      return requestToken(context, 'signup_with_mobile', form, ['code', 'password1', 'password2']);
    }),

    resetPassword: guarded(async ({ state, commit, dispatch }) => {
      if (!passesChecks(vyk, newPasswordChecks(state))) return;
      const { username: mobile, code, password1, password2 } = state;
      const form = { code, mobile, password1, password2 };
      const { data } = await vyk.fetch('post/capi_company_account/reset_password_by_mobile', form);
      if (!isGranted(vyk, data, fallbacks.reset)) return;
      // No token is taken from a reset, so the user has to log in anew, starting from empty
      // fields.
      commit('setState', {
        'state.username': '',
        'state.code': '',
        'state.password': '',
        'state.password1': '',
        'state.password2': '',
      });
      vyk.showToast({ title: '重置成功', duration: 1500 });
      await wait(1000);
      await dispatch('switchToLogin');
    }),

    async loginByToken({ dispatch }, { siteuser_token }: { siteuser_token: string }) {
      if (!isGranted(vyk, await vyk.loginByToken(siteuser_token))) return;
      vyk.showToast({ title: '登录成功', duration: 1500 });
      if (rules.pauseAfterLogin) await wait(rules.pauseAfterLogin);
      // Comes before the reward, which reads the new user's id from the state.
      await dispatch('loadSiteUser');
      // The login stands, whatever becomes of the invitation.
      if (rules.rewardsInviter) await together(dispatch('qorigftSendReward'));
      await wait(500);
      await dispatch('back');
    },

    async qorigftSendReward({ state }) {
      const inviter_id = await vyk.getStorage('qorigft_invite_id');
      const acceptor_id = state.siteuser?.id;
      if (!inviter_id || !acceptor_id || inviter_id === acceptor_id) return;
      const reply = await vyk.app.run('qorigft_inviterecord_web.create_or_get', { inviter_id, acceptor_id });
      isGranted(vyk, reply, '操作错误(action245)');
    },

    sendCode: guarded(async ({ state, commit }) => {
      if (state.sending) return;
      if (!isMobile(state.username) || !state.agree) {
        tell('请输入11位手机号并同意协议');
        return;
      }
      const { data } = await vyk.fetch('post/verification_code/send_verify_code', { mobile: state.username });
      if (!isGranted(vyk, data, fallbacks.send)) return;
      vyk.showToast({ title: '发送成功', duration: 1500 });
      // Starts the countdown only after a granted request, so a refused one can be tried again at
      // once.
      commit('setState', startedSmsCode);
    }),

    logout: guarded(async ({ commit, dispatch }) => {
      if (!isGranted(vyk, await vyk.logout())) return;
      vyk.showToast({ title: '退出登录成功', duration: 1500 });
      commit('setState', { 'state.isLogout': true });
      await dispatch('loadSiteUser');
    }),

    back: () => vyk.navigateBack({ delta: 1 }),
    topage: () => vyk.app.goToPappUrl('page1', {}, { redirectTo: false }),

    // `showNick` too, or a page whose rules do not ask for a profile could not open the dialog by
    // hand.
    openAccountModal: ({ commit }) => commit('setState', { 'state.showAccountModal': true, 'state.showNick': true }),

    closeAccountModal: ({ commit }) =>
      commit('setState', { 'state.showAccountModal': false, 'state.showNick': asksForProfile }),

    /** Also without a name, as the dialog covers the button that ends the login. The next show asks again. */
    hidePop: ({ state, commit }) =>
      commit('setState', { 'state.showAccountModal': false, 'state.siteuser': state.loaded.siteuser }),

    /** A picture that arrives after the dialog has closed was given up with it. */
    handleUpload({ state, commit }, { data: key }: { data: string }) {
      if (!state.showAccountModal) return;
      commit('setState', { 'state.siteuser.avatar': key, 'state.siteuser._display_avatar': key });
    },

    /** The field reports its text also when it is left; one that was not changed must not replace the name. */
    handleInput({ state, commit }, { data }: Typed) {
      const nickname = data.detail.value;
      // With '微信用户' stored the field shows an empty text; leaving it reports '' again, which
      // equals what was shown, so the stored name stays.
      if (nickname !== shownNickname(state.siteuser)) commit('setState', { 'state.siteuser.nickname': nickname });
    },

    save: onceUploaded(vyk, async ({ state, commit, dispatch }: StoreContext<LoginState, 'closeAccountModal'>) => {
      const { siteuser } = state;
      // Whoever leaves that field empty still has '微信用户' in the state, and this is where it is
      // stopped.
      if (!siteuser || !passesChecks(vyk, [[siteuser.nickname !== UNNAMED, '请填写合理的昵称']])) return;
      const { avatar, nickname } = siteuser;
      await write(vyk, {
        loading: { mask: true },
        send: async () => (await vyk.fetch('post/psiteuser/set_userinfo', { avatar, nickname })).data,
        fallback: fallbacks.save,
        success: '保存成功',
        async next() {
          const isNewest = newestLoad.start();
          const saved = await fetchSiteuser();
          // Both places change, so a later `hidePop` goes back to the saved name. Without a user
          // in the answer the edits stay as they are, and the dialog closes all the same.
          if (saved && isNewest()) commit('setState', { 'state.siteuser': saved, 'state.loaded.siteuser': saved });
          await dispatch('closeAccountModal');
        },
      });
    }),
  });
};

export type LoginProps = PageProps<ReturnType<typeof loginStore>>;
