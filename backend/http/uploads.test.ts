/*
 * Uploads files to a running backend in the way of each supported store, and checks what is kept,
 * served and refused. Each entry of `stores` plays one client: it gets a permission where its
 * protocol has such a step, posts the form through `sendForm`, and reports the upload where that
 * is expected. The same test then runs over all of them. The server and its counts are shared, so
 * the order of the tests matters.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Answer } from '../sample/person.ts';
import { startServer } from '../server.ts';
import { TestApp } from '../testing/client.ts';

const pixel = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);
const page = Buffer.from('<script>alert(1)</script>');

let server: Awaited<ReturnType<typeof startServer>>;
let app: TestApp;
before(async () => {
  server = await startServer({ port: 0, dataFile: ':memory:', uploadLimit: 100_000 });
  app = await TestApp.open(server);
});
after(() => server.close());

function sendForm(url: string, fields: Record<string, string>, bytes: Buffer): Promise<Response> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  // Name and declared type are the same whatever the bytes are, so a picture and a page differ in
  // their content alone.
  form.append('file', new Blob([new Uint8Array(bytes)], { type: 'application/octet-stream' }), 'car.png');
  return fetch(url, { method: 'POST', body: form });
}

/**
 * Each resolves to the backend's answer, or to the bare HTTP status when the form was refused,
 * which lets the shared test compare it with 415 and 413.
 */
const stores: Record<string, (bytes: Buffer) => Promise<Answer>> = {
  async qiniu(bytes) {
    const { object } = await app.post('pagestatic_admin/create_with_token', { filename: 'car.png', bucket: 'zadado4' });
    const sent = await sendForm(`${server.url}/upload/`, { token: object._token, key: object.key }, bytes);
    if (sent.status !== 200) return sent.status;
    // The store's own reply to the form is handed on as `data`: here the client, not the store,
    // tells the backend about the file.
    return app.post('pagestatic_admin/update_after_upload', {
      id: object.id,
      key: object.key,
      data: await sent.json(),
    });
  },
  async cos(bytes) {
    const { object } = await app.get('oss/create_upload_config?provider=cos&filename=car.png');
    const { url, key, post_form } = object.config;
    // Without this status the route answers 204, and the check below would take the success for a
    // refusal.
    const sent = await sendForm(url, { ...post_form, key, success_action_status: '200' }, bytes);
    if (sent.status !== 200) return sent.status;
    return app.post('oss/after_upload', { pagestatic_id: object.pagestatic.id });
  },
  async aliyun_oss(bytes) {
    const { object } = await app.get('aliyun_oss/create_upload_config?provider=aliyun_oss&filename=car.png');
    const { url, ...fields } = object.config;
    const sent = await sendForm(url, fields, bytes);
    return sent.status === 200 ? sent.json() : sent.status;
  },
  async minio(bytes) {
    const sent = await sendForm(`${server.url}/zapi/minio/upload`, { provider: 'minio' }, bytes);
    return sent.status === 200 ? sent.json() : sent.status;
  },
};

for (const [provider, upload] of Object.entries(stores)) {
  test(`${provider}: an uploaded picture is served again, a page or too large a file is not taken`, async () => {
    const { status, object } = await upload(pixel);
    assert.equal(status, 'success');
    const address =
      provider === 'qiniu' ? `/media/${object.key}` : `/zapi/oss/get_public_url?uri=${encodeURIComponent(object.key)}`;
    const served = await fetch(server.url + address);
    assert.equal(served.headers.get('Content-Type'), 'image/png');
    assert.deepEqual(Buffer.from(await served.arrayBuffer()), pixel);

    assert.equal(await upload(page), 415);
    // Over 200,000 bytes go beyond even the room for a whole form, 100,000 + 65,536 = 165,536.
    assert.equal(await upload(Buffer.concat([pixel, Buffer.alloc(200_000)])), 413);
  });
}

test('an upload needs its own permission, once', async () => {
  const { object } = await app.post('pagestatic_admin/create_with_token', { filename: 'a.png' });
  const send = (token: string) => sendForm(`${server.url}/upload/`, { token, key: object.key }, pixel);
  // Neither wrong token may use up the right one, which has to work once below.
  assert.deepEqual([(await send('guess')).status, (await send('')).status], [403, 403]);
  // Reporting an upload before any bytes have arrived must fail, though the record exists already.
  assert.equal((await app.post('pagestatic_admin/update_after_upload', { id: object.id })).status, 'error');
  assert.deepEqual([(await send(object._token)).status, (await send(object._token)).status], [200, 403]);
});

test('a guest uploads so many files an hour, and a member more', async () => {
  const permit = async (from: TestApp) => (await from.post('pagestatic_admin/create_with_token', {})).status;
  const guest = await TestApp.open(server);
  // The answers are ignored, as earlier tests may have used up a part of the hour. A second, fresh
  // guest is then refused, so guests share a count. A test added after this one would find it
  // spent.
  for (let count = 0; count < 60; count += 1) await permit(guest);
  assert.equal(await permit(await TestApp.open(server)), 'error');
  await guest.logIn(server.backend.accounts.signUp('13977770021').id);
  assert.equal(await permit(guest), 'success');
});
