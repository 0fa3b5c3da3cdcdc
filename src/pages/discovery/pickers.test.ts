/*
 * Checks the stores behind the pickers, the search page and the rankings without drawing anything.
 * openPage gives a store canned replies and a query; a test then dispatches actions by name and
 * looks at the state, the global locals and the pages opened. One test calls the grouping of
 * brands directly.
 */
import { openPage } from '../common/testing/testPage';
import { groupByLetter } from '../common/brands/brandLists';
import { brandSelectStore } from './brandSelect.store';
import { rankingsStore } from './rankings.store';
import { searchPageStore } from './searchPage.store';

/**
 * A reply that returns this error makes its call fail.
 */
const failure = new Error('offline');

// Failed loads are expected here, so their warnings are kept quiet. "void" drops the spy, as a
// Jest hook should return nothing or a promise.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test('brands are grouped in the order of the list, digits first', () => {
  const brands = ['S', 'A', '9', 'S', undefined, '3'].map((first_letter, id) => ({ first_letter, brand_id: `${id}` }));
  // Adding an array to a string joins its items with commas, so "S0,3" means letter S with brands
  // 0 and 3. The ids are places in the list; brand 4 has no letter and ends up under "#".
  const groups = groupByLetter(brands).map(({ letter, items }) => letter + items.map(({ brand_id }) => brand_id));
  expect(groups).toEqual(['35', '92', 'S0,3', 'A1', '#4']);
});

test('a letter shows its own brands and a second tap all; a brand leads back to the list', async () => {
  const objects = ['A', 'B'].map((first_letter, id) => ({
    id,
    data: { first_letter, brand_id: `${id}`, brand_name: first_letter },
  }));
  const page = openPage(brandSelectStore, {
    replies: { 'brand_admin.list': { objects } },
    query: { page_name: 'page2' },
  });
  await page.store.dispatch('onLoad');
  const tap = async (code: string) => {
    await page.store.dispatch('toggleLetter', { context: { eventData: { code, name: code } } });
    return page.state.brandItem!.map(({ letter }) => letter).join('');
  };
  // No brand starts with I, hence the empty string. That A shows up right after it proves that
  // each filter starts from the full list.
  expect([await tap('B'), await tap('I'), await tap('A'), await tap('A')]).toEqual(['B', '', 'A', 'AB']);
  await page.store.dispatch('topage', { context: { eventData2: '1' } });
  expect([page.vyk.getGlobalLocals('brand_id'), page.opened]).toEqual(['1', ['page2 brand_id=1']]);
});

test('a typed text and a series replace each other, and need no suggestions', async () => {
  const page = openPage(searchPageStore, {
    replies: {
      'qoruser_member_web.get_create_member': () => failure,
      // The reply repeats the member id it was asked with, so the test can see that a failed
      // member load leads to a request with an empty one.
      guess_you_like: ({ member_uuid }: { member_uuid?: string }) => ({
        guessList: [{ id: 1, data: { series_name: `for "${member_uuid}"` } }],
      }),
      hot_search_list: () => failure,
    },
    query: { page_name: 'new_car_page' },
  });
  await page.store.dispatch('onLoad');
  expect(page.state).toMatchObject({ hasFailed: true, guessData: [{ data: { series_name: 'for ""' } }] });
  const handedOver = () => (['series_id', 'search_name'] as const).map((key) => page.vyk.getGlobalLocals(key));
  await page.store.dispatch('topage', { context: { eventData3: ' 晴岚 ' } });
  // The text arrives with its blanks, untrimmed.
  expect(handedOver()).toEqual(['', ' 晴岚 ']);
  await page.store.dispatch('topage', { context: { eventData2: '2001' } });
  expect(handedOver()).toEqual(['2001', '']);
  expect(page.opened[1]).toBe('new_car_page series_id=2001');
});

test('one ranking shows without the other, and a sold model leads to the cars of its brand', async () => {
  const sold = [{ id: 1, sales_count: 7 }];
  const page = openPage(rankingsStore, { replies: { car_sales_ranking: sold, car_hot_ranking: () => failure } });
  await page.store.dispatch('onLoad');
  expect(page.state).toMatchObject({ isReady: true, salesData: sold, hotData: null });
  await page.store.dispatch('topage', { context: { eventData: 'page2', eventData3: '101' } });
  // This link names no brand, so the "101" of the link before must still be there.
  await page.store.dispatch('topage', { context: { eventData: 'car_detail', eventData2: 'car' } });
  expect(page.vyk.getGlobalLocals('brand_id')).toBe('101');
  expect(page.opened).toEqual(['page2 brand_id=101', 'car_detail car_uuid=car']);
});
