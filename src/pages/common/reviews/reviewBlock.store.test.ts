/*
 * Runs the review block's store on a test page with a canned list reply, and checks the request it
 * sends, the state it commits and the address it opens.
 */
import { openPage } from '../testing';
import { reviewBlockStore } from './reviewBlock.store';

const LIST = 'qorreview_web.list';

async function open(reply: object) {
  const page = openPage(reviewBlockStore, { replies: { [LIST]: reply } });
  const value = { type: 'qorstore_store', filters: { data__store_uuid: 's' } };
  // Must be in place before `show()`, because the load reads the host's value from it.
  Object.assign(page.vyk.app, { getDirectContext: () => ({ value }) });
  await page.show();
  return page;
}

test('it lists what its host asks for, counts all that match, and passes the filter on to the full list', async () => {
  const page = await open({ objects: [{ id: 1, uuid: 'r', data: { images: null } }], meta: { total_count: 12 } });
  expect(page.kwargsOf(LIST)).toEqual([
    { aggs: {}, limit: 10, offset: 0, filters: { data__store_uuid: 's' }, order_by: [] },
  ]);
  // The total is the backend's 12 although one row came, and `images: null` has become an empty
  // list.
  expect(page.state).toMatchObject({ totalCount: 12, items: [{ data: { images: [] } }] });

  await page.fire('gotoCommentList');
  // The two filters that the host did not set are absent from the address.
  expect(page.opened).toEqual(['qorreview_list product_type=qorstore_store&data__store_uuid=s']);
});

test('a refusal is not taken for a lack of reviews', async () => {
  expect((await open({ status: 'error' })).state.reviewsLoaded).toBe(false);
});
