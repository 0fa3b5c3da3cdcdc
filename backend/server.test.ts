/*
 * Tests the backend mostly through requests to a real server with a tiny content of one table and
 * two methods. `before` starts it on an in-memory database, and the tests up to the login share it
 * through `server` and `app`. The two tests about data that outlives a restart or a change of code
 * need a file, so each works in a temporary folder of its own. The last one opens the backend
 * directly, without a server.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { openBackend } from './backend.ts';
import { clock } from './clock.ts';
import { gatherContent } from './gatherContent.ts';
import { defineTable, int, published, siteuserTable, text } from './records/index.ts';
import type { Seeder } from './sample/seeder.ts';
import { startServer } from './server.ts';
import { settings } from './settings.ts';
import { TestApp } from './testing/client.ts';
import { decipherBody } from './wire/cipher.ts';
import { forAll } from './methods/index.ts';

const tables = [defineTable('note', { fields: { title: text() }, ...published })];
const methods = {
  fails: forAll({}, () => {
    throw new Error('a secret of the server');
  }),
  write: forAll({}, (_, { records }) => ({ object: records.create(tables[0], { title: '留下' }) })),
};
const content = { tables, rules: [], methods, seed: () => {} };

let server: Awaited<ReturnType<typeof startServer>>;
let app: TestApp;
before(async () => {
  // Port 0 lets the system pick a free port, so requests must take the address from `server.url`.
  server = await startServer({ port: 0, dataFile: ':memory:', content });
  app = await TestApp.open(server);
});
after(() => server.close());

test('a body is read as any other tool of this cipher writes it', () => {
  // From: openssl enc -aes-256-cbc -md md5 -a -A -pass pass:key:17
  const body = 'norvane://U2FsdGVkX1/+byAhYWxH5JJEgdLBLrYv8usJudaeezc=';
  // The command above joins the last two arguments with a colon to form its pass phrase.
  assert.deepEqual(decipherBody(body, 'key', '17'), { a: '中文' });
});

test('a body that can’t be deciphered gets an error reply, and nothing is run', async (t) => {
  t.mock.method(console, 'warn', () => {});
  const wrongTime = await app.send('darur/launch', {}, { 'X-Request-Timestamp': '1' });
  assert.equal(wrongTime.status, 400);
  assert.match(await wrongTime.text(), /无法解密/);
  // Plain `fetch` goes round `TestApp`, so this body arrives without any cipher.
  const plain = await fetch(`${server.url}/zapi/darur/launch`, { method: 'POST', body: '{}' });
  assert.match(await plain.text(), /"status":"error"/);
});

test('what the backend lacks is named in the reply', async () => {
  assert.match((await app.post('ccode/run_ccode', { action: 'no_such.method' })).message, /no_such\.method/);
  assert.match((await app.post('nowhere/at_all')).message, /nowhere\/at_all/);
  // Every plain object inherits `toString`, so a lookup that doesn't check for own keys would find
  // a function here instead of reporting a missing method.
  assert.match((await app.post('ccode/run_ccode', { action: 'toString' })).message, /toString/);
});

test('a method that throws answers plainly and keeps its reason to the log', async (t) => {
  const log = t.mock.method(console, 'error', () => {});
  const reply = await app.post('ccode/run_ccode', { action: 'fails' });
  assert.equal(reply.status, 'error');
  assert.doesNotMatch(reply.message, /secret/);
  // The error itself is the second argument of the log call; its stack holds the message that the
  // reply must not show.
  assert.match(String(log.mock.calls[0].arguments[1].stack), /a secret of the server/);
});

test('a token logs in one installation, until it is logged out', async () => {
  // The record gets a `password_hash` so that the check on the launch reply below has something to
  // look for.
  const siteuser = server.backend.records.create(siteuserTable, { nickname: '小林', password_hash: 'x' });
  const phone = await TestApp.open(server);
  await phone.logIn(siteuser.id);
  const launched = await phone.post('darur/launch');
  assert.equal(launched.zstore_state.siteuser.id, siteuser.id);
  assert.equal(launched.refresh_installation, false);
  assert.doesNotMatch(JSON.stringify(launched), /password_hash/);

  const thief = await TestApp.open(server);
  // A second installation presents the first one's token. It must be asked to refresh, and then be
  // left with no token and no user.
  thief.installation.siteuser_token = phone.installation.siteuser_token;
  const stolen = await thief.send('ccode/run_ccode', { action: 'note_admin.list' });
  assert.equal(stolen.headers.get('X-App-Need-Refresh-Token'), 'true');
  const refreshed = await thief.post('darur/get_installation_detail');
  assert.deepEqual([refreshed.installation_store.siteuser_token, refreshed.zstore_state.siteuser], [undefined, {}]);

  // With the phone's installation id but no token, a logout must not end the phone's login, as the
  // next launch confirms.
  thief.installation = { installation_id: phone.installation.installation_id };
  await thief.post('darur/logout');
  assert.equal((await phone.post('darur/launch')).zstore_state.siteuser.id, siteuser.id);

  const before = { ...phone.installation };
  phone.installation = (await phone.post('darur/logout')).installation;
  assert.equal(phone.installation.siteuser_token, undefined);
  // Putting the old token back shows that the logout ended it on the server, and that the client
  // did not merely forget it.
  phone.installation = before;
  assert.deepEqual((await phone.post('darur/launch')).zstore_state.siteuser, {});
});

test('data outlives a restart', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'backend-'));
  const options = { port: 0, dataFile: join(folder, 'data.sqlite'), content };
  try {
    const first = await startServer(options);
    const registered = await TestApp.open(first);
    const { object } = await registered.run('write');
    await first.close();

    const second = await startServer(options);
    // Built with `new` and given the earlier installation, where `TestApp.open` served for a fresh
    // client; the launch below then shows that the second server still knows it.
    const again = new TestApp(second);
    again.installation = registered.installation;
    assert.equal((await again.post('darur/launch')).refresh_installation, false);
    assert.equal((await again.run('note_web.list', { filters: { uuid: object.uuid } })).objects[0].data.title, '留下');
    await second.close();
  } finally {
    rmSync(folder, { recursive: true });
  }
});

test('data outlives changes of the code, until they make other sample data; then it is kept beside the new', async (t) => {
  const folder = mkdtempSync(join(tmpdir(), 'backend-'));
  t.after(() => rmSync(folder, { recursive: true }));
  t.mock.method(console, 'log', () => {});
  const dataFile = join(folder, 'data.sqlite');

  /** Starts with other code than the last time, registers one more device, and answers how many there are. */
  const start = (title: string, { fields = {}, since = '' } = {}) => {
    const note = defineTable('note', { fields: { title: text(), ...fields } });
    const sample = (seeder: Seeder) => {
      // Dates written year first compare correctly as text. The default '' lets every day pass,
      // while '9999' comes after any day of the present and makes the sample fail.
      assert.ok(seeder.today >= since, 'yet to come');
      seeder.add(note, { title });
    };
    const backend = openBackend({ ...settings, dataFile }, gatherContent({ notes: { tables: { note }, sample } }));
    backend.accounts.register({});
    // The count tells the two outcomes apart: 1 means a new database, while 2 means that the
    // device of an earlier start is still there.
    const { total } = backend.database.get<{ total: number }>('SELECT count(*) AS total FROM sys_installation')!;
    // Changes the stored version, so that the next start finds one that differs from what this
    // start left.
    backend.database.run("UPDATE sys_sample SET version = 'other' || version");
    backend.close();
    return total;
  };
  const inSpring = <Result>(work: () => Result) => clock.at('2026-04-01', work);

  // A later day alone keeps the data, so the second start counts 2. The new title '二' begins a new
  // database with 1, and repeating it gives 2.
  assert.deepEqual([inSpring(() => start('一')), start('一'), start('二'), start('二')], [1, 2, 1, 2]);
  // A further field changes the sample records even under the same title, so both of these starts
  // begin anew.
  assert.deepEqual([start('二', { fields: { size: int() } }), inSpring(() => start('三'))], [1, 1]);
  assert.throws(() => start('三', { since: '9999' }), /yet to come/);
  // The 2 shows that the failed start before it left the database as it was. That data was made
  // for 2026-04-01, a day on which a sample with `since` one day later throws, and so the second
  // start begins anew.
  assert.deepEqual([start('三'), start('三', { since: '2026-04-02' })], [2, 1]);
  // Five starts answered 1. The first had nothing to put aside, so four old files remain, and the
  // start that threw added none.
  const kept = readdirSync(folder).filter((name) => /old\d*$/.test(name));
  assert.deepEqual(kept.sort(), ['data.sqlite.old', 'data.sqlite.old2', 'data.sqlite.old3', 'data.sqlite.old4']);
});
