/*
 * Answers requests for drawn pictures: the address is parsed, its drawing is looked up in a shared
 * memory or made anew, and the SVG is sent in an encoding that the client accepts. An address
 * without a drawing leaves the response untouched, so that the caller can still answer it.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { acceptedEncoding, Encodable } from '../http/encoding.ts';
import { readMediaAddress, sizeFor } from './address.ts';
import type { MediaAddress } from './address.ts';
import { drawPicture, type Drawings } from './picture.ts';

function draw(address: MediaAddress, added: Drawings[]): string | null {
  const picture = drawPicture(address.key, added);
  if (!picture) return null;
  const [width, height] = sizeFor(address, picture.size);
  const ratio = address.fit === 'fill' ? 'xMidYMid slice' : 'xMidYMid meet';
  const back = address.background ? ` style="background:${address.background}"` : '';
  // The drawing keeps its own coordinates and the viewer scales it. A 1200 × 800 picture filled
  // into 200 × 100 is scaled by 1/6 to 200 × 133, and the overhang is cut off evenly above and
  // below.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
    `viewBox="0 0 ${picture.size.join(' ')}" preserveAspectRatio="${ratio}"${back}>${picture.content}</svg>`
  );
}

/** The drawings asked for last; lists show the same ones again and again. */
const kept = new Map<string, Encodable>();
const keptAtMost = 600;

function find(address: MediaAddress, added: Drawings[]): Encodable | null {
  const name = JSON.stringify(address);
  const known = kept.get(name);
  const drawn = known ? null : draw(address, added);
  if (!known && !drawn) return null;
  const picture = known ?? new Encodable(Buffer.from(drawn!));
  // Taking the entry out and putting it back moves it to the end of the map's order, so the first
  // key is the one unused for longest, and that one goes when the limit is passed.
  kept.delete(name);
  kept.set(name, picture);
  if (kept.size > keptAtMost) kept.delete(kept.keys().next().value!);
  return picture;
}

/** Answers the address of a drawn picture, at the size that it asks for; false when there is none under it. */
export function serveMedia(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  added: Drawings[] = [],
): boolean {
  const address = readMediaAddress(url.pathname, url.search);
  const picture = address && find(address, added);
  if (!picture) return false;

  const encoding = acceptedEncoding(request);
  response.setHeader('Content-Type', 'image/svg+xml');
  response.setHeader('Cache-Control', 'public, max-age=2592000');
  response.appendHeader('Vary', 'Accept-Encoding');
  if (encoding) response.setHeader('Content-Encoding', encoding);
  const send = (bytes: Buffer) => {
    // The length is that of the encoded bytes, so it is known only here. HEAD gets the same
    // headers without the body.
    response.writeHead(200, { 'Content-Length': bytes.length });
    response.end(request.method === 'HEAD' ? undefined : bytes);
  };
  if (encoding) picture.as(encoding).then(send, (error: Error) => response.destroy(error));
  else send(picture.plain);
  return true;
}
