/*
 * Checks that the cache finds only complete downloads, and that clearing goes by name. Files stay
 * between the tests, so each download uses a name of its own.
 */
import { File, Paths } from 'expo-file-system';
import { downloadCache, removeDownloads } from './downloads';
import { createTextFile } from './textFile';

const URL = 'https://host/contract.pdf';

test('a complete download is found again, and one that broke off is gone', async () => {
  const reports: object[] = [];
  expect(await downloadCache.find('1.pdf')).toBeNull();
  const uri = await downloadCache.add(URL, '1.pdf', (report) => reports.push(report));
  expect(await downloadCache.find('1.pdf')).toBe(uri);
  // One report with both counts equal is enough; earlier ones may show less.
  expect(reports).toContainEqual({ totalBytesWritten: 30, totalBytesExpectedToWrite: 30 });

  // Leaves a partial file and then fails, for the next download only.
  jest.spyOn(File, 'downloadFileAsync').mockImplementationOnce(async (_url, target) => {
    (target as File).write('half of');
    throw new Error('The connection was lost');
  });
  await expect(downloadCache.add(URL, '2.pdf')).rejects.toThrow('lost');
  expect(await downloadCache.find('2.pdf')).toBeNull();
  // `find` would answer null for want of a marker alone, so this checks that the partial file
  // itself was deleted.
  expect(new File(Paths.document, '2.pdf').exists).toBe(false);
});

test('clearing takes the downloads and leaves the other files', async () => {
  await downloadCache.add(URL, '3.pdf');
  const log = createTextFile('log.txt', 'text');
  // Takes `3.pdf` and its marker `3.success`; `log.txt` doesn't begin with a digit and stays.
  removeDownloads(/^\d\.|^\d\.success$/);
  expect(await downloadCache.find('3.pdf')).toBeNull();
  expect(new File(log.uri).exists).toBe(true);
  log.remove();
  expect(new File(log.uri).exists).toBe(false);
});
