/*
 * Checks what a feature can bring along and how features are kept from clashing. The first test
 * runs a server with one small feature and asks for its pictures, files, endpoint and translations
 * over HTTP. The second needs no server, as `gatherContent` itself throws.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Feature } from './feature.ts';
import { gatherContent } from './gatherContent.ts';
import { byName } from './media/picture.ts';
import { toPdf } from './media/toPdf.ts';
import { toPng } from './media/toPng.ts';
import { startServer } from './server.ts';
import { TestApp } from './testing/client.ts';
import { isStoredPicture } from './uploads/isStoredPicture.ts';

test('a feature brings its own drawings, stored files, endpoints and translations', async (t) => {
  // One drawing function serves twice: as the feature's banner and, turned into a PNG, as the
  // stored photo.
  const square = (fill: string) => ({ size: [8, 8] as const, content: `<rect width="8" height="8" fill="${fill}"/>` });
  // The drawing's key follows from group and name, while `sample` fills in the other two. They
  // must be read after the server has started.
  const keys = { drawing: 'banner/tea.svg', photo: '', menu: '' };
  const tea: Feature = {
    pictures: { banner: byName({ tea: 'green' }, square) },
    endpoints: { 'get/tea/brew': () => ({ status: 'success' }) },
    tibetan: { 茶: 'ཇ' },
    // `seeder.file` returns the key under which the file is served, so it can't be written down
    // beforehand.
    sample(seeder) {
      keys.photo = seeder.file('茶.png', toPng(square('green')));
      keys.menu = seeder.file('茶单.pdf', toPdf('茶单', ['甜茶']));
    },
  };
  // Port 0 lets the system pick a free one, which is why the requests go by `server.url`.
  const server = await startServer({ port: 0, dataFile: ':memory:', content: gatherContent({ tea }) });
  // Registered right after the start, so the server is closed even when an assertion fails.
  t.after(server.close);

  const typeOf = async (key: string) => (await fetch(`${server.url}/media/${key}`)).headers.get('Content-Type');
  // `Object.values` and `Promise.all` both keep the order, so the types line up with drawing,
  // photo and menu.
  assert.deepEqual(await Promise.all(Object.values(keys).map(typeOf)), [
    'image/svg+xml',
    'image/png',
    'application/pdf',
  ]);
  // The PDF is served but doesn't count as a picture, nor does a banner that no feature draws.
  assert.deepEqual(
    [...Object.values(keys), 'banner/coffee.svg', ''].map((key) => isStoredPicture(server.backend.records, key)),
    [true, true, false, false, false],
  );
  const app = await TestApp.open(server);
  assert.equal((await app.get('tea/brew')).status, 'success');
  // Asking for `bur` returns exactly the feature's `tibetan` entries.
  assert.deepEqual((await app.get('ctransitem/get_ctransitem_data?lang=bur')).ctrans_data, tea.tibetan);
});

test('two features can’t take one name, nor translate one text', () => {
  // The same object stands under two feature names, so its config key is claimed twice, even
  // though the values agree.
  const feature = { configs: { is_open: true } };
  // The pattern makes sure that the error names the key in question, not just that something
  // throws.
  assert.throws(() => gatherContent({ one: feature, other: feature }), /"is_open"/);
  // Two features that translate one Chinese text differently, as 'Call' and as 'Phone'.
  const [one, other] = ['Call', 'Phone'].map((word) => ({ english: { 电话: word } }));
  assert.throws(() => gatherContent({ one, other }), /"电话"/);
});
