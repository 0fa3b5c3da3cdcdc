import { contentOf } from '../content.ts';
import { drawPicture } from '../media/picture.ts';
import type { Records } from '../records/index.ts';
import { fileTable } from './fileStore.ts';

/** Whether a key that a page sends names a picture that this backend serves: an uploaded one, or a drawing. */
export function isStoredPicture(records: Records, key: string): boolean {
  const file = records.find(fileTable, { key })?.data;
  // Such a key holds an address, which its uploader's request has named: it could lead every reader elsewhere.
  if (file?.provider === 'cos_public') return false;
  return Boolean(file?.mimeType?.startsWith('image/') ?? drawPicture(key, contentOf(records).pictures));
}
