import { contentOf } from '../content.ts';
import { drawPicture } from '../media/picture.ts';
import type { Records } from '../records/index.ts';
import { fileTable } from './fileStore.ts';

/** Whether a key that a page sends names a picture that this backend serves: an uploaded one, or a drawing. */
export const isStoredPicture = (records: Records, key: string) =>
  Boolean(
    records.find(fileTable, { key })?.data.mimeType?.startsWith('image/') ??
    drawPicture(key, contentOf(records).pictures),
  );
