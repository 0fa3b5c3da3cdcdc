/*
 * Runs the login's store on a test page and checks what the rule sets change: resets, refusals,
 * the invitation and the way back after a login. Each test opens a filled page with `openLogin`,
 * fires events, moves a fake clock and compares the state, the messages and the recorded requests.
 * Delays are pinned by stopping one millisecond short and then passing that last one.
 */
import { openPage } from '../common/testing';
import type { Surroundings } from '../common/testing/testProxy';
import { loginStore } from './login.store';
import { blueRules, defaultRules, type LoginRules } from './loginRules';

/**
 * The keys under which a test sets replies and reads back the arguments of the calls.
 */
const USER = 'get/siteuser_web/get_siteuser_info_or_blank';
const RESET = 'post/capi_company_account/reset_password_by_mobile';
const INVITE = 'qorigft_inviterecord_web.create_or_get';

/**
 * The refusal test compares the state with this same object, to show that no field was emptied.
 */
const filled = { agree: true, username: '13800000000', password: 'p', code: '1', password1: 'a', password2: 'a' };

/**
 * `surroundings` is spread last, so a test with a `proxy` of its own replaces this one whole. The
 * view starts as 'retrieve', which makes a return to 'login' visible in the state.
 */
function openLogin(rules: LoginRules, surroundings: Surroundings = {}) {
  const page = openPage(loginStore(rules), {
    proxy: { loginByToken: async () => ({ status: 'success' }) },
    ...surroundings,
  });
  Object.assign(page.state, filled, { view: 'retrieve' });
  return page;
}

/**
 * The async variant lets promise callbacks run between the timers; the plain one would leave the
 * store's awaited steps pending.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => {
  jest.useFakeTimers();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => void jest.useRealTimers());

test('a reset empties the fields, leaves the countdown, and shows the password view a second later', async () => {
  const page = openLogin(defaultRules);
  // Stands for a running countdown, which has to outlast the reset.
  page.state.sending = true;
  void page.fire('resetPassword');
  // Fired again before the first has ended; the single request expected below shows that the
  // second sends nothing.
  void page.fire('resetPassword');
  await pass(999);
  expect(page.kwargsOf(RESET)).toEqual([{ code: '1', mobile: '13800000000', password1: 'a', password2: 'a' }]);
  expect(page.state).toMatchObject({
    username: '',
    code: '',
    password: '',
    password1: '',
    password2: '',
    view: 'retrieve',
  });
  expect([page.toast, page.isLoading]).toEqual(['重置成功', true]);
  await pass(1);
  expect(page.state).toMatchObject({ view: 'login', sending: true, siteuser: null });
});

test.each([
  ['resetPassword', RESET, defaultRules, '操作错误(action302)'],
  ['resetPassword', RESET, blueRules, '操作错误(action254)'],
  ['sendCode', 'post/verification_code/send_verify_code', defaultRules, '操作错误(action298)'],
  ['sendCode', 'post/verification_code/send_verify_code', blueRules, '验证码发送错误'],
] as const)("a gateway's page refuses %s, and the fields stay (%#)", async (action, path, rules, message) => {
  // A bare string has no message to show, so the alert falls back to the text in
  // `rules.fallbacks`.
  const page = openLogin(rules, { replies: { [path]: () => '<html>502</html>' } });
  await page.fire(action);
  expect(page.said).toEqual([`提示: ${message}`]);
  expect(page.state).toMatchObject({ ...filled, view: 'retrieve', sending: false });
});

// The columns after the rules are the stored inviter, the reply to the invitation, the expected
// calls, the milliseconds until the page goes back, and the alerts. The default page takes 2200,
// which is the 700 of the blue one plus its `pauseAfterLogin` of 1500. The inviter '7' is a string
// and the user's id a number, so they count as different and the call is made.
test.each([
  ['the default page tells of the inviter', defaultRules, 3, {}, 1, 2200, []],
  ['not of the user themselves', defaultRules, 7, {}, 0, 2200, []],
  ['not of nobody', defaultRules, undefined, {}, 0, 2200, []],
  ['a refused invitation is told', defaultRules, '7', { status: 'error' }, 1, 2200, ['提示: 操作错误(action245)']],
  ['a failed one is passed over', defaultRules, 3, new Error(), 1, 2200, []],
  ['the blue page neither pauses nor tells', blueRules, 3, {}, 0, 700, []],
])('%s, and goes back on time', async (_name, rules, inviter_id, reply, calls, takes, alerts) => {
  const page = openLogin(rules, {
    storage: { qorigft_invite_id: inviter_id },
    replies: { [USER]: { object: { id: 7, nickname: '阿柚' } }, [INVITE]: reply },
  });
  // Not awaited, since the login waits on timers that move only with `pass`.
  void page.store.dispatch('loginByToken', { siteuser_token: 'token' });
  await pass(takes - 1);
  expect(page.opened).toEqual([]);
  await pass(1);
  expect([page.opened, page.said]).toEqual([['back'], ['登录成功', ...alerts]]);
  expect(page.kwargsOf(INVITE)).toEqual(Array(calls).fill({ inviter_id, acceptor_id: 7 }));
});

test.each([
  ['default', defaultRules, { view: 'retrieve', showNick: false, code: '12345678' }],
  ['blue', blueRules, { view: 'login', showNick: true, code: '123456' }],
])('a show of the %s page, to a user without a name', async (_name, rules, state) => {
  const page = openLogin(rules, { replies: { [USER]: { object: { id: 7 } } } });
  // Eight digits are typed: the blue rules cut them to `codeLength`, giving '123456', while the
  // default rules set no length and keep them all.
  await page.fire('changeCode', undefined, { detail: { value: '12345678' } });
  void page.show();
  await pass(200);
  expect(page.state).toMatchObject({ ...state, username: filled.username, showAccountModal: true });

  // Opening and saving the account dialog closes it, but must leave `showNick` as the load had set
  // it.
  await page.fire('openAccountModal');
  await page.fire('save');
  expect(page.state).toMatchObject({ showNick: state.showNick, showAccountModal: false });
});
