/*
 * Tests the search page's history and the pages it opens, using a storage that already holds one
 * word.
 */
import { openPage } from '../common/testing';
import { HISTORY_KEY, productSearchStore } from './productSearch.store';

test('a submitted word pushes and keeps its place, a chip replaces, and clearing asks first', async () => {
  const page = openPage(productSearchStore, { storage: { [HISTORY_KEY]: [{ id: 1, name: 'oil' }] }, confirms: false });
  await page.show();
  // The first value is only blanks, a wide one among them, and opens nothing. The second is
  // trimmed to tyre. The third is known already, so it keeps its id 1 and isn't stored twice.
  for (const value of ['\u3000 ', ' tyre ', 'oil']) {
    await page.fire('handleChange', undefined, { detail: { value } });
    await page.fire('handleConfirm');
  }
  await page.fire('clickItem', page.state.history[1]);
  // The confirmation is declined here, so the history must survive; it is granted further down.
  await page.fire('clearHistory');
  expect(page.storage[HISTORY_KEY]).toMatchObject([{ id: 1, name: 'oil' }, { name: 'tyre' }]);
  expect(page.opened).toEqual(['tyre', 'oil', 'tyre replace'].map((rest) => `qorprod_searchresult query=${rest}`));

  page.confirms = true;
  await page.fire('clearHistory');
  expect([page.storage[HISTORY_KEY], page.state.history]).toEqual([null, []]);
});
