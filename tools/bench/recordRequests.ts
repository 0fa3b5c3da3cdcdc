/** A request as the app sent it; `after` is the place of the one whose answer led to it. */
export interface RecordedRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string;
  after: number | null;
}

export interface Entry {
  request: Omit<RecordedRequest, 'after'>;
  start: number;
  end: number;
}

/** Runs in the page, before anything else does, and keeps a list of its requests. */
export function keepRequests(): void {
  const entries: Entry[] = [];
  const send = window.fetch;
  window.fetch = async (address, { method = 'GET', headers, body } = {}) => {
    const url = new URL(String(address), location.origin);
    const request = {
      method,
      url: url.pathname + url.search,
      headers: { ...(headers as object) },
      body: body as string,
    };
    const entry: Entry = { request, start: performance.now(), end: Infinity };
    entries.push(entry);
    const response = await send(address, { method, headers, body });
    entry.end = performance.now();
    return response;
  };
  Object.assign(window, { keptRequests: entries });
}

/** Of the answers that were there when a request was sent, the last one led to it. */
export function orderByDependence(entries: Entry[]): RecordedRequest[] {
  return entries.map(({ request, start }) => {
    const before = entries.filter(({ end }) => end <= start);
    const last = before.reduce<Entry | undefined>(
      (known, entry) => (known && known.end > entry.end ? known : entry),
      undefined,
    );
    return { ...request, after: last ? entries.indexOf(last) : null };
  });
}
