/*
 * Asks a test backend for posters and a running server for QR codes, and reads the codes back out
 * of the finished PNGs. `ask` gives the whole answer and `keyOf` just the file's key. As equal
 * drawings share one file, comparing two keys tells whether two requests drew the same poster.
 */
import assert from 'node:assert/strict';
import { mkdirSync, readFileSync, rmdirSync, rmSync } from 'node:fs';
import { test } from 'node:test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { toPng } from '../../media/toPng.ts';
import { startServer } from '../../server.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { posterTable, templateTable } from './tables.ts';

const { backend, records, guest, member } = openTestBackend();

const reader = readFileSync(new URL(import.meta.resolve('zxing-wasm/reader/zxing_reader.wasm')));
// The copy matters: a Buffer's own `buffer` may be a pool shared with other data, while the copy's
// holds just these bytes.
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(reader).buffer } });
const scan = async (picture: Uint8Array) => (await readBarcodes(picture)).map(({ text }) => text);

/**
 * Its `&` and `#` would cut the `data` parameter short if the link weren't encoded.
 */
const link = 'https://cars.test/p/1/?名=值&id=7#/home';
const templates = records.all(templateTable);

const ask = (more = {}, person: typeof guest = member) =>
  person.attempt('qorshare_admin.get_image', {
    template_id: templates[0].id,
    share__name: '好车',
    share__qrcode: `https://cars.test/store/qrcode/?data=${encodeURIComponent(link)}`,
    ...more,
  });
const keyOf = (more = {}, person: typeof guest = member): string => ask(more, person).object.key;

test('every design is a picture file that scans to the link, whatever its title holds', async () => {
  for (const { id } of templates) {
    // Markup, a control character, half a surrogate pair and a very long text could each spoil the
    // drawing's XML or its layout.
    const key = keyOf({ template_id: id, share__name: `</text>&\u0000\ud800${'长'.repeat(500)}` });
    assert.match(key, /\.png$/);
    assert.deepEqual(await scan(readFileSync(backend.files.find(key)!.file)), [link]);
  }
});

test('name and avatar are the caller’s, and only a stored picture is drawn', () => {
  const usual = keyOf();
  assert.equal(keyOf({ siteuser__nickname: '别人', siteuser__avatar: 'avatar/9.svg' }), usual);
  assert.notEqual(keyOf({}, guest), usual);
  // Neither names a stored file or a drawing, so the usual car takes their place.
  for (const share__image of ['http://elsewhere.test/a.png', '/etc/hostname']) {
    assert.equal(keyOf({ share__image }), usual);
  }
  const upload = backend.files.add('a.png', toPng({ size: [2, 2], content: '<rect width="2" height="2"/>' }));
  assert.notEqual(keyOf({ share__image: upload }), usual);
});

test('a picture too large to draw is left out, and old posters go, if need be later', () => {
  const picture = toPng({ size: [2, 2], content: '' });
  // A PNG keeps its width at byte 16 and its height at byte 20, so this small file claims
  // 64,000,000 pixels, above the limit of 4096 × 4096 = 16,777,216.
  picture.writeUInt32BE(8000, 16);
  picture.writeUInt32BE(8000, 20);
  const first = keyOf({ share__image: backend.files.add('huge.png', picture) });
  assert.equal(first, keyOf());

  // These rows are newer than the first poster, so the next new one keeps 199 of them, drops the
  // rest and adds itself, which makes 200 again.
  for (let count = 0; count < 200; count += 1) records.create(posterTable, { hash: `${count}`, key: 'none' });
  // A folder can't be deleted as a file.
  const { file } = backend.files.find(first)!;
  rmSync(file);
  mkdirSync(file);
  assert.notEqual(keyOf({ share__name: '又一张' }), first);
  rmdirSync(file);
  assert.equal(backend.files.find(first), undefined);
  assert.equal(records.count(posterTable), 200);
});

test('a share without a title of its own gets the company’s headline', () => {
  assert.equal(keyOf({ share__name: '分享标题' }), keyOf({ share__name: '买车卖车，就上 Rovaly' }));
});

test('an unknown design and a missing link are refused', () => {
  assert.equal(ask({ template_id: 999 }).message, '海报模版不存在');
  // The text doesn't parse as a URL, so the link comes out empty and is refused as such.
  assert.equal(ask({ share__qrcode: 'nonsense' }).message, '分享链接为空或过长');
});

test('both addresses answer a code of their data', async (t) => {
  const server = await startServer({ port: 0, dataFile: ':memory:' });
  t.after(() => server.close());
  for (const path of ['/store/qrcode/?', '/store/qrcode.png?border=10&']) {
    const response = await fetch(`${server.url}${path}data=${encodeURIComponent(link)}`);
    assert.deepEqual(await scan(new Uint8Array(await response.arrayBuffer())), [link]);
    assert.equal((await fetch(`${server.url}${path}data=${'x'.repeat(5000)}`)).status, 400);
  }
});
