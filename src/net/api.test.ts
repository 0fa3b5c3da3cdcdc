/*
 * Exercises the request path against a stubbed global `fetch`: what leaves the app (address,
 * headers, enciphered body, idempotency key) and what callers get for good, broken, late or
 * missing answers. `fakeBackend` installs the stub and returns the list in which it records
 * requests, while `decipher` reverses the body's encryption independently, with Node's own crypto.
 * Each test starts with a registered device, so one that needs an unregistered device deletes it
 * first.
 */
import { createDecipheriv, createHash } from 'crypto';
import { appConfigBase } from '../config/appConfig';
import type { ZstoreState } from '../config/appData';
import { settings } from '../config/settings';
import { Api, clearRegisterPromiseCache, created } from './api';
import { deleteLoginData, getInstallation, setInstallation, setLogin } from './installation';
import { onLoginRefused } from './loginEnd';

const root = settings.siteUrl;
const device = { company_id: settings.companyId, installation_id: 'device-1' };

interface Sent {
  url: string;
  method: string;
  headers: Record<string, string>;
  body?: string;
}

/** Answers each request by the part of its address that names it. */
function fakeBackend(
  replies: Record<string, { body: unknown; headers?: Record<string, string>; during?: () => void }>,
) {
  const sent: Sent[] = [];
  globalThis.fetch = jest.fn(async (url: string, init: Omit<Sent, 'url'>) => {
    // Analytics requests are answered but not recorded, so positions such as `sent[0]` count the
    // API calls alone.
    if (url.includes('quarvex')) return new Response('');
    sent.push({ url, ...init });
    // The first matching part wins; a request that none matches fails as a dead network would.
    const name = Object.keys(replies).find((part) => url.includes(part));
    if (!name) throw new TypeError('Network request failed');
    // Runs while the caller is still waiting, which lets a test change the login in the middle of
    // a request.
    replies[name].during?.();
    const { body, headers } = replies[name];
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { headers });
  }) as never;
  return sent;
}

function decipher(body: string, timestamp: string) {
  // After decoding come 8 bytes of marker, 8 of salt, and then the ciphertext.
  const bytes = Buffer.from(body.replace('norvane://', ''), 'base64');
  const secret = Buffer.concat([Buffer.from(`${settings.bodyKey}:${timestamp}`), bytes.subarray(8, 16)]);
  const hashes = [createHash('md5').update(secret).digest()];
  // Three MD5 digests of 16 bytes make the 48 needed: 32 for the key and 16 for the initialisation
  // vector.
  while (hashes.length < 3)
    hashes.push(
      createHash('md5')
        .update(Buffer.concat([hashes[hashes.length - 1], secret]))
        .digest(),
    );
  const key = Buffer.concat(hashes);
  const cipher = createDecipheriv('aes-256-cbc', key.subarray(0, 32), key.subarray(32, 48));
  return JSON.parse(Buffer.concat([cipher.update(bytes.subarray(16)), cipher.final()]).toString());
}

beforeEach(() => {
  // A fulfilled registration stays cached, and a test that deletes the installation would then
  // send without registering again.
  clearRegisterPromiseCache();
  setInstallation(device);
});

test('a get carries its arguments in the query, a post enciphered in the body', async () => {
  const sent = fakeBackend({ '/zapi/a/b': { body: { status: 'success' } } });
  // The empty string and the null are expected to be left out of the query.
  await Api.fetch('get/a/b', { x: 1, y: '', z: null });
  await Api.fetch('post/a/b', { k: 'v' }, { params: { p: 2 } });
  expect(sent[0]).toMatchObject({ url: `${root}/zapi/a/b?x=1`, method: 'GET', body: undefined });
  expect(sent[1]).toMatchObject({ url: `${root}/zapi/a/b?p=2`, headers: { 'Content-Type': 'text/plain' } });
  expect(sent[1].body).toMatch(/^norvane:\/\//);
  expect(decipher(sent[1].body!, sent[1].headers['X-Request-Timestamp'])).toEqual({ k: 'v' });
});

test('texts of every length survive the cipher', () => {
  // The JSON wrapper adds 11 bytes, so even the empty text encrypts something; the others cover
  // multi-byte characters and many cipher blocks.
  for (const text of ['', '藏', 'x'.repeat(16), '卖车'.repeat(500)]) {
    expect(decipher(created({ text }, 5), '5')).toEqual({ text });
  }
});

test('a union path calls another app by its slug', async () => {
  const sent = fakeBackend({ run_ccode_union: { body: { status: 'success' } } });
  await Api.fetch('app/usedcar/act', { n: 1 });
  const { body, headers } = sent[0];
  expect(decipher(body!, headers['X-Request-Timestamp'])).toEqual({
    papp_slug: 'usedcar',
    action: 'act',
    kwargs: { n: 1 },
  });
});

test('a dead network and a reply that is no JSON are answers, not failures', async () => {
  fakeBackend({ '/zapi/a/page': { body: '<html>' } });
  const { data } = await Api.fetch('get/a/gone');
  // The full message contains the error's own text, so it is compared with `error` and only its
  // beginning is spelled out.
  expect(data).toEqual({
    status: 'error',
    error: data.message,
    message: expect.stringMatching(`^网络错误: ${root}/zapi/a/gone `),
  });
  expect((await Api.fetch('get/a/page')).data).toBe('<html>');
});

test('a call whose answer never came is sent again as the same one, for a while', async () => {
  const sent = fakeBackend({ answered: { body: { status: 'success' } }, gateway: { body: '<html>' } });
  const keyOf = async (path: string, kwargs = {}) => {
    await Api.fetch(path, kwargs);
    return sent.at(-1)!.headers['Idempotency-Key'];
  };
  // Only a POST gets a key.
  expect(await keyOf('get/a/lost')).toBeUndefined();
  expect(await keyOf('post/a/answered')).not.toBe(await keyOf('post/a/answered'));

  // One request fails and the other gets a reply that is no JSON. Neither counts as answered, so
  // both calls stay remembered and repeat their keys.
  const [lost, gateway] = [await keyOf('post/a/lost', { n: 1 }), await keyOf('post/a/gateway')];
  expect([lost, gateway]).toEqual([expect.stringMatching(/^[\da-f]{32}$/), await keyOf('post/a/gateway')]);
  expect(await keyOf('post/a/lost', { n: 2 })).not.toBe(lost);
  expect(await keyOf('post/a/lost', { n: 1 })).toBe(lost);

  // A call is remembered for 90 s from its first sending, and repeating it does not extend that.
  // The calls above began no later than now, so at this time they are forgotten.
  const later = Date.now() + 90_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  expect(await keyOf('post/a/lost', { n: 1 })).not.toBe(lost);
  jest.restoreAllMocks();
});

// The first two calls share key A. The second's answer ends that call, so the third gets key B.
// The first's late answer ends A again, which must not remove B, and so the fourth still shares B.
test('the same call again is the same one until an answer comes, and then another', async () => {
  const answers: ((response: Response) => void)[] = [];
  const fetch = jest.fn((_url, _init: Sent) => new Promise((resolve) => answers.push(resolve)));
  globalThis.fetch = fetch as never;
  const send = () => Api.fetch('post/a/slow', { n: 1 });
  const answer = (call: number) => answers[call](new Response('{}'));

  // With a device registered, `fetch` is reached before `send` returns, so `answers` already holds
  // both resolvers.
  const [first, second] = [send(), send()];
  answer(1);
  await second;
  const third = send();
  answer(0);
  await first;
  const fourth = send();
  [2, 3].forEach(answer);
  await Promise.all([third, fourth]);

  const keys = fetch.mock.calls.map(([, { headers }]) => headers['Idempotency-Key']);
  expect(keys).toEqual([keys[0], keys[0], keys[2], keys[2]]);
  expect(keys[2]).not.toBe(keys[0]);
});

// The limit covers reading the body too, so a reply whose headers arrive but whose text never ends
// must fail as well.
test.each([
  ['an answer', () => new Promise(() => {})],
  ['the end of an answer', async () => ({ headers: new Headers(), text: () => new Promise(() => {}) })],
])('a request that waits for %s fails after 30 s', async (_what, answer) => {
  jest.useFakeTimers();
  const fetch = (globalThis.fetch = jest.fn(answer) as jest.Mock);
  const reply = Api.fetch('get/a/slow');
  const isAnswered = jest.fn();
  void reply.then(isAnswered);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(isAnswered).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1_000);
  expect((await reply).data).toMatchObject({ status: 'error', message: expect.stringMatching('^网络错误: ') });
  // The stub ignores the signal, so the reply above came from the timer itself and not from the
  // abort.
  expect(fetch.mock.calls[0][1].signal.aborted).toBe(true);
  jest.useRealTimers();
});

test('two first requests register the device once; a failed registration is tried again', async () => {
  deleteLoginData();
  fakeBackend({ register: { body: { status: 'error' } } });
  // A failed registration rejects, unlike a failed network call, which resolves with an error
  // reply.
  await expect(Api.fetch('get/a/b')).rejects.toThrow('_registerInstallation');

  const sent = fakeBackend({ register: { body: { status: 'success', installation: device } }, '/a/b': { body: {} } });
  await Promise.all([Api.fetch('get/a/b'), Api.fetch('get/a/b')]);
  // Both calls wait for the same registration promise.
  expect(sent.filter(({ url }) => url.includes('register'))).toHaveLength(1);
  expect(getInstallation()).toEqual(device);
});

describe('when the server asks for a refresh', () => {
  const refreshed = { ...device, siteuser_token: 'newer' };
  const replies = (during?: () => void) => ({
    'a/b': { body: { n: 1 }, headers: { 'X-App-Need-Refresh-Token': 'true' } },
    'darur/logout': { body: { status: 'success' }, headers: { 'X-App-Need-Refresh-Token': 'true' } },
    get_installation_detail: { body: { status: 'success', installation_store: refreshed, zstore_state: {} }, during },
  });

  test('the new login is stored before the first reply is answered', async () => {
    const sent = fakeBackend(replies());
    expect((await Api.fetch('get/a/b')).data).toEqual({ n: 1 });
    expect(getInstallation()).toEqual(refreshed);
    // Its reply asks for a refresh too, but logout is among the paths that never trigger one, so
    // the count stays at 1.
    await Api.fetch('post/darur/logout');
    expect(sent.filter(({ url }) => url.includes('get_installation_detail'))).toHaveLength(1);
  });

  test('a login that it ends is told of, and one that the user ends is not', async () => {
    const isTold = jest.fn();
    const stop = onLoginRefused(isTold);
    const state = { ...appConfigBase.zstoreState, siteuser: { id: 7 } } as ZstoreState;
    setLogin({ ...device, siteuser_token: 'ended' }, state);
    // Called directly rather than through a refresh, as when the user logs out: the listener must
    // stay silent.
    setLogin(device, state);
    expect(isTold).not.toHaveBeenCalled();

    setLogin({ ...device, siteuser_token: 'ended' }, state);
    // The refreshed installation has no `siteuser_token`, which ends the login. Both replies below
    // ask for a refresh, yet the listener may be told only once.
    fakeBackend({ ...replies(), get_installation_detail: { body: { status: 'success', installation_store: device } } });
    await Promise.all([Api.fetch('get/a/b'), Api.fetch('get/a/b')]);
    expect(isTold).toHaveBeenCalledTimes(1);
    stop();
  });

  test('a login made meanwhile stays', async () => {
    const login = { ...device, siteuser_token: 'just logged in' };
    // The login changes while the refresh is under way, so the refresh must discard its outdated
    // answer.
    fakeBackend(replies(() => void setInstallation(login)));
    await Api.fetch('get/a/b');
    expect(getInstallation()).toEqual(login);
  });
});
