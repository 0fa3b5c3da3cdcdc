/*
 * Picks a compression that the caller accepts and keeps compressed copies of bytes that are sent
 * repeatedly. The names from `acceptedEncoding` are the keys of `encoders`, so its result can go
 * straight to `as`.
 */
import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const encoders = {
  br: (bytes: Buffer) => promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};

type Encoding = keyof typeof encoders;

export function acceptedEncoding(request: IncomingMessage): Encoding | undefined {
  const accepted = String(request.headers['accept-encoding'] ?? '').split(/[\s,;]+/);
  // The order here decides: "gzip, br" still gives br.
  return (['br', 'gzip'] as const).find((encoding) => accepted.includes(encoding));
}

/** Bytes that are answered again and again, compressed once for each way in which they are asked for. */
export class Encodable {
  readonly plain: Buffer;
  readonly #encoded = new Map<Encoding, Promise<Buffer>>();

  constructor(plain: Buffer) {
    this.plain = plain;
  }

  as(encoding: Encoding): Promise<Buffer> {
    let bytes = this.#encoded.get(encoding);
    // The promise is stored before it settles, so callers that come meanwhile share one
    // compression.
    if (!bytes) this.#encoded.set(encoding, (bytes = encoders[encoding](this.plain)));
    return bytes;
  }
}
