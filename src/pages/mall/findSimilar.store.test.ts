/*
 * Tests the store of the picture search against canned replies for the search and the product
 * list. The helper open makes as many hits as asked, with falling scores, and shows the page once;
 * each test then looks at the requests sent and the state left.
 */
import { openPage } from '../common/testing';
import { findSimilarStore } from './findSimilar.store';
import { PRODUCT_LIST } from './listedProduct';

const SEARCH = 'qorbaidu_product_image.search';

async function open(count: number) {
  // Scores fall from 100, so p0 is the likest and the briefs are already in the order expected on
  // screen.
  const result = Array.from({ length: count }, (_, index) => ({ brief: `p${index}`, score: 100 - index }));
  const page = openPage(findSimilarStore, {
    proxy: { wx: { hideShareMenu: jest.fn() } },
    replies: {
      [SEARCH]: { object: { result } },
      // The products come back in reverse, so the expected order can only come from the store's
      // own sorting.
      [PRODUCT_LIST]: ({ filters }: { filters: { uuid__in: string[] } }) => ({
        objects: filters.uuid__in.map((uuid) => ({ id: uuid, uuid, data: {} })).reverse(),
        meta: { offset: 0 },
      }),
    },
  });
  await page.show();
  return Object.assign(page, { briefs: result.map(({ brief }) => brief) });
}

test('by likeness the phone pages the hits; by price it sends them all', async () => {
  const page = await open(17);
  await page.fire('handleScrollToLower');
  // Of 17 hits the first page takes p0 to p15, which leaves p16 for the second. Its offset is 0
  // because the uuids already pick out the page.
  expect(page.kwargsOf(PRODUCT_LIST)[1]).toMatchObject({ offset: 0, filters: { uuid__in: ['p16'] } });
  expect([page.state.items.map(({ uuid }) => uuid), page.state.reachBottom]).toEqual([page.briefs, true]);

  await page.fire('handleOrderBy', 'data__price__int,-id');
  expect(page.kwargsOf(PRODUCT_LIST)[2]).toMatchObject({
    filters: { uuid__in: page.briefs },
    order_by: ['data__price__int', '-id'],
  });
  // A change of order lists anew but doesn't search the picture again.
  expect(page.kwargsOf(SEARCH)).toHaveLength(1);
});

test('without hits no product shows', async () => {
  const page = await open(0);
  expect([page.state.items, page.state.ready, page.kwargsOf(PRODUCT_LIST)]).toEqual([[], true, []]);
});

test('a later search that is refused keeps the list', async () => {
  const page = await open(3);
  // Set after the first show, so that the refusal meets a store that already has its 3 hits.
  page.replies[SEARCH] = { status: 'error' };
  await page.show();
  expect([page.said, page.state.items.length]).toEqual([['提示: 操作错误(action96)'], 3]);
});
