/*
 * Runs the stores of the review form and the review list without their screens, with replies set
 * per endpoint. A test opens a page, shows it, fires handlers by name, then checks the state, the
 * messages and the arguments that were sent. Replies can be swapped between steps, which is how a
 * connection is lost and regained; an `Error` as reply stands for a lost request, a status of
 * 'error' for a refused one.
 */
import { makeRecords, openPage, pagesOf } from '../common/testing';
import { reviewFormStore } from './reviewForm.store';
import { reviewListStore } from './reviewList.store';

/**
 * The shape of a text field's change event, as `onNameChange` receives it.
 */
const text = { detail: { value: '不错' } };

test('the form keeps the criteria’s scores through a later show, and sends the loaded line', async () => {
  const page = openPage(reviewFormStore, {
    query: { item_type: 'qororder_orderitem', item_uuid: 'asked' },
    replies: {
      'qorreview_web.get_toreview_item': { object: { uuid: 'loaded', data: { product_type: 'product' } } },
      'qorreview_web.get_tag_andi_tem': { review_config: { items: [{ data: { name: '质量', score: 1 } }] } },
      'qorreview_web.submit_comment': { status: 'error' },
    },
  });
  await page.show();
  // Gives the criterion at index 0 the score 2. The show that follows would bring back the 1 of
  // the reply if it loaded the criteria afresh.
  await page.fire('score', 0, 2);
  await page.show();
  await page.fire('onNameChange', undefined, text);
  await page.fire('submit');
  // The line is sent with the `uuid` of the loaded object, 'loaded', and not with the 'asked' of
  // the route.
  expect(page.kwargsOf('qorreview_web.submit_comment')).toMatchObject([
    { name: '不错', image: 'blank.png', images: [], item_uuid: 'loaded', score_data: [{ name: '质量', score: 2 }] },
  ]);
  expect(page.said).toEqual(['提示: 发布失败']);
});

test('the form waits for its line, which a retry brings, and does without criteria', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const offline = new Error('offline');
  // Both requests fail at first, but only the line's reply is mended before the retry. The form
  // must become ready although the criteria are still lost.
  const replies = { 'qorreview_web.get_toreview_item': offline, 'qorreview_web.get_tag_andi_tem': offline };
  const page = openPage(reviewFormStore, { replies });
  await page.show();
  expect(page.state).toMatchObject({ ready: false, hasFailed: true });
  page.replies['qorreview_web.get_toreview_item'] = { object: { uuid: 'loaded', data: {} } };
  await page.fire('retry');
  expect(page.state).toMatchObject({ ready: true, hasFailed: false, orderitem: { uuid: 'loaded' } });
});

// Each case names the counts' reply, the number of rows then shown and the messages told.
test.each([
  ['refused are told, and the rows show', { status: 'error' }, 2, ['提示: 操作错误(action121)']],
  ['lost fail the list, so that a retry brings its tabs', new Error('offline'), 0, []],
])('counts that are %s', async (_name, counts, rows, said) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const page = openPage(reviewListStore, {
    replies: { 'qorreview_web.list': pagesOf(makeRecords(2)), 'qorreview_web.get_review_count': counts },
  });
  await page.show();
  expect([page.state.items.length, page.said]).toEqual([rows, said]);
  page.replies['qorreview_web.get_review_count'] = { reviewcount: [{ id: null }] };
  await page.fire('retry');
  // A refusal showed 2 rows, and the retry leaves the tabs empty; a loss showed 0 rows, and the
  // retry brings the one tab.
  expect(page.state.review_count).toHaveLength(rows ? 0 : 1);
});

test('after a lost count a tab’s tap counts again, and brings its rows', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const COUNT = 'qorreview_web.get_review_count';
  // The first show must end with an empty list, because `onShow` loads again only without rows;
  // the second show can then lose the count.
  const page = openPage(reviewListStore, { replies: { 'qorreview_web.list': pagesOf([]), [COUNT]: {} } });
  await page.show();
  page.replies[COUNT] = new Error('offline');
  await page.show();
  page.replies['qorreview_web.list'] = pagesOf(makeRecords(2));
  page.replies[COUNT] = { reviewcount: [{ id: null }] };
  // The loss has cleared the shared promise, so this tap loads the counts as well as the rows.
  await page.fire('handleChangeTab', 'good');
  expect(page.state).toMatchObject({ hasFailed: false, review_count: [{ id: null }] });
  expect(page.state.items).toHaveLength(2);
});

test('a tab clears the tag; neither they nor a later show load the counts again', async () => {
  const page = openPage(reviewListStore, {
    query: { product_uuid: 'p', data__store_uuid: '' },
    replies: { 'qorreview_web.list': pagesOf(makeRecords(2)), 'qorreview_web.get_review_count': {} },
  });
  await page.show();
  await page.fire('clickTag', { uuid: 'tag' });
  await page.fire('handleChangeTab', 'is_images');
  await page.fire('handleChangeTab', 'bad');
  await page.show();
  const all = { data__product_uuid: 'p', data__tag_uuids__inone: null };
  // Four requests for five steps: the last show finds rows and asks for nothing. Each tab replaces
  // the filter of the one before, and the empty store id is not sent.
  expect(page.kwargsOf('qorreview_web.list').map(({ filters }) => filters)).toEqual([
    all,
    { ...all, data__tag_uuids__inone: 'tag' },
    { ...all, data__is_images: true },
    { ...all, data__score_type: 'bad' },
  ]);
  // One count serves all the steps, and it carries neither tab nor tag.
  expect(page.kwargsOf('qorreview_web.get_review_count')).toEqual([{ filters: { data__product_uuid: 'p' } }]);
});
