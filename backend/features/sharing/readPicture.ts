import { readFileSync } from 'node:fs';
import { contentOf } from '../../content.ts';
import { readMediaAddress } from '../../media/address.ts';
import { drawPicture, type Picture } from '../../media/picture.ts';
import { pixelsOf } from '../../media/pixelsOf.ts';
import type { MethodContext } from '../../methods/index.ts';
import { fileTable } from '../../uploads/fileStore.ts';

const drawableTypes = ['image/png', 'image/jpeg', 'image/gif'];

/** Any phone's photo. Everybody else waits while a picture is drawn. */
const mostPixels = 4096 * 4096;

/** An address names a picture only where it is this backend's own. Nothing is ever fetched. */
function keyOf(source: string, root: string): string {
  const url = source.startsWith(`${root}/`) ? URL.parse(source) : null;
  return (url && readMediaAddress(url.pathname, '')?.key) ?? source;
}

/** A drawing or an upload, to fill a box of this size; null for whatever can't be drawn. */
export function readPicture(
  { records, files, root }: MethodContext,
  source: string,
  size: Picture['size'],
): Picture | null {
  const key = keyOf(source, root);
  const upload = files.find(records.find(fileTable, { key })?.data.path ?? key);
  if (!upload) return drawPicture(key, contentOf(records).pictures);
  if (!drawableTypes.includes(upload.mimeType)) return null;
  const bytes = readFileSync(upload.file);
  if (pixelsOf(bytes, upload.mimeType) > mostPixels) return null;
  const data = `data:${upload.mimeType};base64,${bytes.toString('base64')}`;
  const box = `width="${size[0]}" height="${size[1]}"`;
  return { size, content: `<image ${box} preserveAspectRatio="xMidYMid slice" href="${data}"/>` };
}
