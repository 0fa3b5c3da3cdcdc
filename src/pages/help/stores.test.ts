/*
 * Runs the help stores without their screens. `openPage` gives each store a page with prepared
 * replies and records its calls, messages and navigation, which the tests compare after firing
 * actions. The clock is faked throughout, since the forms wait before they go back.
 */
import { heldReplies, makeRecords, openPage, settle } from '../common/testing';
import { deletionRequestStore } from './deletionRequest.store';
import { feedbackDetailStore } from './feedbackDetail.store';
import { feedbackFormStore } from './feedbackForm.store';
import { feedbackListStore } from './feedbackList.store';
import { helpCentreStore } from './helpCentre.store';

const records = makeRecords(2).map((record) => ({ ...record, data: { name: `第${record.id}项` } }));
const [first, second] = records;
/**
 * A single space, which the forms accept as a filled-in description and send unchanged.
 */
const typed = { detail: { value: ' ' } };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the feedback form keeps its reason through a show, and sends once until it has gone back', async () => {
  const page = openPage(feedbackFormStore);
  // No reason is loaded yet, so this submit yields the first message. The one after `retry` finds
  // the first reason preselected and misses only the description.
  await page.fire('submit');
  page.replies['qorhelp_feedback_reason_web.list'] = new Error('offline');
  await page.show();
  expect(page.state.hasFailed).toBe(true);
  page.replies['qorhelp_feedback_reason_web.list'] = { objects: records };
  await page.fire('retry');
  await page.fire('submit');
  await page.fire('handleClickReason', second.uuid);
  await page.fire('onDescriptionChange', undefined, typed);
  await page.show();

  // Not awaited, so that the clock can be moved while the submit is still pending.
  void page.fire('submit');
  // One millisecond short of `PAUSE_BEFORE_BACK`: the submit that follows falls within the pause
  // and must neither send nor speak. The last millisecond then leads back.
  await jest.advanceTimersByTimeAsync(999);
  await page.fire('submit');
  expect(page.opened).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(page.kwargsOf('qorhelp_feedback.submit_feedback')).toEqual([
    { name: ' ', image: '', images: [], feedback_reason_uuid: second.uuid },
  ]);
  expect(page.said).toEqual(['提示: 请选择反馈类型', '提示: 请填写详细描述', '反馈成功']);
  expect(page.opened).toEqual(['back']);
});

test('a deletion request goes without a reason, and a dismissed message leads back too', async () => {
  const page = openPage(deletionRequestStore, { confirms: false });
  await page.show();
  await page.fire('submit');
  await page.fire('onDescriptionChange', undefined, typed);
  void page.fire('submit');
  await jest.advanceTimersByTimeAsync(1000);
  expect(page.kwargsOf('qorapplyd_web.submit_applydelete')).toMatchObject([{ applydelete_reason_uuid: null }]);
  expect([page.said, page.opened]).toEqual([['提示: 请填写描述'], ['back']]);
});

test('the list’s link chooses its tab at every show, and "全部" sends no state', async () => {
  const page = openPage(feedbackListStore, { query: { service_state: 'done' } });
  await page.show();
  await page.fire('handleChangeTab', { id: 'default' });
  await page.show();
  // Strict equality matters here: `toEqual` would also accept `{ data__state: undefined }` in
  // place of `{}`.
  expect(page.kwargsOf('qorhelp_feedback_web.list_my').map(({ filters }) => filters)).toStrictEqual([
    { data__state: 'done' },
    {},
    { data__state: 'done' },
  ]);
});

test('the detail takes the list’s record once, and keeps it when the backend has none', async () => {
  const page = openPage(feedbackDetailStore, { query: { uuid: second.uuid }, globals: { feedback_web_list: records } });
  await page.show();
  // The first show makes no call and uses up the global, so the second has to ask the backend.
  expect([page.calls, page.globals.feedback_web_list]).toEqual([[], undefined]);
  await page.show();
  expect(page.kwargsOf('qorhelp_feedback_web.list_my')).toMatchObject([{ limit: 1, filters: { uuid: second.uuid } }]);
  expect(page.state.item).toEqual(second);
});

test('a closed feedback is fetched anew, though a late answer to the list has handed it over again', async () => {
  const closed = { ...first, data: { state: 'closed' } };
  const replies = { 'qorhelp_feedback_web.list_my': { objects: [closed] } };
  const page = openPage(feedbackDetailStore, {
    query: { uuid: first.uuid },
    globals: { feedback_web_list: records },
    replies,
  });
  await page.show();
  // Puts the list's older copy back after the first load. Were it accepted again, `item` would
  // lack the `closed` state.
  page.globals.feedback_web_list = records;
  await page.fire('userMarkClosed');
  expect([page.said, page.state.item]).toEqual([['关闭成功'], closed]);
});

test('the help centre’s rows are never those of another category', async () => {
  const articles = heldReplies();
  const replies = { 'qorhelp_category_admin.list': { objects: records }, 'qorhelp_web.list': articles.reply };
  const page = openPage(helpCentreStore, { replies });
  void page.show();
  // Lets the show get past the categories, so that article request 0 is its own; the two taps then
  // make requests 1 and 2.
  await settle();
  void page.fire('handleChangeTab', first);
  void page.fire('handleChangeTab', second);
  // The answers come in reverse: the newest request is answered first, and the late answer to
  // request 0 must change neither the rows nor the global.
  await articles.answer(2, { objects: [second] });
  await articles.answer(0, { objects: [first] });
  expect([page.state.items, page.globals.help_web_list]).toEqual([[second], [second]]);

  // This show selects the first category again. The rows of the second are emptied before the
  // request fails, so none are left under the wrong tab.
  void page.show();
  await articles.answer(3, new Error('offline'));
  expect(page.state).toMatchObject({ activeCategory: first, items: [], hasFailed: true });
});
