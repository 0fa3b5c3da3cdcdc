/*
 * Runs the two catalogue stores against canned replies and checks what they request and what state
 * they end in. `openPage` builds a page from a store, replies, a route query and globals; a test
 * then shows it, fires actions by name, and reads the recorded requests.
 */
import { makeRecords, openPage, pagesOf } from '../../common/testing';
import { PRODUCT_LIST } from '../listedProduct';
import { productListStore } from './productList.store';
import { storeProductsStore } from './storeProducts.store';

/**
 * One word serves as id, uuid and name; the tests use the same shape for store records.
 */
const category = (uuid: string, nodes?: object[]) => ({ id: uuid, uuid, data: { name: uuid }, nodes });
const tree = { objects: [category('oil', [category('filter')]), category('tyres')] };
/**
 * With 40 records and a page size of 16 there is a second page to scroll to. The failing
 * configuration shows that the list loads without it.
 */
const replies = {
  [PRODUCT_LIST]: pagesOf(makeRecords(40)),
  'qorprod_category_admin.get_category_tree': tree,
  'qorprod_store_product_category_admin.get_category_tree': tree,
  'qorprod_config.get': new Error('offline'),
};
/**
 * These are sent as null, not left out, and `toEqual` tells the two apart.
 */
const unset = { data__price__lte: null, data__price__gte: null, data__lang: null };

test('"全部" asks for the first level, and a show that goes back to the route’s category starts at the first page', async () => {
  const page = openPage(productListStore, { replies, query: { category_uuid: 'tyres' } });
  const asked = () => page.kwargsOf(PRODUCT_LIST).at(-1);
  await page.show();
  const first = {
    limit: 16,
    offset: 0,
    filters: { ...unset, data__category_uuid: 'tyres' },
    order_by: ['data__order__float', '-id'],
  };
  expect(asked()).toEqual(first);
  expect(page.state.items).toHaveLength(16);

  const [oil] = page.state.categoryTree;
  await page.fire('clickCategory', oil);
  // Index 0 is the "全部" that the store puts in front, so the server's first child, 'filter', is at
  // 1.
  await page.fire('clickChildCategory', oil.nodes[1]);
  await page.fire('handleScrollToLower');
  expect(asked()).toMatchObject({ offset: 16, filters: { data__category_uuid: 'filter' } });
  // The route still names 'tyres', so this show overrides the taps and must drop the offset of 16
  // too.
  await page.show();
  expect(asked()).toEqual(first);
});

// A hand-off that matches the route's 's' saves the lookup; any other is used up all the same, and
// the store is requested once.
test.each([
  ['s', 0],
  ['another', 1],
])('the store’s page empties the hand-off of store "%s", and makes %i requests for its own', async (uuid, requests) => {
  const page = openPage(storeProductsStore, {
    query: { uuid: 's' },
    replies: { ...replies, 'qorstore_web.list': { objects: [category('s')] } },
    globals: { qorstore_web_list: [category(uuid)] },
  });
  await page.show();
  expect(page.globals.qorstore_web_list).toBeUndefined();
  expect(page.kwargsOf('qorstore_web.list')).toHaveLength(requests);
  expect(page.kwargsOf(PRODUCT_LIST)[0].filters).toEqual({
    ...unset,
    data__store_uuid: 's',
    data__store_product_category_uuid: 'oil',
  });
});

test('without its store the page lists nothing, also for a sort', async () => {
  const page = openPage(storeProductsStore, {
    replies: { ...replies, 'qorstore_web.list': { objects: [] } },
    query: { uuid: 'gone' },
  });
  await page.show();
  // Without a store the page's own `refresh` returns before it asks, so the lookup stays the only
  // call.
  await page.fire('handleOrderBy', 'data__price__int,-id');
  expect(page.calls.map(({ method }) => method)).toEqual(['qorstore_web.list']);
  expect(page.state).toMatchObject({ isWaiting: false, hasFailed: false });
});

test('a refused store is no missing one: the first show offers a retry, a later one keeps the page', async () => {
  const refusal = { status: 'error' };
  const page = openPage(storeProductsStore, {
    replies: { ...replies, 'qorstore_web.list': refusal },
    query: { uuid: 's' },
  });
  await page.show();
  expect(page.state.hasFailed).toBe(true);

  page.replies['qorstore_web.list'] = { objects: [category('s')] };
  await page.fire('retry');
  // The uuid is the one already loaded, so nothing is cleared before the lookup, and its refusal
  // leaves the store and its 16 items standing.
  page.replies['qorstore_web.list'] = refusal;
  await page.show();
  expect([page.state.storeObject?.uuid, page.state.items.length]).toEqual(['s', 16]);
});
