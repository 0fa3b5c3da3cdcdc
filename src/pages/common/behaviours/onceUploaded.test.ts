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
  tile.setHandlers({ name: '营业执照', onChange: (key) => (form.licence = key) });
  tilesOf(around.vyk).add(tile);
  const sent: string[] = [];
  const submit = onceUploaded(around.vyk, async () => sent.push(form.licence));
  void tile.send([{ uri: 'file:///a', name: 'a', type: '', asset: {} }]);
  const arrives = (call: number) => held.answer(call, { id: 1, key: 'new', data: {} } satisfies StoredFile);
  return { around, held, tile, sent, submit, arrives };
}

test('a form that is sent while its picture is on its way goes once, with the picture', async () => {
  const { around, sent, submit, arrives } = openForm();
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
  await arrives(1);
  await submission;
  expect([around.modals[0].content, sent]).toEqual([expect.stringMatching(/^“营业执照”上传失败/), ['new']]);
});

test('a picture that failed holds the form until it is removed', async () => {
  const { held, tile, sent, submit } = openForm(false);
  await held.answer(0, undefined);
  await submit();
  expect(sent).toEqual([]);
  tile.removeUnsent();
  await submit();
  expect(sent).toEqual(['old']);
});

test('whoever leaves while the picture is on its way sends nothing', async () => {
  const { around, sent, submit, arrives } = openForm();
  const submission = submit();
  around.isInFront = false;
  await arrives(0);
  await submission;
  expect(sent).toEqual([]);
});
