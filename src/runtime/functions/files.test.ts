/*
 * Checks downloading and saving pictures against a download cache and a photo album that exist
 * only in memory. The cache double remembers what was added, so a second request for the same
 * address can be seen to skip the fetch. Each album test fills in the permission answers it needs.
 */
import { download, downloadCache } from '../../platform/downloads';
import { photoAlbum } from '../../platform/photoAlbum';
import { files } from './files';

jest.mock('../../platform/downloads', () => ({ download: jest.fn(), downloadCache: {} }));
jest.mock('../../platform/photoAlbum', () => ({ photoAlbum: {} }));

const kept = new Map<string, string>();
/**
 * Reports progress once, at 1 of 4 bytes, before it stores the file.
 */
const add = jest.fn(async (_url: string, name: string, onProgress?: (report: object) => void) => {
  onProgress?.({ totalBytesWritten: 1, totalBytesExpectedToWrite: 4 });
  kept.set(name, `file:///${name}`);
  return `file:///${name}`;
});

beforeEach(() => {
  kept.clear();
  // mockClear forgets the recorded calls but keeps the implementation above, so counts start at
  // zero in each test.
  add.mockClear();
  Object.assign(downloadCache, { find: async (name: string) => kept.get(name) ?? null, add });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

// The second address shows that the ending is read before the query: ".png" stays, and "webp" is
// ignored. The third has no dot in its last part, so its name is the bare hash.
test.each([
  ['https://host/report.pdf', /^[0-9a-f]{32}\.pdf$/],
  ['https://host/a.png?imageView2/2/w/200/format/webp', /^[0-9a-f]{32}\.png$/],
  ['https://host/without/ending', /^[0-9a-f]{32}$/],
])('%s is fetched once, into a plain file name', async (url, name) => {
  const progress: number[] = [];
  const first = await files.downloadFile({ url, progressCallback: (report) => progress.push(report.progress) });
  const second = await files.downloadFile({ url });
  expect(first).toEqual({ tempFilePath: expect.any(String), statusCode: 200, errMsg: 'downloadFile:ok' });
  expect(second).toEqual(first);
  expect(add).toHaveBeenCalledTimes(1);
  expect(add.mock.calls[0][1]).toMatch(name);
  // 1 / 4 * 100 gives 25, and there is one entry because the second call neither fetches nor
  // passes a callback.
  expect(progress).toEqual([25]);
});

test('a failed download is told as one, and tried again by the next call', async () => {
  // Only the next call rejects, and nothing is kept by it, so the second download misses the cache
  // and reaches the working double.
  add.mockRejectedValueOnce(new Error('HTTP 404'));
  const url = 'https://host/a.pdf';
  expect(await files.downloadFile({ url })).toEqual({
    message: 'Error: HTTP 404',
    statusCode: 500,
    errMsg: 'downloadFile:fail',
  });
  expect(await files.downloadFile({ url })).toMatchObject({ errMsg: 'downloadFile:ok' });
});

test('a picture goes to the album, or the answer says why not', async () => {
  const addPicture = jest.fn();
  Object.assign(photoAlbum, {
    getPermission: async () => 'granted',
    requestPermission: async () => 'granted',
    add: addPicture,
  });
  jest.mocked(download).mockResolvedValueOnce('file:///1.jpg');
  expect(await files.saveImageToPhotosAlbum({ filePath: 'u/1.jpg' })).toEqual({ errMsg: 'saveImageToPhotosAlbum:ok' });
  expect(addPicture).toHaveBeenCalledWith('file:///1.jpg', expect.stringMatching(/^\d+\.jpg$/));

  jest.mocked(download).mockRejectedValueOnce(new Error('HTTP 500'));
  expect(await files.saveImageToPhotosAlbum({ filePath: 'u/1.jpg' })).toEqual({
    errMsg: 'saveImageToPhotosAlbum:fail',
  });
  Object.assign(photoAlbum, { getPermission: async () => 'denied', requestPermission: async () => 'denied' });
  // "denied" is not "undetermined", so no question is shown and the refused request ends the save
  // before a download.
  expect(await files.saveImageToPhotosAlbum({ filePath: 'u/1.jpg' })).toEqual({ errMsg: '授权失败' });
  // Still the one picture from the first save; the failed download and the refusal added none.
  expect(addPicture).toHaveBeenCalledTimes(1);
});

test.each([undefined, null, { filePath: null }, { filePath: '' }])('%j is no picture to save', async (options) => {
  const addPicture = jest.fn();
  // Permission is granted here so that only the missing path can stop the save.
  const granted = async () => 'granted';
  Object.assign(photoAlbum, { getPermission: granted, requestPermission: granted, add: addPicture });
  expect(await files.saveImageToPhotosAlbum(options)).toEqual({ errMsg: 'saveImageToPhotosAlbum:fail' });
  expect(addPicture).not.toHaveBeenCalled();
});
