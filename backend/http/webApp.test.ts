/*
 * Serves a small built app from a temporary folder and checks which addresses open it, which are
 * not found, and what browsers are told to cache. The web root is a subfolder, with secret.txt
 * beside it, so that a path climbing out of the root would have something to find. Most requests
 * use fetch; `statusOf` is for paths that must reach the server unchanged.
 */
import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { startServer } from '../server.ts';

const folder = mkdtempSync(join(tmpdir(), 'web-'));
const webRoot = join(folder, 'web');
/**
 * 21 characters 200 times make 4200, repetitive enough to shrink far below a quarter.
 */
const script = 'console.log("hello");'.repeat(200);
let server: Awaited<ReturnType<typeof startServer>>;

before(async () => {
  mkdirSync(join(webRoot, '_expo'), { recursive: true });
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  writeFileSync(join(webRoot, 'index.html'), '<html>the app</html>');
  // The 20 hex digits between "-" and "." mark the name as made from the content, which takes at
  // least 16.
  writeFileSync(join(webRoot, '_expo/entry-0123456789abcdef0123.js'), script);
  server = await startServer({
    port: 0,
    dataFile: ':memory:',
    webRoot,
    content: { tables: [], methods: {}, seed: () => {} },
  });
});
after(async () => {
  await server.close();
  rmSync(folder, { recursive: true });
});

/** Sends the address as it stands: fetch would tidy it up first. */
function statusOf(path: string): Promise<number | undefined> {
  return new Promise((resolve, reject) => {
    // The body is discarded unread by `resume`, or it would hold up the connection.
    get({ port: server.port, path }, (response) => resolve(response.resume().statusCode)).on('error', reject);
  });
}

// The dot in "1.5" belongs to the query and must not be taken for a file's ending.
for (const path of ['/', '/default-home', '/app_usedcar-car_detail?car_uuid=1.5', '/feature-login?from=%E9%A6%96']) {
  test(`${path} opens the app`, async () => {
    const response = await fetch(server.url + path);
    assert.equal(await response.text(), '<html>the app</html>');
    assert.equal(response.headers.get('Cache-Control'), 'no-cache');
    const again = await fetch(server.url + path, { headers: { 'If-None-Match': response.headers.get('ETag') ?? '' } });
    assert.equal(again.status, 304);
  });
}

// An address with an ending names a file, so a missing one must not fall back to index.html. The
// ".." forms, plain or encoded, must not reach secret.txt.
for (const path of [
  '/missing.js',
  '/_expo/missing.png',
  '/../secret.txt',
  '/%2e%2e/secret.txt',
  '/..%2fsecret.txt',
  '/media/missing.png',
]) {
  test(`${path} is not found`, async () => assert.equal(await statusOf(path), 404));
}

test('an address that can’t be decoded is the caller’s fault', async () => assert.equal(await statusOf('/%E9%'), 400));

test('a script named by its content is compressed and kept for good', async () => {
  const response = await fetch(`${server.url}/_expo/entry-0123456789abcdef0123.js`, {
    headers: { 'Accept-Encoding': 'gzip, br' },
  });
  assert.equal(response.headers.get('Content-Encoding'), 'br');
  assert.match(response.headers.get('Cache-Control') ?? '', /immutable/);
  assert.match(response.headers.get('Content-Type') ?? '', /javascript/);
  // The header still gives the compressed length, under 4200 / 4 = 1050, while `text` below
  // returns the script unpacked.
  assert.ok(Number(response.headers.get('Content-Length')) < script.length / 4);
  assert.equal(await response.text(), script);
});

test('only the developer’s own machine may use the backend from another port', async () => {
  const allowed = async (origin: string) =>
    (await fetch(`${server.url}/`, { headers: { Origin: origin } })).headers.get('Access-Control-Allow-Origin');
  assert.equal(await allowed('http://localhost:8081'), 'http://localhost:8081');
  // The first origin merely begins like localhost. "null" is what a browser sends for a page
  // without an origin of its own; the null expected here means that the header is absent.
  for (const origin of ['http://localhost.example.com', 'https://example.com', 'null'])
    assert.equal(await allowed(origin), null);
});
