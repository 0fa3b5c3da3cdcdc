import { z } from 'zod';
import { Refused, type Records } from '../records/index.ts';
import { picture } from '../records/picture.ts';
import { isStoredPicture } from './isStoredPicture.ts';

/** Picture entries as the upload widgets send them. */
export const picturesUpTo = (most: number) => z.array(picture).max(most, '图片过多，请删减后再试').default([]);

/** No more than a person would send. */
export const picturesArg = picturesUpTo(100);

export function checkPictures(records: Records, images: { value: string }[]): void {
  if (!images.every(({ value }) => isStoredPicture(records, value))) throw new Refused('图片无效，请重新上传');
}
