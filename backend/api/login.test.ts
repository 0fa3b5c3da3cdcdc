/*
 * Checks sign-up, login, passwords, SMS codes and the binding of numbers by sending requests to a
 * server that keeps its data in memory. The tests share that server and one `app` client, so
 * accounts and limits carry over from one test to the next, and fresh numbers keep them apart.
 * Codes are read from the server's own inbox, because no reply tells them. Where time has to pass,
 * `Date.now` is mocked, which reaches the server since it runs in the same process.
 */
import assert from 'node:assert/strict';
import { after, before, mock, test } from 'node:test';
import { showsSms } from '../http/smsInbox.ts';
import { siteuserTable } from '../records/index.ts';
import { startServer } from '../server.ts';
import { TestApp } from '../testing/client.ts';

const password = { password1: '八位以上的长密码', password2: '八位以上的长密码' };

let server: Awaited<ReturnType<typeof startServer>>;
let app: TestApp;
let lastMobile = 13800000000;
before(async () => {
  // Mocked before the server starts, so that what it logs while starting is silenced too.
  mock.method(console, 'log', () => {});
  server = await startServer({
    port: 0,
    dataFile: ':memory:',
    content: { tables: [], rules: [], methods: {}, seed: () => {} },
  });
  app = await TestApp.open(server);
});
after(() => server.close());

/**
 * Counts up, so that no test runs into the codes and limits of another's number. The first is
 * 13800000001.
 */
const newMobile = () => String((lastMobile += 1));
/**
 * `find` stops at the first message for the number, so after a resend this relies on the newest
 * being found first.
 */
const readCode = (mobile: string) =>
  /\d{6}/.exec(server.backend.smsCodes.inbox.find((message) => message.mobile === mobile)!.text)![0];

/**
 * Without a `phone` a new device asks for the code, so that the limit for a single device isn't
 * used up across tests.
 */
async function sendCode(mobile: string, phone?: TestApp): Promise<string> {
  const reply = await (phone ?? (await TestApp.open(server))).post('verification_code/send_verify_code', { mobile });
  assert.deepEqual(reply, { status: 'success' }, 'the reply must not tell the code');
  return readCode(mobile);
}

/** As if the pause between two messages were over. */
async function resend(mobile: string): Promise<string> {
  const later = Date.now() + 59_000;
  // The clock stands still at that moment while the code is sent. It has to be put back even when
  // sending fails, or the tests after this one would run in the future.
  const clock = mock.method(Date, 'now', () => later);
  try {
    return await sendCode(mobile);
  } finally {
    clock.mock.restore();
  }
}

/**
 * Six digits like a real code, but never the right one: '000000' gives '000001', and everything
 * else gives '000000'.
 */
const wrong = (code: string) => (code === '000000' ? '000001' : '000000');
const account = (action: string, fields: object) => app.post(`capi_company_account/${action}`, fields);
const refusal = async (action: string, fields: object) => (await account(action, fields)).message;

test('an SMS code logs in, once, and every reply with the token names the person', async () => {
  const mobile = newMobile();
  const code = await sendCode(mobile);
  const phone = await TestApp.open(server);
  const { siteuser_token } = await phone.post('capi_company_account/login_with_mobile', { mobile, code });
  // The same code is sent a second time and must be spent, although its ten minutes aren't over.
  assert.equal(await refusal('login_with_mobile', { mobile, code }), '验证码已失效，请重新获取');

  const replies = [await phone.post('darur/login_by_token', { siteuser_token })];
  // The calls below must be recognised by the installation that this reply hands out, so it is
  // stored before they are sent.
  phone.installation = replies[0].installation;
  replies.push(await phone.post('darur/launch'), await phone.post('darur/get_installation_detail'));
  const { object } = await phone.get('siteuser_web/get_siteuser_info_or_blank');
  for (const { installation, installation_store, zstore_state } of replies) {
    // `get_installation_detail` has the registration under `installation_store`; its
    // `installation` holds just the device's number.
    assert.equal((installation_store ?? installation).siteuser_token, siteuser_token);
    assert.equal(zstore_state.siteuser.id, object.id);
  }
  const again = await account('login_with_mobile', { mobile, code: await resend(mobile) });
  assert.ok(again.siteuser_token);
  // The first login made the account and the second found it, so the number still has one.
  assert.equal(server.backend.records.count(siteuserTable, { mobile }), 1);
});

test('whose answer is lost gets it again with the same call, for a while, and nobody else does', async (t) => {
  const phone = await TestApp.open(server);
  const call = async (path: string, fields: object, key = 'a', from = phone) =>
    (await from.send(path, fields, { 'Idempotency-Key': key })).json();
  for (const [action, more] of Object.entries({ login_with_mobile: {}, signup_with_mobile: password })) {
    const [path, mobile] = [`capi_company_account/${action}`, newMobile()];
    // The second call would meet the pause between two messages if the first reply weren't
    // repeated. The key is 'a' for both numbers, so the key alone can't decide what counts as a
    // repeat.
    for (let sent = 0; sent < 2; sent += 1)
      assert.equal((await call('verification_code/send_verify_code', { mobile })).status, 'success');
    const fields = { mobile, code: readCode(mobile), ...more };
    // Sent side by side, so the second may arrive while the first is still at work. It must get
    // the first one's reply, not the news that the code is spent.
    const [first, second] = await Promise.all([call(path, fields), call(path, fields)]);
    assert.ok(first.siteuser_token);
    assert.deepEqual([second, await call(path, fields)], [first, first]);

    // Another key, another device and no key given: each counts as a new call and meets a spent
    // code.
    const lapsed = [() => call(path, fields, 'b'), () => call(path, fields, 'a', app), () => phone.post(path, fields)];
    for (const ask of lapsed) assert.equal((await ask()).message, '验证码已失效，请重新获取');
    // After two minutes the reply is no longer repeated. An unused code would still be good then,
    // so the refusal comes from its having been spent.
    const later = Date.now() + 2 * 60_000;
    const clock = t.mock.method(Date, 'now', () => later);
    assert.equal((await call(path, fields)).message, '验证码已失效，请重新获取');
    clock.mock.restore();
  }
});

test('a code ends after ten minutes, and after five wrong tries', async (t) => {
  const mobile = newMobile();
  const code = await sendCode(mobile);
  // Five wrong tries are still answered as wrong; the sixth is refused although its code is right.
  for (let tries = 0; tries < 5; tries += 1)
    assert.equal(await refusal('login_with_mobile', { mobile, code: wrong(code) }), '验证码错误');
  assert.equal(await refusal('login_with_mobile', { mobile, code }), '验证码错误次数过多，请重新获取');

  const slow = newMobile();
  const oldCode = await sendCode(slow);
  // One millisecond past the ten minutes.
  const later = Date.now() + 10 * 60_000 + 1;
  // `t.mock` puts the clock back by itself when the test ends, unlike the shared `mock` in
  // `resend`.
  t.mock.method(Date, 'now', () => later);
  assert.equal(await refusal('login_with_mobile', { mobile: slow, code: oldCode }), '验证码已失效，请重新获取');
});

test('messages are limited: for a number, for a device, and to real numbers', async () => {
  const send = (mobile: string) => app.post('verification_code/send_verify_code', { mobile });
  const mobile = newMobile();
  assert.equal((await send(mobile)).status, 'success');
  assert.match((await send(mobile)).message, /过于频繁/);
  assert.match((await send('+8613800000')).message, /11位/);
  const replies = [];
  // One message has gone out from `app` already, so nineteen more make twenty and the next is
  // refused. This holds only while no earlier test sends codes from `app`, and later ones need
  // another device for theirs.
  for (let sent = 1; sent <= 20; sent += 1) replies.push(await send(newMobile()));
  assert.deepEqual(
    replies.map(({ status }) => status),
    [...Array(19).fill('success'), 'error'],
  );
});

test('a password is kept as a salted hash, and opens the account of its number only', async () => {
  const [mobile, other] = [newMobile(), newMobile()];
  for (const number of [mobile, other]) {
    const reply = await account('signup_with_mobile', { mobile: number, code: await sendCode(number), ...password });
    assert.ok(reply.siteuser_token);
  }
  const hashes = [mobile, other].map(
    (number) => server.backend.records.find(siteuserTable, { mobile: number })!.data.password_hash,
  );
  // Both accounts have the same password, so different hashes show that each has its own salt.
  assert.notEqual(hashes[0], hashes[1]);
  assert.doesNotMatch(hashes.join(), /密码/);

  assert.ok((await account('login', { username: mobile, password: password.password1 })).siteuser_token);
  const unknown = await refusal('login', { username: newMobile(), password: password.password1 });
  // A wrong password and an unknown number get the same answer, so it can't be used to find out
  // who has an account.
  assert.equal(await refusal('login', { username: mobile, password: 'something else' }), unknown);
  assert.equal(unknown, '用户名或密码错误');
});

test('a number signs up once; with a new code its password can be changed, which ends every login', async () => {
  const mobile = newMobile();
  await account('signup_with_mobile', { mobile, code: await sendCode(mobile), ...password });
  const phone = await TestApp.open(server);
  const { siteuser_token } = await account('login', { username: mobile, password: password.password1 });
  phone.installation = (await phone.post('darur/login_by_token', { siteuser_token })).installation;

  // Signing up spent the first code, and the pause after it isn't over yet.
  const code = await resend(mobile);
  // This refusal must leave the code unspent, because the password is changed with the same one
  // below.
  assert.equal(await refusal('signup_with_mobile', { mobile, code, ...password }), '该手机号已注册，请直接登录');
  const changed = { password1: 'quite another one', password2: 'quite another one' };
  assert.equal((await account('reset_password_by_mobile', { mobile, code, ...changed })).status, 'success');
  assert.equal(await refusal('login', { username: mobile, password: password.password1 }), '用户名或密码错误');
  assert.ok((await account('login', { username: mobile, password: changed.password1 })).siteuser_token);
  // The reset came from `app` and not from this phone, so the phone's login ended with the others.
  assert.deepEqual((await phone.post('darur/launch')).zstore_state.siteuser, {});
});

test('passwords can’t be tried without end, not even all at once', async () => {
  const mobile = newMobile();
  // All twelve are under way before the first is answered. `passwordTries` allows ten, which
  // leaves two refused; if a try were counted only after its password had been checked, more could
  // slip through.
  const tries = Array.from({ length: 12 }, (_, index) => refusal('login', { username: mobile, password: `${index}` }));
  const refused = (await Promise.all(tries)).filter((message) => /次数过多/.test(message));
  assert.equal(refused.length, 2);
});

test('a stranger who guesses passwords and codes doesn’t lock the owner’s own phone out', async () => {
  const mobile = newMobile();
  // Having been logged in on it makes the phone familiar, so `trierOf` counts its tries apart from
  // those of strangers.
  const phone = await loggedIn(server.backend.accounts.signUp(mobile).id);
  // The account exists but has no password yet, so signing up gives it one, which the logins below
  // need.
  await account('signup_with_mobile', { mobile, code: await sendCode(mobile), ...password });
  // One more than the ten tries that are allowed.
  for (let tries = 0; tries < 11; tries += 1) await account('login', { username: mobile, password: 'a guess' });
  const code = await sendCode(mobile, phone);
  // A stranger's newer code and six wrong tries must not spoil the one that the phone asked for,
  // which is used at the end.
  await resend(mobile);
  for (let tries = 0; tries < 6; tries += 1) await account('login_with_mobile', { mobile, code: 'a guess' });

  // Logging out deletes the token but not the row in `sys_familiar_device`, so the phone goes on
  // counting by itself.
  await phone.post('darur/logout');
  const login = { username: mobile, password: password.password1 };
  // Even the right password is refused from a strange device by now, while the same login works
  // from the phone.
  assert.match(await refusal('login', login), /次数过多/);
  assert.ok((await phone.post('capi_company_account/login', login)).siteuser_token);
  assert.ok((await phone.post('capi_company_account/login_with_mobile', { mobile, code })).siteuser_token);
});

test('only the person changes their name and picture, and the picture is a stored one', async () => {
  const phone = await TestApp.open(server);
  const form = { nickname: '阿柚', avatar: 'avatar/7.svg' };
  assert.equal((await phone.post('psiteuser/set_userinfo', form)).status, 'error');
  await phone.logIn(server.backend.records.create(siteuserTable, { nickname: '微信用户' }).id);
  // The extra `is_staff` doesn't make the call fail, but it must not reach the account either, as
  // is checked below.
  assert.equal((await phone.post('psiteuser/set_userinfo', { ...form, is_staff: true })).status, 'success');
  const { object } = await phone.get('siteuser_web/get_siteuser_info_or_blank');
  assert.deepEqual([object._display_nickname, object._display_avatar], ['阿柚', 'avatar/7.svg']);
  assert.notEqual(object.is_staff, true);
  const foreign = { avatar: 'https://elsewhere.test/pixel.gif' };
  assert.equal((await phone.post('psiteuser/set_userinfo', foreign)).message, '头像无效，请重新上传');

  // An upload's key can hold the address that its own request came to, and a request can name any.
  const { files } = server.backend;
  const { record, permit } = files.prepare('cos_public', 'a.svg', 'http://elsewhere.test');
  // The file is really stored, so the refusal below is about its address and not about a missing
  // upload.
  await files.save(record.data.path, permit, Buffer.from('GIF89a'));
  assert.equal((await phone.post('psiteuser/set_userinfo', { avatar: record.data.key })).status, 'error');
});

test('the inbox shows the code to a browser on this machine, and to nobody behind a proxy', async () => {
  const mobile = newMobile();
  const code = await sendCode(mobile);
  const page = await (await fetch(`${server.url}/sms`)).text();
  assert.ok(page.includes(mobile) && page.includes(code));
  // The header marks a request that a proxy passed on, so it no longer counts as this machine's
  // own, although it is sent from here.
  const passedOn = await fetch(`${server.url}/sms`, { headers: { 'X-Forwarded-For': '203.0.113.5' } });
  assert.ok(!(await passedOn.text()).includes(code));
  const { settings } = server.backend;
  // A copy of the settings is changed, since the server shared by the tests must keep its own.
  assert.equal(showsSms({ settings: { ...settings, host: '0.0.0.0' } }), false, 'open to other machines');
});

async function loggedIn(siteuserId: number): Promise<TestApp> {
  const phone = await TestApp.open(server);
  await phone.logIn(siteuserId);
  return phone;
}

const whoIs = async (phone: TestApp) => (await phone.get('siteuser_web/get_siteuser_info_or_blank')).object;

test("a member's reset code goes to their own number only, and the reset ends every login but theirs", async () => {
  const mobile = newMobile();
  const { id } = server.backend.accounts.signUp(mobile);
  const [phone, tablet] = [await loggedIn(id), await loggedIn(id)];
  const ask = async (from: TestApp, number: string) =>
    (await from.post('capi_company_account/send_siteuser_reset_token', { mobile: number })).message;

  assert.equal(await ask(await TestApp.open(server), mobile), '请先登录');
  assert.equal(await ask(phone, newMobile()), '请使用账号绑定的手机号');
  // A reply without a message means that the code was sent.
  assert.equal(await ask(phone, mobile), undefined);
  assert.equal(await ask(phone, mobile), '验证码发送过于频繁，请稍后再试');

  await phone.post('capi_company_account/reset_password_by_mobile', { mobile, code: readCode(mobile), ...password });
  // The phone that asked for the reset is spared. The tablet's login is gone, so its blank person
  // has no id.
  assert.deepEqual([(await whoIs(phone)).id, (await whoIs(tablet)).id], [id, undefined]);
  assert.ok((await account('login', { username: mobile, password: password.password1 })).siteuser_token);
});

test('a number is unbound by its own code, and another bound only when it is free and proved', async () => {
  const [old, taken, free] = [newMobile(), newMobile(), newMobile()];
  const { id } = server.backend.accounts.signUp(old);
  server.backend.accounts.signUp(taken);
  const phone = await loggedIn(id);
  const codes = { old: await sendCode(old, phone), taken: await sendCode(taken), free: await sendCode(free) };

  // Each step builds on the state that the ones before it left, so their order matters; a step
  // without a refusal must succeed. A wrong code is refused before anything is said about the
  // number being taken. The code for `free` is refused in the first step and must still be good in
  // the last.
  const steps: [action: string, fields: object, refusal?: string][] = [
    ['bind_mobile', { mobile: free, code: codes.free }, '请先解绑当前手机号'],
    ['unbind_mobile', { mobile: free, code: wrong(codes.old) }, '验证码错误'],
    ['unbind_mobile', { code: codes.old }],
    ['unbind_mobile', { code: codes.old }, '您的账号尚未绑定手机'],
    ['bind_mobile', { mobile: old, code: codes.old }, '验证码已失效，请重新获取'],
    ['bind_mobile', { mobile: taken, code: wrong(codes.taken) }, '验证码错误'],
    ['bind_mobile', { mobile: taken, code: codes.taken }, '该手机号已绑定其他账号'],
    ['bind_mobile', { mobile: free, code: codes.free }],
  ];
  for (const [action, fields, message] of steps) {
    assert.equal((await phone.post(`psiteuser/${action}`, fields)).message, message, action);
    // While the account has no number, an empty one must not find it.
    assert.equal(server.backend.accounts.find(''), null);
  }
  assert.equal((await whoIs(phone)).mobile, free);
  // Binding another number gives up the claim to the old one, which is then free for somebody
  // else.
  assert.equal(server.backend.accounts.find(old), null);
  assert.equal(await refusal('login_with_mobile', { mobile: free, code: codes.free }), '验证码已失效，请重新获取');
});

test('an unbound number still opens its account, until another is bound', async () => {
  const mobile = newMobile();
  const { id } = server.backend.accounts.signUp(mobile);
  const phone = await loggedIn(id);
  await phone.post('psiteuser/unbind_mobile', { code: await sendCode(mobile, phone) });
  const { siteuser_token } = await account('login_with_mobile', { mobile, code: await sendCode(mobile) });
  phone.installation = (await phone.post('darur/login_by_token', { siteuser_token })).installation;
  const { id: opened, mobile: bound } = await whoIs(phone);
  // `find` matches `unbound_mobile` too, so the login opens the old account instead of making a
  // new one. It doesn't bind the number again: `mobile` stays null.
  assert.deepEqual([opened, bound], [id, null]);
});
