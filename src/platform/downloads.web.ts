import type { OnDownloadProgress } from './downloads';

export type * from './downloads';

/** Fetches a file and answers an address for what the browser now holds of it. */
export async function download(url: string, _name: string, onProgress?: OnDownloadProgress): Promise<string> {
  const response = await fetch(url);
  if (!response.ok || !response.body) throw new Error(`HTTP ${response.status}`);
  const totalBytesExpectedToWrite = Number(response.headers.get('Content-Length')) || -1;
  const chunks: BlobPart[] = [];
  let totalBytesWritten = 0;
  for (const reader = response.body.getReader(); ;) {
    const { done, value } = await reader.read();
    if (done) break;
    chunks.push(value);
    totalBytesWritten += value.length;
    onProgress?.({ totalBytesWritten, totalBytesExpectedToWrite });
  }
  return URL.createObjectURL(new Blob(chunks, { type: response.headers.get('Content-Type') ?? '' }));
}

/** Kept for as long as the page is open; what lasts longer is the browser's own cache. */
const kept = new Map<string, string>();

export const downloadCache = {
  find: async (name: string): Promise<string | null> => kept.get(name) ?? null,
  async add(url: string, name: string, onProgress?: OnDownloadProgress): Promise<string> {
    const uri = await download(url, name, onProgress);
    kept.set(name, uri);
    return uri;
  },
};

export function removeDownloads(names: RegExp): void {
  for (const [name, uri] of kept) {
    if (!names.test(name)) continue;
    URL.revokeObjectURL(uri);
    kept.delete(name);
  }
}
