/*
 * Tests identity checks, the reading of documents and the removal of pictures that were uploaded
 * just to be read. The first three tests share one test backend, while the last starts a real
 * server on a temporary folder, because it looks at files on disk and at a restart.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { clock, minutes } from '../../clock.ts';
import { toPng } from '../../media/toPng.ts';
import { memberTable, siteuserTable } from '../../records/index.ts';
import { startServer } from '../../server.ts';
import { TestApp } from '../../testing/client.ts';
import { openTestBackend } from '../../testing/openTestBackend.ts';
import { fileTable } from '../../uploads/fileStore.ts';
import { recognition, specimens } from './recognition.ts';
import { configTable } from './tables.ts';

const { records, guest, newcomer, backend } = openTestBackend();

// The numbers are the examples of their standards.
const form = { name: '张三', idNum: '11010519491231002x', cardNo: '4111111111111111', mobile: '13800000002' };
/**
 * Reads the row afresh on each call, so that a comparison sees what the last method wrote.
 */
const stored = () => records.find(memberTable, { siteuser_id: newcomer.siteuserId })!;

// For this ID number the weighted sum is 167, which leaves 2 when divided by 11, so its last
// character is X; the small x in the form passes too.
test('only a sound form of the configured kind passes, and only the flag is kept', () => {
  records.update(configTable, records.ensure(configTable), { pnvs_type: 'bank_four' });
  const before = stored().data;
  // The card's digits add up to 30 and pass; ending it in 2 gives 31, which is no multiple of ten.
  // With bank_four configured, mobile_name is refused though its form is sound.
  for (const [kind, wrong, message] of [
    ['bank_four', { idNum: '110105194912310021' }, '身份证号有误，请核对后重试'],
    ['bank_four', { idNum: '110105491231002' }, '请输入身份证号'],
    ['bank_four', { cardNo: '4111111111111112' }, '银行卡号有误，请核对后重试'],
    ['bank_four', { name: '名'.repeat(255) }, '请输入姓名'],
    ['mobile_name', {}, '暂不支持该认证方式'],
  ] as const) {
    assert.equal(newcomer.attempt(`qorbaidu_pnvs.${kind}`, { ...form, ...wrong }).message, message);
  }
  assert.equal(guest.attempt('qorbaidu_pnvs.bank_four', form).message_type, 'not_login');
  // Members can't set the flag through the general update; the verification below is what turns it
  // on.
  newcomer.attempt('qoruser_member_admin.update', { id: stored().id, data: { qorbaidu_is_identify: true } });
  assert.equal(stored().data.qorbaidu_is_identify, false);

  newcomer.run('qorbaidu_pnvs.bank_four', form);
  // Comparing the whole row shows that no name, number or card from the form was stored beside the
  // flag.
  assert.equal(JSON.stringify(stored().data), JSON.stringify({ ...before, qorbaidu_is_identify: true }));
});

test('a credit code needs its check digit, and the numbers that are recognised have theirs', () => {
  const verify = (verifynum: string) =>
    newcomer.attempt('qorbaidu_ocr.businesslicense_verification_detailed', { verifynum }).status;
  // The first code's weighted sum is 1640, which leaves 28 when divided by 31, so its last
  // character must be 3. The third differs from it in that character alone.
  const codes = ['91350100M000100Y43', specimens.business_license.creditno, '91350100M000100Y44', ''];
  assert.deepEqual(codes.map(verify), ['success', 'success', 'error', 'error']);
  newcomer.run('qorbaidu_pnvs.idcard_three', { ...form, idNum: specimens.idcard.front.idcard });
});

test('recognition takes only a picture that was uploaded here', () => {
  const recognise = (url: string) => guest.attempt('qorbaidu_ocr.idcard', { url, id_card_side: 'back' });
  records.create(fileTable, { key: 'u/card.png', path: 'card.png', mimeType: 'image/png' });
  records.create(fileTable, { key: 'u/card.pdf', path: 'card.pdf', mimeType: 'application/pdf' });
  const media = `http://localhost:${backend.settings.port}/media/`;
  assert.deepEqual(recognise(`${media}u/card.png`).resData, specimens.idcard.back);
  // In turn: an upload that is no picture, a picture that wasn't uploaded, a stored key under
  // another host, and no address at all.
  for (const url of [
    `${media}u/card.pdf`,
    `${media}specimen/id-back.svg`,
    'http://elsewhere.example/media/u/card.png',
    '',
  ])
    assert.equal(recognise(url).status, 'error', url);
});

// Removal has two ways to come about, by the running server's timer and at the next start, so the
// same story is told for both.
for (const isEnded of [false, true]) {
  test(`a picture that was only read goes within the hour, ${isEnded ? 'though the backend was ended' : 'unasked'}`, async (t) => {
    const folder = mkdtempSync(join(tmpdir(), 'papers-'));
    // Has to precede the start, so that the server's interval is a mocked one. It is apart from
    // `clock`, which sets the time but fires no timers.
    t.mock.timers.enable({ apis: ['setInterval'] });
    const content = { tables: [], methods: recognition, seed: () => {} };
    const start = () => startServer({ port: 0, dataFile: join(folder, 'data.sqlite'), content });

    let server = await start();
    // `server` is reassigned on a restart, so this closes whichever one runs last, before its
    // folder is removed.
    t.after(async () => {
      await server.close();
      rmSync(folder, { recursive: true });
    });
    const { files, records: stored } = server.backend;
    const picture = toPng({ size: [2, 2], content: '' });
    const [licence, avatar, unread] = ['licence', 'avatar', 'unread'].map((name) => files.add(`${name}.png`, picture));
    // The avatar is referred to by an encoded address with a query behind it, and must still be
    // recognised as in use.
    stored.create(siteuserTable, { avatar: `/media/${encodeURIComponent(avatar)}?imageView2/2/w/300` });
    const app = await TestApp.open(server);
    // Both pictures are read at 0 and at 30 minutes. The second reading must not put off the
    // removal, which is due 60 minutes after the first.
    for (const wait of [0, minutes(30)]) {
      clock.advance(wait);
      for (const key of [licence, avatar])
        await app.run('qorbaidu_ocr.business_license', { url: `${server.url}/media/${key}` });
    }
    const statuses = () =>
      Promise.all([licence, avatar, unread].map(async (key) => (await fetch(`${server.url}/media/${key}`)).status));
    assert.deepEqual(await statuses(), [200, 200, 200]);

    if (isEnded) await server.close();
    clock.advance(minutes(30));
    // A restart gets no tick, so the start itself has to clear up. Port 0 may give another port,
    // which is why the addresses are built from `server.url` each time.
    if (isEnded) server = await start();
    else t.mock.timers.tick(minutes(1));
    assert.equal(readdirSync(join(folder, 'uploads')).length, 2);
    // The licence is gone, the avatar stays because a user has it, and the third stays because it
    // was never read.
    assert.deepEqual(await statuses(), [404, 200, 200]);
    assert.equal(server.backend.records.count(fileTable), 2);
  });
}
