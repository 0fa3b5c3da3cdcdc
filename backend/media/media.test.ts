/*
 * Runs `serveMedia` behind a real HTTP server and checks the size and fit written into the SVG,
 * and that addresses without a drawing fall through to the server's own 404.
 */
import assert from 'node:assert/strict';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after, before, test } from 'node:test';
import { serveMedia } from './index.ts';

const server = createServer((request, response) => {
  if (!serveMedia(request, response, new URL(request.url!, 'http://localhost'))) response.writeHead(404).end();
});
// Port 0 lets the system pick a free one, which `get` reads from the server for each request.
before(() => new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve)));
after(() => server.close());
const get = (path: string) => fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}/media/${path}`);

const key = 'car/suv-red-front-4-1.svg';

test('a picture comes at the size that its address asks for', async () => {
  // Most cases start from a drawing of 1200 × 800. Where one side is given, or both are upper
  // limits, the proportions stay: 600 × 200 allows a scale of 1/4, hence 300 × 200.
  const cases: [path: string, width: number, height: number, ratio: string][] = [
    [key, 1200, 800, 'meet'],
    ['app/logo.svg', 240, 240, 'meet'],
    [`${key}?imageMogr2/auto-orient/thumbnail/!200x100r|imageView2/1/w/200/h/100/format/webp`, 200, 100, 'slice'],
    [`${key}?imageMogr2/auto-orient/thumbnail/100x75!/interlace/1/format/webp`, 100, 75, 'slice'],
    [`${key}?imageMogr2/thumbnail/!50p`, 600, 400, 'meet'],
    [
      `${key}?imageMogr2/thumbnail/!50p?imageMogr2/auto-orient/thumbnail/320x200!/interlace/1/format/webp`,
      320,
      200,
      'slice',
    ],
    [`${key}?imageView2/2/w/300/format/webp`, 300, 200, 'meet'],
    [`${key}?imageView2/2/h/200/format/webp`, 300, 200, 'meet'],
    [`${key}?imageView2/2/w/600/h/200/format/webp`, 300, 200, 'meet'],
    [`crop/1/FFFFFF/300x300/${key}`, 300, 300, 'meet'],
  ];
  for (const [path, width, height, ratio] of cases) {
    const response = await get(path);
    assert.equal(response.headers.get('content-type'), 'image/svg+xml');
    // Without a match `found` is empty, so the comparison fails and names the path.
    const [, ...found] = /<svg [^>]*width="(\d+)" height="(\d+)"[^>]*xMidYMid (\w+)"/.exec(await response.text()) ?? [];
    assert.deepEqual(found, [String(width), String(height), ratio], path);
  }
});

test('an address without a drawing is left to others', async () => {
  // Covers names that every object inherits, such as "constructor", and a broken percent escape,
  // which must not end in an error.
  for (const path of [
    'u/a/b.png',
    'car/boat-red-front-4-1.svg',
    'car/constructor-red-front-4-1.svg',
    'constructor/x.svg',
    'menu/toString.svg',
    '%E0%A4%A',
  ]) {
    assert.equal((await get(path)).status, 404, path);
  }
});
