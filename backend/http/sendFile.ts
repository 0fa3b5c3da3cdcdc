/*
 * Answers a request with a file's bytes: the size, read first, settles the range, the headers and
 * the status before the file is opened for streaming.
 */
import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { pipeline } from 'node:stream/promises';

/** Streams a file, or the part of it that a video player asks for. */
export async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  file: string,
  type: string,
): Promise<void> {
  const { size } = await stat(file);
  response.setHeader('Content-Type', type);
  response.setHeader('Accept-Ranges', 'bytes');
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const isPart = from !== '' || to !== '';
  // Of 2000 bytes, "bytes=500-" gives 500 to 1999, and "bytes=-500" the last 500, from 1500.
  // Several ranges at once don't match the pattern, so they get the whole file.
  const start = from !== '' ? Number(from) : isPart ? Math.max(0, size - Number(to)) : 0;
  const end = from !== '' && to !== '' ? Math.min(Number(to), size - 1) : size - 1;
  if (isPart && start > end) {
    response.writeHead(416, { 'Content-Range': `bytes */${size}` }).end();
    return;
  }
  if (isPart) response.setHeader('Content-Range', `bytes ${start}-${end}/${size}`);
  response.writeHead(isPart ? 206 : 200, { 'Content-Length': end - start + 1 });
  // Without a range, an empty file has end -1: its length comes to 0, but a read stream would
  // refuse that end.
  if (request.method === 'HEAD' || size === 0) {
    response.end();
    return;
  }
  await pipeline(createReadStream(file, { start, end }), response);
}
