import type { IncomingMessage, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import { acceptedEncoding, Encodable } from './encoding.ts';

/** A reply that is the same for everybody, kept ready as text and compressed. */
export class PreparedReply extends Encodable {
  constructor(reply: unknown) {
    super(Buffer.from(JSON.stringify(reply)));
  }
}

export async function sendJson(
  request: IncomingMessage,
  response: ServerResponse,
  status: number,
  reply: unknown,
): Promise<void> {
  const encoding = acceptedEncoding(request);
  const prepared = reply instanceof PreparedReply;
  let bytes = prepared ? reply.plain : Buffer.from(JSON.stringify(reply) ?? 'null');
  response.setHeader('Content-Type', 'application/json; charset=utf-8');
  response.setHeader('Cache-Control', 'no-store');
  if (encoding && bytes.length > 1400) {
    // A reply made for one caller is only worth a quick squeeze.
    bytes = prepared ? await reply.as(encoding) : gzipSync(bytes, { level: 1 });
    response.setHeader('Content-Encoding', prepared ? encoding : 'gzip');
    response.appendHeader('Vary', 'Accept-Encoding');
  }
  response.writeHead(status, { 'Content-Length': bytes.length }).end(bytes);
}
