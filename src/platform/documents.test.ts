/*
 * Checks `openDocument` with one address twice: while the file exists, and after `remove` has
 * deleted it.
 */
import { openDocument, USER_DATA_PATH } from './documents';
import { createTextFile } from './textFile';

test('a document of the app opens, and one that is gone is a failure', async () => {
  const { uri, remove } = createTextFile('contract.txt', 'text');
  expect(uri).toBe(`${USER_DATA_PATH}/contract.txt`);
  await openDocument(uri);
  remove();
  await expect(openDocument(uri)).rejects.toThrow();
});
