import { uploadFile, type OnUploadProgress, type StoredFile } from '../../net/uploads';
import type { PickedFile } from './pickFiles';

/** What the store says about a file; `key` is how pages know it from then on. */
export type UploadData = StoredFile['data'];

export interface UploadHandlers {
  provider?: string;
  bucket?: string;
  /** Told the key of the field's one picture: whoever gives it takes the newest choice alone. */
  onChange?: (key: string) => void;
  /** Told each file of a list. */
  onResponse?: (data: UploadData) => void;
  /** Told once, of all files that arrived. */
  onResponseAll?: (data: UploadData[]) => void;
  onProgress?: OnUploadProgress;
  /** Tells why a file was refused. */
  tell?: (message: string) => void;
  /** Takes the picked files in place of the upload. */
  onUploadFile?: (picked: { file: PickedFile }) => unknown;
}

/**
 * Uploads files one after another and answers those that did not arrive. The handlers are asked for anew each time,
 * since their page may have changed meanwhile. `onShare` is told what part of the whole has been sent. Once `signal`
 * has ended the run, nothing of it is sent or told.
 */
export async function sendFiles(
  files: PickedFile[],
  getHandlers: () => UploadHandlers,
  onShare: (share: number) => void,
  signal: AbortSignal,
): Promise<PickedFile[]> {
  const stored: UploadData[] = [];
  const unsent: PickedFile[] = [];
  for (const [index, file] of files.entries()) {
    const { provider, bucket, tell, onUploadFile } = getHandlers();
    if (onUploadFile) {
      await onUploadFile({ file });
      continue;
    }
    onShare(index / files.length);
    const onProgress = (percent: number) => {
      onShare((index + percent / 100) / files.length);
      getHandlers().onProgress?.(percent);
    };
    let record: StoredFile | undefined;
    try {
      record = await uploadFile(file, provider, bucket, onProgress, tell, signal);
    } catch (error) {
      console.warn('sendFiles:error', error);
      unsent.push(...files.slice(index));
      break;
    }
    if (signal.aborted) return [];
    if (!record) {
      unsent.push(file);
      continue;
    }
    getHandlers().onChange?.(record.key);
    getHandlers().onResponse?.(record.data);
    stored.push(record.data);
  }
  if (stored.length > 0) getHandlers().onResponseAll?.(stored);
  return unsent;
}
