/*
 * Answers requests from a folder of built files, kept in memory after their first use. An address
 * without an ending gets index.html, where the app finds its own page. `load` looks at the disk on
 * each request but reads a file again only when its time has changed. The handler resolves to
 * false when there is no such file, leaving the answer to the caller.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { acceptedEncoding, Encodable } from './encoding.ts';

const contentTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.wasm': 'application/wasm',
  '.ico': 'image/x-icon',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.mp4': 'video/mp4',
  '.mp3': 'audio/mpeg',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};
/**
 * Tested against the content type, not the ending. Pictures, sound, video and woff fonts are left
 * out, being compressed already.
 */
const compressible = /^text\/|json|svg|wasm|font\/[to]tf/;
const namedByContent = /[.-][0-9a-f]{16,}\./;

interface WebFile {
  changed: number;
  content: Encodable;
}

/** Serves the built browser app: its files, and index.html for the address of every page. */
export function createWebApp(root: string) {
  const files = new Map<string, WebFile>();

  async function load(path: string): Promise<WebFile | undefined> {
    // A missing file and a folder both end as undefined. An entry for a deleted file stays in the
    // map but is no longer served.
    const found = await stat(path).catch(() => undefined);
    if (!found?.isFile()) return undefined;
    const known = files.get(path);
    if (known?.changed === found.mtimeMs) return known;
    const file = { changed: found.mtimeMs, content: new Encodable(await readFile(path)) };
    files.set(path, file);
    return file;
  }

  return async function serveWebApp(
    request: IncomingMessage,
    response: ServerResponse,
    pathname: string,
  ): Promise<boolean> {
    // Pages have addresses without a file's ending.
    const wanted = extname(pathname) ? normalize(pathname) : '/index.html';
    // `pathname` must begin with "/": then `normalize` turns "/../secret.txt" into "/secret.txt",
    // which stays below the root. Without the slash, a leading ".." would survive and climb out.
    const path = join(root, wanted);
    const file = await load(path);
    if (!file) return false;

    const type = contentTypes[extname(path).toLowerCase()] ?? 'application/octet-stream';
    // Changed at 1000 with 4200 bytes, a file gets W/"rs-38o". The tag is weak because it stands
    // for the plain and the compressed forms alike.
    const tag = `W/"${file.changed.toString(36)}-${file.content.plain.length.toString(36)}"`;
    response.setHeader(
      'Cache-Control',
      namedByContent.test(wanted) ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    response.setHeader('ETag', tag);
    // Appended rather than set, which keeps a Vary that is already on the response. It precedes
    // the 304, so that answer carries it too.
    response.appendHeader('Vary', 'Accept-Encoding');
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end();
      return true;
    }
    const encoding = compressible.test(type) ? acceptedEncoding(request) : undefined;
    if (encoding) response.setHeader('Content-Encoding', encoding);
    const bytes = encoding ? await file.content.as(encoding) : file.content.plain;
    // The length is that of the bytes as encoded, and HEAD gets it as well, without the body.
    response
      .writeHead(200, { 'Content-Type': type, 'Content-Length': bytes.length })
      .end(request.method === 'HEAD' ? undefined : bytes);
    return true;
  };
}
