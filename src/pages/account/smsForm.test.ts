/*
 * Runs the two stores that work with a code sent by message, one for binding a mobile and one for
 * resetting a password. The harness answers their calls from canned replies, and fake timers step
 * through the countdown and the loading layer. The cases cover what survives leaving the page,
 * what keeps a countdown from starting, and which replies let a form finish.
 */
import { openPage, settle } from '../common/testing';
import { mobileStore } from './mobile.store';
import { passwordStore } from './password.store';

const MEMBER = 'qoruser_member_web.get_create_member';
const SEND = 'post/verification_code/send_verify_code';
const RESET = 'post/capi_company_account/reset_password_by_mobile';
const BOUND = '13800000001';
/**
 * Stands for an error page that arrives as an ordinary reply. It is a string and not a record, so
 * it must not pass as a yes.
 */
const gateway = () => '<html>502</html>';

/**
 * A null mobile gives an account without a bound number, which is not the same as a member without
 * an account.
 */
const boundTo = (mobile: string | null) => ({ object: { data: { siteuser_id__toone: { mobile } } } });
const typed = (value: string) => ({ detail: { value } });

async function openMobile(bound: string | null) {
  const page = openPage(mobileStore, { replies: { [MEMBER]: boundTo(bound) } });
  await page.show();
  return page;
}

beforeEach(() => {
  // The countdown and the delays then move only when a test advances them, so no case waits in
  // real time.
  jest.useFakeTimers();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => void jest.useRealTimers());

test('the typed number and the countdown outlast a look at the message, even when the reload fails', async () => {
  const page = await openMobile(null);
  await page.fire('handleChange', 'mobile', typed('13900000000'));
  // Not awaited, because the action is still running while its toast is up. The assertion looks at
  // that middle state, and advancing the clock by 500 ms then lets the loading layer go.
  void page.fire('sendCode');
  await settle();
  expect([page.toast, page.isLoading]).toEqual(['发送成功', true]);
  await jest.advanceTimersByTimeAsync(500);
  // A tap during the countdown must send nothing, so the list of sent numbers still has one entry.
  await page.fire('sendCode');
  expect([page.isLoading, page.kwargsOf(SEND)]).toEqual([false, [{ mobile: '13900000000' }]]);

  await page.hide();
  await page.show();
  await page.hide();
  // The failed reload must neither wipe the typed number nor turn the ready page into a failed
  // one.
  page.replies[MEMBER] = new Error();
  await page.show();
  await jest.advanceTimersByTimeAsync(3000);
  expect(page.state).toMatchObject({ mobile: '13900000000', timeout: 55, ready: true });
});

// The first number has ten digits and is refused before a call is made. The second is well formed,
// and it is the reply that gets refused.
test.each([
  ['1390000000', {}, '手机号格式不正确'],
  ['13900000000', gateway, '操作错误(action51)'],
])('no countdown starts for %s (%#)', async (mobile, reply, message) => {
  const page = await openMobile(null);
  page.replies[SEND] = reply;
  await page.fire('handleChange', 'mobile', typed(mobile));
  await page.fire('sendCode');
  expect([page.said, page.state.sending]).toEqual([[`提示: ${message}`], false]);
});

// Whether a number is bound decides between unbinding and binding. Both go out with an empty code,
// which shows that the backend is left to judge the fields.
test.each([
  [BOUND, 'post/psiteuser/unbind_mobile', { code: '' }, '解绑成功。原号码仍能登录此账号，请绑定新号码'],
  [null, 'post/psiteuser/bind_mobile', { code: '', mobile: '' }, '绑定成功'],
])('with the number %s the form goes unchecked to %s', async (bound, method, kwargs, toast) => {
  const page = await openMobile(bound);
  await page.fire('confirm');
  expect([page.calls.at(-1), page.toast, page.opened]).toEqual([{ method, kwargs }, toast, ['back']]);
});

test("the password's toast follows the loading layer, and only a record is a yes to the reset", async () => {
  const page = openPage(passwordStore, { replies: { [MEMBER]: boundTo(BOUND), [RESET]: gateway } });
  await page.show();
  await page.fire('sendCode');
  expect([page.toast, page.isLoading]).toEqual(['发送成功', false]);

  await page.fire('handleChange', 'password', typed('a'));
  await page.fire('confirm');
  expect(page.kwargsOf(RESET)).toEqual([{ code: '', mobile: BOUND, password1: 'a', password2: '' }]);
  // A refusal keeps the page open and the countdown going.
  expect([page.said.at(-1), page.opened, page.state.sending]).toEqual(['提示: 操作错误(action54)', [], true]);

  // An empty record is enough for a yes: the form toasts, leaves and clears the sending flag.
  page.replies[RESET] = {};
  await page.fire('confirm');
  expect([page.toast, page.opened, page.state.sending]).toEqual(['重置成功', ['back'], false]);
});
