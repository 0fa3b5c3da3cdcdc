import { extname } from 'node:path';

const at =
  (offset: number, ...marks: string[]) =>
  (bytes: Buffer) =>
    marks.some((mark) => bytes.toString('latin1', offset, offset + mark.length) === mark);

/** By how the contents begin: a picker's names and types say too little, and may be made up. */
const signatures: [type: string, matches: (bytes: Buffer) => boolean][] = [
  ['image/png', at(0, '\x89PNG\r\n\x1a\n')],
  ['image/jpeg', at(0, '\xff\xd8\xff')],
  ['image/gif', at(0, 'GIF87a', 'GIF89a')],
  ['image/webp', (bytes) => at(0, 'RIFF')(bytes) && at(8, 'WEBP')(bytes)],
  ['image/heic', at(4, 'ftypheic', 'ftypheix', 'ftypmif1', 'ftypheif')],
  ['image/avif', at(4, 'ftypavif')],
  ['video/quicktime', at(4, 'ftypqt  ')],
  ['video/mp4', at(4, 'ftyp')],
  ['video/webm', at(0, '\x1aE\xdf\xa3')],
  ['audio/mpeg', at(0, 'ID3', '\xff\xfb')],
  ['application/pdf', at(0, '%PDF-')],
  ['application/zip', at(0, 'PK\x03\x04')],
];

const packed: Record<string, string> = {
  '.docx': 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  '.xlsx': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  '.pptx': 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
};

/** The type of an uploaded file, or undefined for one that is not taken: programs, pages and drawings that can run scripts. */
export function fileTypeOf(bytes: Buffer, name: string): string | undefined {
  const ending = extname(name).toLowerCase();
  const type = signatures.find(([, matches]) => matches(bytes))?.[0];
  if (type === 'application/zip') return packed[ending] ?? type;
  if (type) return type;
  const isText = ['.txt', '.log', '.csv', '.json', '.md'].includes(ending) && !bytes.includes(0);
  return isText ? 'text/plain; charset=utf-8' : undefined;
}
