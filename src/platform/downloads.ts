import { File, Paths } from 'expo-file-system';

export interface DownloadReport {
  totalBytesWritten: number;
  /** -1 when the server did not say. */
  totalBytesExpectedToWrite: number;
}

export type OnDownloadProgress = (report: DownloadReport) => void;

const markerOf = (name: string) => new File(Paths.document, `${name.replace(/\.[^.]*$/, '')}.success`);

/** Fetches a file into the app's documents; one that the server refused, or that broke off, leaves nothing there. */
export async function download(url: string, name: string, onProgress?: OnDownloadProgress): Promise<string> {
  const target = new File(Paths.document, name);
  try {
    const file = await File.downloadFileAsync(url, target, {
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) =>
        onProgress?.({ totalBytesWritten: bytesWritten, totalBytesExpectedToWrite: totalBytes }),
    });
    return file.uri;
  } catch (error) {
    if (target.exists) target.delete();
    throw error;
  }
}

/** Downloads that are kept for good. Each has a marker beside it, written once the file was complete. */
export const downloadCache = {
  async find(name: string): Promise<string | null> {
    const file = new File(Paths.document, name);
    return file.exists && markerOf(name).exists ? file.uri : null;
  },
  async add(url: string, name: string, onProgress?: OnDownloadProgress): Promise<string> {
    const uri = await download(url, name, onProgress);
    markerOf(name).write('success');
    return uri;
  },
};

/** Removes the documents of these names, markers included. Pages keep files of their own beside them. */
export function removeDownloads(names: RegExp): void {
  for (const entry of Paths.document.list()) if (entry instanceof File && names.test(entry.name)) entry.delete();
}
