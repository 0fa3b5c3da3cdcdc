/*
 * Plays out a form that is submitted while its picture is uploading, has failed, was replaced or
 * was removed. A real upload tile is registered with the page, and only `uploadFile` is replaced,
 * by replies that the test releases one at a time. `sent` records the form's key at the moment the
 * action runs, which shows both how often it ran and whether the new key had landed.
 */
import { uploadFile, type StoredFile } from '../../../net/uploads';
import { createTileUploads, tilesOf } from '../../../widgets/upload/tileUploads';
import { heldReplies } from '../testing';
import { openProxy } from '../testing/testProxy';
import { onceUploaded } from './onceUploaded';

jest.mock('../../../net/uploads', () => ({ uploadFile: jest.fn() }));

/** A form with one picture, whose upload the test answers. */
function openForm(confirms = true) {
  const around = openProxy({ confirms });
  const held = heldReplies();
  jest.mocked(uploadFile).mockImplementation(held.reply as typeof uploadFile);
  const form = { licence: 'old' };
  const tile = createTileUploads();
  // A finished upload writes its key into the form, so 'old' in `sent` means that no new picture
  // was taken over.
  tile.setHandlers({ name: '营业执照', onChange: (key) => (form.licence = key) });
  tilesOf(around.vyk).add(tile);
  const sent: string[] = [];
  const submit = onceUploaded(around.vyk, async () => sent.push(form.licence));
  const pick = () => void tile.send([{ uri: 'file:///a', name: 'a', type: '', asset: {} }]);
  pick();
  // Calls are numbered from 0 in the order of the uploads, and the first is already made by the
  // `pick` above.
  const arrives = (call: number, key = 'new') => held.answer(call, { id: 1, key, data: {} } satisfies StoredFile);
  return { around, held, form, tile, pick, sent, submit, arrives };
}

test('a form that is sent while its picture is on its way goes once, with the picture', async () => {
  const { around, sent, submit, arrives } = openForm();
  // Both taps come before the upload ends, yet the action must run once.
  const submissions = [submit(), submit()];
  expect([around.loadings, sent]).toEqual([[{ title: '图片上传中，请稍候', mask: false }], []]);
  await arrives(0);
  await Promise.all(submissions);
  expect([around.isLoading, sent]).toEqual([false, ['new']]);
});

test('a picture that failed is named; sent again it goes with the form', async () => {
  const { around, held, sent, submit, arrives } = openForm();
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  await held.answer(0, Promise.reject(new Error('offline')));
  const submission = submit();
  // The user has agreed to the dialog, so the picture is uploaded anew as call 1.
  await arrives(1);
  await submission;
  expect([around.modals[0].content, sent]).toEqual([expect.stringMatching(/^“营业执照”上传失败/), ['new']]);
});

test('a picture that failed holds the form until it is removed', async () => {
  // Here the user declines to send the picture again, so the first submission ends without running
  // the action.
  const { held, tile, sent, submit } = openForm(false);
  // An upload that resolves to undefined counts as failed, just as a rejected one does.
  await held.answer(0, undefined);
  await submit();
  expect(sent).toEqual([]);
  tile.giveUp();
  await submit();
  expect(sent).toEqual(['old']);
});

test('whoever leaves while the picture is on its way sends nothing', async () => {
  const { around, sent, submit, arrives } = openForm();
  const submission = submit();
  // The page is left only after the submission has begun to wait, so the check has to come after
  // the wait.
  around.isInFront = false;
  await arrives(0);
  await submission;
  expect(sent).toEqual([]);
});

test('the picture that was picked last goes with the form, which waits for no earlier one', async () => {
  const { form, pick, sent, submit, arrives } = openForm();
  const submission = submit();
  pick();
  await arrives(1, 'newest');
  await submission;
  // The overtaken upload ends last, and its key must not replace the newer one in the form.
  await arrives(0, 'older');
  expect([sent, form.licence]).toEqual([['newest'], 'newest']);
});

test.each<[string, unknown]>([
  ['fails', undefined],
  ['arrives', { id: 1, key: 'older', data: {} }],
])('a picture that was removed does not come back when an earlier one %s', async (_how, earlier) => {
  // Two uploads are under way: the later fails and is removed, and only then does the earlier end.
  // Whichever way it ends, the form keeps its first key.
  const { held, pick, tile, sent, submit } = openForm();
  pick();
  await held.answer(1, undefined);
  tile.giveUp();
  await held.answer(0, earlier);
  await submit();
  expect(sent).toEqual(['old']);
});
