import { z } from 'zod';
import { Refused, type Records } from '../records/index.ts';
import { isStoredPicture } from './isStoredPicture.ts';

/** Picture entries as the upload widgets send them. */
export const picturesArg = z.array(z.looseObject({ value: z.string() })).default([]);

export function checkPictures(records: Records, images: { value: string }[]): void {
  if (!images.every(({ value }) => isStoredPicture(records, value))) throw new Refused('图片无效，请重新上传');
}
