import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Endpoint, EndpointContext } from '../api/endpoint.ts';
import { endpoints } from '../api/index.ts';
import type { Backend } from '../backend.ts';
import { InputError } from '../records/inputError.ts';
import { decipherBody } from '../wire/cipher.ts';
import { readBody } from './body.ts';
import { HttpError } from './httpError.ts';
import { sendJson } from './json.ts';

const bodyLimit = 4 * 1024 * 1024;

const headerOf = (request: IncomingMessage, name: string) => String(request.headers[name] ?? '');

/** The calls that settle what the app has stored about itself: they need no order to refresh it. */
const settling = /^post\/darur\//;

async function readArguments(request: IncomingMessage, bodyKey: string): Promise<unknown> {
  const text = (await readBody(request, bodyLimit)).toString('utf8');
  const timestamp = headerOf(request, 'x-request-timestamp');
  try {
    return decipherBody(text, bodyKey, timestamp) ?? {};
  } catch (error) {
    console.warn(`${request.url}: ${(error as Error).message}`);
    throw new HttpError(400, '请求内容无法解密，请检查 BODY_KEY 与 X-Request-Timestamp 是否和应用一致');
  }
}

export function createContext(
  backend: Backend,
  request: IncomingMessage,
  query: Record<string, string> = {},
): EndpointContext {
  const token = headerOf(request, 'x-app-token');
  const context: EndpointContext = {
    ...backend.common,
    caller: backend.accounts.identify(headerOf(request, 'x-app-install-id'), token),
    root: rootOf(request),
    lang: headerOf(request, 'x-norvane-lang') || 'zh-cn',
    token,
    query,
    run: (action, kwargs) => backend.run(action, kwargs, context),
  };
  return context;
}

export function rootOf(request: IncomingMessage): string {
  const host = headerOf(request, 'host');
  return `http://${/^[\w.-]+(:\d+)?$/.test(host) ? host : `127.0.0.1:${request.socket.localPort}`}`;
}

/** Answers with the endpoint's reply; a throw becomes an error reply, and stays in the log unless the caller caused it. */
async function call(endpoint: Endpoint, kwargs: unknown, context: EndpointContext, path: string): Promise<unknown> {
  try {
    return await endpoint(kwargs, context);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    if (error instanceof InputError) return { status: 'error', message: error.message };
    const { action } = (kwargs ?? {}) as { action?: unknown };
    console.error(`${path}${typeof action === 'string' ? ` ${action}` : ''} failed:`, error);
    return { status: 'error', message: '服务器出错了，请稍后再试' };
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
  const path = `${method}/${url.pathname.slice('/zapi/'.length)}` as const;
  const endpoint = Object.hasOwn(endpoints, path) ? endpoints[path as keyof typeof endpoints] : undefined;
  if (!endpoint) throw new HttpError(404, `没有接口 ${path}`);

  const query = Object.fromEntries(url.searchParams);
  const kwargs = method === 'post' ? await readArguments(request, backend.settings.bodyKey) : query;
  const context = createContext(backend, request, query);
  if (context.caller.isStale && !settling.test(path)) response.setHeader('X-App-Need-Refresh-Token', 'true');
  await sendJson(request, response, 200, await call(endpoint, kwargs, context, path));
}
