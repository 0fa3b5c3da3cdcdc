/*
 * Runs the picture actions in a small store: three uploads, a deletion and a tap on a thumbnail.
 */
import { qiniu } from '../../../runtime/filters';
import type { DarurVykProxy } from '../../../runtime/proxy';
import { defineStore } from '../../../runtime/store';
import { openPage } from '../testing';
import { pictureActions, pictureFields, type PicturesState } from './pictureActions';

const initialState: PicturesState = { images: [] };
const store = (vyk: DarurVykProxy) => defineStore(initialState, pictureActions(vyk));

test('the newest picture comes first and is the cover; each is named after its key', async () => {
  const previewImage = jest.fn();
  const page = openPage(store, { proxy: { previewImage } });
  expect(pictureFields(page.state, 'blank.png')).toEqual({ image: 'blank.png', images: [] });

  for (const key of ['u/a.png', 'u/b.png?from=x/y', 'u/c.png']) {
    await page.fire('handleUploadResponse', undefined, { key, name: '照片' });
  }
  // The list is c, b, a by now, so position 0 removes the last upload and b becomes the cover.
  await page.fire('handleDeleteImage', undefined, 0);
  // The query has to be cut off before the path is split; the other way round, b's name would be
  // "y".
  expect(pictureFields(page.state)).toMatchObject({
    image: 'u/b.png?from=x/y',
    images: [{ name: 'b.png' }, { name: 'a.png' }],
  });

  await page.fire('clickImageEnlarge', undefined, 'u/a.png');
  // The viewer gets the remaining pictures in list order, and `current` must equal one of those
  // URLs.
  const urls = [qiniu('u/b.png?from=x/y'), qiniu('u/a.png')];
  expect(previewImage).toHaveBeenCalledWith({ urls, current: urls[1] });
});
