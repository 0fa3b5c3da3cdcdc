import type { IncomingMessage, ServerResponse } from 'node:http';
import { callEndpoint, createContext, type Credentials } from '../api/call.ts';
import { translationsFor } from '../api/ctransitem.ts';
import { translateSentences } from '../api/translateSentences.ts';
import type { Backend } from '../backend.ts';
import { decipherBody } from '../wire/cipher.ts';
import { readBody } from './body.ts';
import { HttpError } from './httpError.ts';
import { sendJson } from './json.ts';

/** No page sends as much. A megabyte of many small parts takes more than a second to check, while everybody waits. */
export const bodyLimit = 256 * 1024;

/** The calls that settle what the app has stored about itself: they need no order to refresh it. */
const settling = /^post\/darur\//;

const headerOf = (request: IncomingMessage, name: string) => String(request.headers[name] ?? '');

/** The address under which the caller reached the backend, without a "/" at its end. */
export function rootOf(request: IncomingMessage): string {
  const host = headerOf(request, 'host');
  return `http://${/^[\w.-]+(:\d+)?$/.test(host) ? host : `127.0.0.1:${request.socket.localPort}`}`;
}

export const addressOf = (request: IncomingMessage) => request.socket.remoteAddress ?? '';

const readCredentials = (request: IncomingMessage): Credentials => ({
  installationId: headerOf(request, 'x-app-install-id'),
  token: headerOf(request, 'x-app-token'),
  lang: headerOf(request, 'x-norvane-lang') || 'zh-cn',
  root: rootOf(request),
  cookies: headerOf(request, 'cookie'),
  address: addressOf(request),
});

async function readArguments(request: IncomingMessage, bodyKey: string): Promise<unknown> {
  const text = (await readBody(request, bodyLimit)).toString('utf8');
  try {
    return decipherBody(text, bodyKey, headerOf(request, 'x-request-timestamp')) ?? {};
  } catch (error) {
    console.warn(`${request.url}: the body can't be deciphered: ${(error as Error).message}`);
    throw new HttpError(400, '请求内容无法解密，请检查 BODY_KEY 与 X-Request-Timestamp 是否和应用一致');
  }
}

/** The data API under /zapi/. */
export async function serveApi(
  backend: Backend,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
): Promise<void> {
  const method = request.method === 'POST' ? 'post' : 'get';
  const path = `${method}/${url.pathname.slice('/zapi/'.length)}`;
  const query = Object.fromEntries(url.searchParams);
  const kwargs = method === 'post' ? await readArguments(request, backend.settings.bodyKey) : query;
  const key = headerOf(request, 'idempotency-key') || undefined;
  const context = createContext(backend, readCredentials(request), { query, key });
  const reply = await callEndpoint(path, kwargs, context);
  if (context.caller.isStale && !settling.test(path)) response.setHeader('X-App-Need-Refresh-Token', 'true');
  const table = translationsFor(context.content, context.credentials.lang);
  await sendJson(request, response, 200, table ? translateSentences(reply, table) : reply);
}
