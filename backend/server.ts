import type { IncomingMessage, ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { openBackend, type Backend } from './backend.ts';
import { minutes } from './clock.ts';
import type { Content } from './content.ts';
import { features } from './features/index.ts';
import { gatherContent } from './gatherContent.ts';
import { rootOf, serveApi } from './http/api.ts';
import { allowReloadServer } from './http/cors.ts';
import { HttpError } from './http/httpError.ts';
import { sendJson } from './http/json.ts';
import { servePages } from './http/pages.ts';
import { serveReports } from './http/reports.ts';
import { serveRichText } from './http/richText.ts';
import { openSocket } from './http/socket.ts';
import { serveSmsInbox } from './http/smsInbox.ts';
import { createUploadRoutes } from './http/uploads.ts';
import { createWebApp } from './http/webApp.ts';
import { serveMedia } from './media/index.ts';
import { settings, type Settings } from './settings.ts';

// An `import` would also load the module's whole HTTP client, which takes a seventh of the start.
const { createServer } = process.getBuiltinModule('node:http');

const content = gatherContent(features);

function createHandler(backend: Backend) {
  const serveUploads = createUploadRoutes(backend.files);
  const serveWebApp = createWebApp(backend.settings.webRoot);

  return async function handle(request: IncomingMessage, response: ServerResponse): Promise<void> {
    allowReloadServer(request, response);
    if (request.method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    const url = URL.parse(request.url ?? '', rootOf(request));
    if (!url) throw new HttpError(400, '地址无效');
    if (await serveUploads(request, response, url)) return;
    if (serveMedia(request, response, url, backend.content.pictures)) return;
    if (await serveReports(backend, request, response, url)) return;
    if (serveRichText(response, url)) return;
    if (url.pathname.startsWith('/zapi/')) return serveApi(backend, request, response, url);
    if (serveSmsInbox(backend, request, response, url)) return;
    for (const serve of backend.content.routes) if (await serve(backend, request, response, url)) return;
    if (servePages(response, url, backend.settings)) return;
    if (await serveWebApp(request, response, decodeURIComponent(url.pathname))) return;
    throw new HttpError(404, `没有 ${url.pathname}`);
  };
}

async function answerError(request: IncomingMessage, response: ServerResponse, error: unknown): Promise<void> {
  const isExpected = error instanceof HttpError || error instanceof URIError;
  if (!isExpected) console.error(`${request.method} ${request.url} failed:`, error);
  if (response.headersSent) {
    response.destroy();
    return;
  }
  const status = error instanceof HttpError ? error.status : isExpected ? 400 : 500;
  const message = isExpected ? (error as Error).message : '服务器出错了，请稍后再试';
  await sendJson(request, response, status, { status: 'error', message });
}

/** Starts the whole backend. Port 0 takes any free port; the data file ":memory:" leaves nothing behind. */
export async function startServer(options: Partial<Settings> & { content?: Partial<Content> } = {}) {
  const { content: replaced, ...chosen } = options;
  const used = { ...settings, ...chosen };

  // The port comes first: while it is taken, the data file belongs to the backend that has it.
  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(used.port, used.host, resolve);
  });
  // What the features do hangs on their tables, and goes with them.
  const dropped = replaced?.tables && { rules: [], listeners: [], chargeKinds: [] };
  const backend = openBackend(used, { ...content, ...dropped, ...replaced });
  const handle = createHandler(backend);
  server.on('request', (request, response) => {
    handle(request, response).catch((error) => answerError(request, response, error));
  });

  // What is due also comes about while nobody asks for anything: a file lies on the disk until then.
  // What could not be settled is tried again.
  const settle = () => void Promise.try(() => backend.records.settle()).catch(console.error);
  settle();
  const settling = setInterval(settle, minutes(1));

  const closeSockets = openSocket(server, backend);

  const { port } = server.address() as AddressInfo;
  return {
    port,
    url: `http://${used.host === '127.0.0.1' ? 'localhost' : used.host}:${port}`,
    backend,
    async close() {
      const closed = new Promise((resolve) => server.close(resolve));
      clearInterval(settling);
      closeSockets();
      server.closeAllConnections();
      await closed;
      backend.close();
    },
  };
}
