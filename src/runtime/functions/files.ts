/*
 * Downloads files into a cache, saves pictures to the photo album, passes uploads on and clears
 * what was fetched. Addresses go through qiniu first, and the file name is built from the result:
 * a hash for downloads, so that the same address finds its file again, and the current time for
 * album saves. Failed transfers in both download paths come back as answers with an errMsg instead
 * of rejections.
 */
import { md5Hex } from '../../net/cipher';
import { setGlobalUploadFile, uploadFile, type LocalFile, type OnUploadProgress } from '../../net/uploads';
import { download, downloadCache, removeDownloads, type DownloadReport } from '../../platform/downloads';
import { photoAlbum } from '../../platform/photoAlbum';
import { clearPictureCache } from '../../platform/pictureCache';
import { askCustomModal, type AskModal } from '../customModal';
import { qiniu } from '../filters';

/** The file's own ending, without the dot: addresses go on with queries, and names without an ending with a path. */
const endingOf = (url: string): string => /\.(\w{1,10})$/.exec(url.split(/[?#]/)[0])?.[1] ?? '';

/**
 * An empty ending is filtered out, so a name without one gets no trailing dot: "abc" and "pdf"
 * give "abc.pdf", "abc" alone stays "abc".
 */
const nameWithEnding = (name: string, url: string) => [name, endingOf(url)].filter(Boolean).join('.');

interface DownloadOptions {
  url: string;
  progressCallback?: (report: DownloadReport & { progress: number }) => void;
  [ignored: string]: unknown;
}

/** Fetches a file once; from then on the answer comes from this device. */
async function downloadFile({ url, progressCallback }: DownloadOptions) {
  const address = qiniu(url);
  // Hashed after qiniu, so two urls that it maps to the same address share one cached file.
  const name = nameWithEnding(md5Hex(address), address);
  const log = (...what: unknown[]) => console.log(`downloadFile: url=${address} fileUri=${name}`, ...what);
  const found = (tempFilePath: string) => ({ tempFilePath, statusCode: 200, errMsg: 'downloadFile:ok' });
  try {
    // Inside the try, so a failing cache lookup also ends as "downloadFile:fail". On a hit,
    // progressCallback is not called.
    const known = await downloadCache.find(name);
    if (known) {
      log('hit cache');
      return found(known);
    }
    log('...');
    const uri = await downloadCache.add(address, name, (report) => {
      const { totalBytesWritten, totalBytesExpectedToWrite } = report;
      // A total of zero or below gives 0 rather than a division by it; 1 of 4 bytes gives 25.
      const progress = totalBytesExpectedToWrite > 0 ? (totalBytesWritten / totalBytesExpectedToWrite) * 100 : 0;
      progressCallback?.({ ...report, progress });
    });
    log('done');
    return found(uri);
  } catch (error) {
    log('error=', error);
    return { message: String(error), statusCode: 500, errMsg: 'downloadFile:fail' };
  }
}

async function saveImageToPhotosAlbum(options?: { filePath?: string | null } | null, ask: AskModal = askCustomModal) {
  // Checked before any permission is asked, so a call without a picture never bothers the user.
  if (!options?.filePath) return { errMsg: 'saveImageToPhotosAlbum:fail' };
  const address = qiniu(options.filePath);
  const name = nameWithEnding(String(Date.now()), address);
  console.log('saveImageToPhotosAlbum', address, name);
  // The app's own question comes only while the system has not been answered; "granted" and
  // "denied" go straight to requestPermission.
  if ((await photoAlbum.getPermission()) === 'undetermined') {
    const answer = await ask({
      title: '权限提示',
      content: '是否允许 App 保存照片到相册？',
      cancelText: '取消',
      confirmText: '允许',
    });
    // Anything but a confirmation ends here, so the system's prompt is not spent on a user who
    // said no.
    if (answer !== 'confirm') return { errMsg: '请授权权限保存到相册' };
  }
  if ((await photoAlbum.requestPermission()) !== 'granted') return { errMsg: '授权失败' };
  try {
    // The download finishes before the album is touched, so a failed fetch adds nothing.
    await photoAlbum.add(await download(address, name), name);
    return { errMsg: 'saveImageToPhotosAlbum:ok' };
  } catch (error) {
    console.warn('saveImageToPhotosAlbum:error', error);
    return { errMsg: 'saveImageToPhotosAlbum:fail' };
  }
}

/** The names given above: an address's hash, or the moment of a save. */
const DOWNLOAD_NAMES = /^([0-9a-f]{32}|\d{13})(\.\w+)?$/;

/** Removes what can be fetched again. No store is touched, so login, language and city stay. */
export async function clearCachedFiles(): Promise<void> {
  // The pattern has to keep matching the names built above; a new naming scheme must be added to
  // it, or its files would not be recognised here.
  removeDownloads(DOWNLOAD_NAMES);
  await clearPictureCache();
}

interface UploadOptions {
  file: LocalFile;
  provider?: string;
  callback?: OnUploadProgress;
}

export const files = {
  downloadFile,
  saveImageToPhotosAlbum,
  uploadFileToOSS: ({ file, provider = 'default', callback }: UploadOptions) =>
    uploadFile(file, provider, undefined, callback),
  setGlobalUploadFile,
};
