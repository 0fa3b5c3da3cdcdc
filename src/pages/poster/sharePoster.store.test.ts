/*
 * Tests the poster store: how it reads route parameters, which of several overlapping drawings it
 * shows, and what it says after a save. Calls to `DRAW` are counted through their recorded
 * arguments, and held replies are answered by the order of the calls.
 */
import { heldReplies, makeRecords, openPage, settle } from '../common/testing';
import { sharePosterStore } from './sharePoster.store';

const DRAW = 'qorshare_admin.get_image';
const replies = { 'qorshare_admin.list': { objects: makeRecords(2) }, [DRAW]: { object: { key: 'first.png' } } };

test('parameters are decoded where they can be, and the target of a shared link opens once', async () => {
  // "5% " is no valid escape, so decoding throws and the title stays as it is, while the link is
  // decoded.
  const query = { title: '5% 折扣', href: 'https%3A%2F%2Fa.test%2F%3Fb%3D1', vyk_share: 'timeline' };
  const page = openPage(sharePosterStore, { replies, query });
  await page.show();
  // The second show must not open the target again.
  await page.show();
  const [{ share__name, share__qrcode }] = page.kwargsOf(DRAW);
  expect(share__name).toBe('5% 折扣');
  expect(share__qrcode).toMatch(/\/store\/qrcode\/\?data=https%3A%2F%2Fa\.test%2F%3Fb%3D1$/);
  expect(page.opened).toEqual(['default-home']);
});

test('a show keeps the old poster, a tap clears it, and only the marked template’s is shown', async () => {
  const page = openPage(sharePosterStore, { replies });
  await page.show();
  const posters = heldReplies();
  page.replies[DRAW] = posters.reply;
  void page.show();
  await settle();
  expect(page.state.image).toBe('first.png');

  // The last tap repeats the marked template while its drawing is under way, so four taps make
  // three calls.
  for (const index of [1, 0, 1, 1]) void page.fire('clickTemplate', index);
  // Call 0 belongs to the show and 1 and 2 to the first two taps, all of them overtaken by call 3.
  for (const call of [0, 1, 2]) await posters.answer(call, { object: { key: 'late.png' } });
  await page.fire('savePhoto');
  expect([page.state.image, page.said]).toEqual([null, ['请等待图片加载成功']]);
  await posters.answer(3, { object: { key: 'second.png' } });
  expect(page.state.image).toBe('second.png');

  void page.fire('clickTemplate', 1);
  await posters.answer(4, new Error('offline'));
  // After a failure the same tap does draw again, which gives the final 2 in the list below.
  void page.fire('clickTemplate', 1);
  expect(page.kwargsOf(DRAW).map(({ template_id }) => template_id)).toEqual([1, 1, 2, 1, 2, 2, 2]);
});

test.each([
  ['saveImageToPhotosAlbum:ok', '保存成功', '保存成功'],
  ['授权失败', '提示: 保存失败', null],
])('a save that answers %s says %s', async (errMsg, said, toast) => {
  const page = openPage(sharePosterStore, { replies, proxy: { saveImageToPhotosAlbum: async () => ({ errMsg }) } });
  await page.show();
  await page.fire('savePhoto');
  expect([page.said, page.toast, page.isLoading]).toEqual([[said], toast, false]);
});
