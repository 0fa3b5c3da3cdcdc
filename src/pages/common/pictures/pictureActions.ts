import { qiniu } from '../../../runtime/filters';
import type { DarurVykProxy } from '../../../runtime/proxy';
import type { StoreContext } from '../../../runtime/store';
import type { ImageEntry } from '../../../widgets/upload/ImageListInput';
import type { UploadData } from '../../../widgets/upload/sendFiles';

/** All that is needed to show one: its stored file's key. */
export interface Picture {
  value?: string;
}

export interface PicturesState {
  /** Newest first. */
  images: ImageEntry[];
}

type Context = StoreContext<PicturesState>;

/** It is named after its key, whatever the file was called on the phone. */
function toEntry(data: UploadData): ImageEntry {
  const key = String(data.key ?? '');
  return { type: 'image', value: key, name: key.split('?')[0].split('/').pop() ?? '', url: '', data };
}

/** What a form sends of its pictures: all of them, and the newest one's key as the cover. */
export const pictureFields = ({ images }: PicturesState, noCover = '') => ({
  image: images[0]?.value ?? noCover,
  images,
});

/** Opens the viewer on all pictures at their full size, starting at the one with this key. */
export const previewPictures = (vyk: DarurVykProxy, pictures: readonly Picture[], key: string) =>
  vyk.previewImage({ urls: pictures.map(({ value = '' }) => qiniu(value)), current: qiniu(key) });

/** The actions behind `PictureTiles`, to be spread among a form's own. */
export const pictureActions = (vyk: DarurVykProxy) => ({
  handleUploadResponse({ state, commit }: Context, { data }: { data: UploadData }) {
    commit('setState', { 'state.images': [toEntry(data), ...state.images] });
  },
  handleDeleteImage({ state, commit }: Context, { data: position }: { data: number }) {
    commit('setState', { 'state.images': state.images.filter((_, index) => index !== position) });
  },
  clickImageEnlarge: ({ state }: Context, { data: key }: { data: string }) => previewPictures(vyk, state.images, key),
});
