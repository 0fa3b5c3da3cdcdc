/*
 * Collects a request's body in memory and gives up with a 413 once it passes the limit.
 */
import type { IncomingMessage } from 'node:http';
import { HttpError } from './httpError.ts';

const inWords = (bytes: number) => (bytes < 1024 * 1024 ? `${bytes >> 10} KB` : `${bytes >> 20} MB`);

/** Reads a request's whole body, unless it is larger than `limit` bytes. */
export async function readBody(request: IncomingMessage, limit: number): Promise<Buffer> {
  const tooLarge = () => new HttpError(413, `请求内容超过 ${inWords(limit)} 的上限`);
  // Spares reading a body that is declared too large. Without the header this compares NaN, which
  // is false, and the count below decides.
  if (Number(request.headers['content-length']) > limit) throw tooLarge();
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > limit) throw tooLarge();
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}
