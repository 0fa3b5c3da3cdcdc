/*
 * Runs the login store against a made-up app object and checks what it sends, says and keeps.
 * `openLogin` opens a store whose backend answers from a table keyed by path; tests change that
 * table, or a function on `vyk`, between steps to play the next answer. Time is faked, so the
 * store's waits pass only when a test moves the clock, and `run` does so for a whole action.
 */
import { openPage } from '../common/testing';
import { openStore } from '../common/testing/testStore';
import { loginStore, type LoginState } from './login.store';
import { plainRules } from './loginRules';

const plainStore = loginStore(plainRules);
/**
 * Plays an answer that is a web page: the store receives a string instead of an object.
 */
const html = '<html>502 Bad Gateway</html>';
const buyer = { id: 7, nickname: '阿柚', avatar: 'a.svg' };
/**
 * Passes the checks of the forms tested here, so a test can spoil one field and know which check
 * spoke.
 */
const filled = { agree: true, username: '13800000000', password: 'p', code: '1', password1: 'a', password2: 'a' };

type LoginAction = keyof ReturnType<typeof plainStore>['actions'];

/** The login over a backend that answers `replies` by path; what it does to the app is recorded. */
function openLogin(replies: Record<string, unknown> = {}, state: Partial<LoginState> = {}) {
  const said: string[] = [];
  const sent: string[] = [];
  const vyk = {
    platform: 'darur',
    async fetch(path: string, fields: object = {}) {
      // Only posts are recorded, so loads do not blur a test of what was sent. The third part of
      // the path is the name: 'post/psiteuser/set_userinfo' is noted as 'set_userinfo' with its
      // fields as JSON.
      if (path.startsWith('post/')) sent.push(`${path.split('/')[2]} ${JSON.stringify(fields)}`);
      const reply = replies[path.split('/')[2]];
      // A path missing from the table counts as granted. A function is called and awaited, which
      // lets a test answer late.
      return { data: await (typeof reply === 'function' ? reply() : (reply ?? { status: 'success' })) };
    },
    alert: (_title: string, message: string) => said.push(message),
    showToast: ({ title }: { title: string }) => said.push(title),
    endLoading: jest.fn(),
    openLoading: (): (() => void) => vyk.endLoading,
    loginByToken: jest.fn(async () => ({ status: 'success' })),
    logout: async () => ({ status: 'success' }),
    getLoginSiteuserId: (): number | undefined => undefined,
    whenDrawn: async () => {},
    navigateBack: jest.fn(),
  };
  const store = openStore(plainStore, vyk);
  // Laid over the initial state before `onLoad`, so the store starts from what the test needs.
  Object.assign(store.state, state);
  void store.dispatch('onLoad');
  /** Runs an action through all its waits. */
  const run = async (name: LoginAction, payload?: object) => {
    // Awaiting at once would hang, as the action's timers fire only when the next line moves the
    // clock.
    const ended = store.dispatch(name, payload);
    await jest.advanceTimersByTimeAsync(1000);
    await ended;
  };
  const type = (text: string) => store.dispatch('handleInput', { data: { detail: { value: text } } });
  return { store, state: store.state, vyk, said, sent, run, type };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

// Messages are compared joined, so a second one would fail the test. In the row with neither tick
// nor full number only the agreement is named, because the first failed check is the one reported.
// A further code asked for during the countdown is refused silently.
test.each<[action: LoginAction, missing: Partial<LoginState>, message: string]>([
  ['login', { agree: false }, '请先同意协议条款'],
  ['login', { password: '' }, '请填写用户名和密码'],
  ['codeLogin', { agree: false, username: '1' }, '请先阅读并同意协议'],
  ['codeLogin', { username: '+8613800000000' }, '请输入11位手机号'],
  ['codeLogin', { code: '' }, '请填写验证码'],
  ['signup', { username: '138000000001' }, '请输入11位手机号'],
  ['signup', { password1: '' }, '请填写密码'],
  ['signup', { password2: 'b' }, '请重复填写密码并保证两次输入的密码一致'],
  ['sendCode', { agree: false }, '请输入11位手机号并同意协议'],
  ['sendCode', { sending: true, username: '' }, ''],
])('%s with %j sends nothing', async (action, missing, message) => {
  const { run, said, sent, vyk } = openLogin({}, { ...filled, ...missing });
  await run(action);
  expect([said.join(), sent]).toEqual([message, []]);
  expect(vyk.endLoading).toHaveBeenCalled();
});

test.each([
  ['login', 'login', 'password'],
  ['codeLogin', 'login_with_mobile', 'code'],
  ['signup', 'signup_with_mobile', 'password1'],
] as const)('%s hands the token on, empties its secret and goes back', async (action, path, secret) => {
  const replies = { [path]: { siteuser_token: 'token' }, get_siteuser_info_or_blank: { object: buyer } };
  const { run, state, said, vyk, sent } = openLogin(replies, filled);
  // A second tap while the first is under way: `sent` must still hold one request.
  void run(action);
  await run(action);
  expect(sent).toHaveLength(1);
  expect(vyk.loginByToken).toHaveBeenCalledWith('token');
  expect([state[secret], state.siteuser, said]).toEqual(['', buyer, ['登录成功']]);
  expect(vyk.navigateBack).toHaveBeenCalledTimes(1);
});

// The last case has status 'success' and still counts as a refusal, since no token came with it.
test.each([
  ['a refusal', { status: 'error', message: '用户名或密码错误' }, '用户名或密码错误'],
  ['a gateway’s page', html, '操作错误！'],
  ['a reply without a token', { status: 'success' }, '操作错误！'],
])('%s keeps what was typed', async (_name, reply, message) => {
  const { run, state, said, vyk } = openLogin({ login: reply }, filled);
  await run('login');
  expect([said, state.password]).toEqual([[message], 'p']);
  expect(vyk.loginByToken).not.toHaveBeenCalled();
});

test.each([
  ['stays on the login is led back', false, ['back']],
  ['has left the login before it ends stays where they are', true, []],
])('whoever %s', async (_name, leaves, opened) => {
  const page = openPage(plainStore, { proxy: { loginByToken: async () => ({ status: 'success' }) } });
  const ended = page.store.dispatch('loginByToken', { siteuser_token: 'token' });
  // The page is covered while the login still waits, so the step back comes due when it is no
  // longer in front.
  if (leaves) page.cover();
  await jest.advanceTimersByTimeAsync(1000);
  await ended;
  expect(page.opened).toEqual(opened);
});

test('the wait for the next code stands still while the page is hidden, and ends with it', async () => {
  const { store, state, run } = openLogin({}, filled);
  await run('onShow');
  await run('sendCode');
  await jest.advanceTimersByTimeAsync(10_000);
  const left = state.timeout;
  // 60 seconds, less 1 that `run` lets pass and the 10 moved here, leave about 49; the bounds
  // allow one tick either way.
  expect(left).toBeGreaterThanOrEqual(48);
  expect(left).toBeLessThanOrEqual(50);
  await store.dispatch('onHide');
  await jest.advanceTimersByTimeAsync(60_000);
  expect([state.timeout, state.sending]).toEqual([left, true]);
  await run('onShow');
  await jest.advanceTimersByTimeAsync(left * 1000);
  expect([state.timeout, state.sending]).toEqual([60, false]);
  await store.dispatch('onUnload');
  expect(jest.getTimerCount()).toBe(0);
});

test('a page left while it loads starts no timer', async () => {
  const { store, run } = openLogin();
  const shown = run('onShow');
  // Hidden during the load, so `startCodeTimer` is reached only after the page has gone.
  await store.dispatch('onHide');
  await shown;
  expect(jest.getTimerCount()).toBe(0);
});

test('of overlapping loads the newest counts', async () => {
  const replies: Record<string, unknown> = {
    // Answers 300 ms later with no user; were it to count, it would replace the buyer by null.
    get_siteuser_info_or_blank: () => new Promise((answer) => setTimeout(answer, 300, {})),
  };
  const { run, state } = openLogin(replies);
  void run('loadSiteUser');
  replies.get_siteuser_info_or_blank = { object: buyer };
  await run('loadSiteUser');
  expect([state.ready, state.siteuser]).toEqual([true, buyer]);
});

test('a user without a name is asked for one, and what they type survives the next load', async () => {
  const replies: Record<string, unknown> = { get_siteuser_info_or_blank: { object: { id: 7, nickname: '微信用户' } } };
  const { run, type, state, said, sent } = openLogin(replies);
  await run('onShow');
  expect([state.showAccountModal, state.focus]).toEqual([true, true]);
  // The field already shows the placeholder name as empty, so an empty text changes nothing and
  // `save` refuses the old name.
  await type('');
  await run('save');
  expect([state.siteuser?.nickname, said, sent]).toEqual(['微信用户', ['请填写合理的昵称'], []]);

  await type('慢慢开');
  await run('handleUpload', { data: 'new.jpg' });
  await run('onShow');
  expect(state.siteuser).toMatchObject({ nickname: '慢慢开', avatar: 'new.jpg', _display_avatar: 'new.jpg' });

  // The read after saving is lost, so the typed name stays and the dialog closes anyway.
  replies.get_siteuser_info_or_blank = html;
  await run('save');
  expect(sent).toEqual(['set_userinfo {"avatar":"new.jpg","nickname":"慢慢开"}']);
  expect([state.siteuser?.nickname, state.showAccountModal]).toEqual(['慢慢开', false]);
});

test('a lost answer is not taken for a logout', async () => {
  const replies: Record<string, unknown> = { get_siteuser_info_or_blank: html };
  const { run, vyk, state } = openLogin(replies);
  await run('onShow');
  expect([state.ready, state.hasFailed]).toEqual([true, false]);
  // The same answer now means something else: with an id known to the app, a user is logged in and
  // only the reply is missing.
  vyk.getLoginSiteuserId = () => buyer.id;
  await run('onShow');
  expect([state.ready, state.hasFailed]).toEqual([true, true]);
  replies.get_siteuser_info_or_blank = { object: buyer };
  await run('loadSiteUser');
  replies.get_siteuser_info_or_blank = html;
  await run('onShow');
  // With a user already on show, a lost answer is no failure.
  expect([state.siteuser, state.hasFailed]).toEqual([buyer, false]);
});

test('the profile closes without a picture too, and forgets what was not saved', async () => {
  const pictureless = { ...buyer, avatar: '' };
  const replies: Record<string, unknown> = { get_siteuser_info_or_blank: { object: pictureless } };
  const { run, type, state } = openLogin(replies);
  await run('onShow');
  await run('openAccountModal');
  await type('另一个名字');
  await run('hidePop', { data: false });
  await run('handleUpload', { data: 'late.jpg' });
  await run('onShow');
  expect([state.showAccountModal, state.siteuser]).toEqual([false, pictureless]);
});

test('a logout shows the form again; a refused one changes nothing', async () => {
  const replies: Record<string, unknown> = { get_siteuser_info_or_blank: { object: buyer } };
  const { run, vyk, state, said } = openLogin(replies);
  await run('onShow');
  const { logout } = vyk;
  vyk.logout = async () => ({ status: 'error', message: '退出登录失败' });
  await run('logout');
  expect([said, state.siteuser]).toEqual([['退出登录失败'], buyer]);
  vyk.logout = logout;
  // A user object without an id is how the backend tells of a guest.
  replies.get_siteuser_info_or_blank = { object: {} };
  await run('logout');
  expect([state.isLogout, state.siteuser]).toEqual([true, null]);
});
