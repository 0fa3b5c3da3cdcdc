import { z } from 'zod';
import { Refused, type Records } from '../records/index.ts';
import { picture } from '../records/picture.ts';
import { isStoredPicture } from './isStoredPicture.ts';

/** Picture entries as the upload widgets send them, no more than a person would. */
export const picturesArg = z.array(picture).max(30, '图片过多，请删减后再试').default([]);

export function checkPictures(records: Records, images: { value: string }[]): void {
  if (!images.every(({ value }) => isStoredPicture(records, value))) throw new Refused('图片无效，请重新上传');
}
