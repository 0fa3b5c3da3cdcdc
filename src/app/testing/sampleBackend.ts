import { fork } from 'node:child_process';
import { once } from 'node:events';
import { request } from 'node:http';
import { resolve } from 'node:path';

/** How a page is come to, as its file in e2e/visits says. */
export interface SampleVisit {
  label: string;
  path: string;
  /** What the device has stored: the login, and the backend's address. */
  stored: Record<string, string>;
  storage: Record<string, unknown>;
  locals: Record<string, unknown>;
}

/** The preset has no network: this is as much of `fetch` as the app's requests use. */
const send = (url: string, { method, headers, body }: RequestInit = {}) =>
  new Promise<object>((answer, fail) => {
    const sent = request(url, { method, headers: headers as Record<string, string>, agent: false }, async (reply) => {
      const text = Buffer.concat(await reply.toArray()).toString();
      answer({
        ok: reply.statusCode! < 400,
        status: reply.statusCode,
        headers: { get: (name: string) => reply.headers[name.toLowerCase()] ?? null },
        text: async () => text,
        json: async () => JSON.parse(text),
      });
    });
    sent.on('error', fail).end(body);
  });

/** The local backend with its sample data, in a process of its own, and the app's way to it. */
export async function startSampleBackend() {
  const backend = fork(resolve(__dirname, '../../../e2e/serveVisits.ts'), {
    execArgv: ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'],
  });
  const [{ url }] = await once(backend, 'message');
  let sent = 0;
  let answered = 0;
  globalThis.fetch = ((url: string, options?: RequestInit) => {
    sent += 1;
    return send(url, options).finally(() => (answered += 1));
  }) as typeof fetch;

  return {
    url: url as string,
    traffic: () => ({ sent, answered }),
    /** Each of a page's visits, on data that no earlier one has changed. */
    async *visitsOf(slug: string): AsyncGenerator<SampleVisit> {
      for (let place = 0; ; place++) {
        backend.send({ slug, place });
        const [{ visit, error }] = await once(backend, 'message');
        if (error) throw new Error(error);
        if (!visit) return;
        yield visit;
      }
    },
    close: () => backend.disconnect(),
  };
}
