import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

/** In KiB. Whoever needs more at the start raises it knowingly; a page's own code belongs in a file that is loaded with it. */
const LIMIT = 365;

/** Says what is wrong with the size of the files that a browser loads before the first page, compressed as they travel. */
export function checkStartSize(output) {
  const page = readFileSync(join(output, 'index.html'), 'utf8');
  const files = new Set([...page.matchAll(/(?:src|href)="([^"]*\.js)"/g)].map(([, file]) => file));
  const params = { [constants.BROTLI_PARAM_QUALITY]: 6 };
  const sizes = [...files].map((file) => brotliCompressSync(readFileSync(join(output, file)), { params }).length);
  const size = Math.round(sizes.reduce((sum, each) => sum + each, 0) / 1024);
  return size > LIMIT ? [`${size} KiB before the first page; the limit is ${LIMIT} KiB (tools/startSize.mjs)`] : [];
}
