/*
 * Runs the personal tab's store against canned backend replies and checks the resulting state, the
 * calls sent and the pages opened. Each test opens a fresh page, fires a show or a handler, and
 * then reads what the page recorded.
 */
import { makeRecords, openPage } from '../common/testing';
import { personalTabStore } from './personalTab.store';

const SUMMARY = 'qoraccount_zcenter.summary';
const MEMBER = 'qoruser_member_web.get_create_member';
const FAVOURITES = 'collect_vehicle_admin.list';
const HISTORY = 'browse_records_admin.list';

/**
 * Wraps order counts in the nesting the summary reply has, so a test only names the states it
 * cares about.
 */
const counted = (group_by__state: object) => ({
  state_count_response: { aggs: { group_by__state } },
  qormods: { qorpsp: true },
});

/**
 * The caller's replies are spread last and so replace the defaults for the same method.
 */
const openTab = (replies = {}) =>
  openPage(personalTabStore, {
    replies: { [SUMMARY]: counted({ topay: 3, refund: 1 }), [FAVOURITES]: { objects: makeRecords(2) }, ...replies },
  });

// `void` keeps the spy from being returned to Jest, which expects a hook to return nothing or a
// promise.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test("a show counts the member's orders, favourites and history", async () => {
  const page = openTab();
  await page.show();
  expect(page.state).toMatchObject({ isReady: true, log_on: true, darurPlatform: 'android', browseData: [] });
  expect(page.state.collectData).toHaveLength(2);
  // The reply named only `topay` and `refund`; the other four states must still be there as 0.
  expect(page.state.group_by__state).toEqual({ topay: 3, tosend: 0, send: 0, success: 0, cancel: 0, refund: 1 });
  const request = { aggs: {}, limit: 999, offset: 0, filters: { data__member_uuid: 'member' }, order_by: [] };
  expect([...page.kwargsOf(FAVOURITES), ...page.kwargsOf(HISTORY)]).toEqual([request, request]);
});

test('a refused member fails the load, and no list is asked for', async () => {
  const page = openTab({ [MEMBER]: { status: 'error' } });
  await page.show();
  // The member step throws before it dispatches the two list loads, so neither list method shows
  // up here.
  expect(page.calls.map(({ method }) => method).sort()).toEqual([SUMMARY, MEMBER]);
  expect(page.state).toMatchObject({ isReady: false, hasFailed: true, collectData: null });
});

test('a pull leaves the summary alone, and ends also when a list fails', async () => {
  const page = openTab();
  await page.show();
  // Swapped in after the first show, so only the pull meets the failing favourites and the longer
  // history.
  Object.assign(page.replies, { [FAVOURITES]: new Error(), [HISTORY]: { objects: makeRecords(4) } });
  await page.fire('handlePullRefresh');
  expect(page.kwargsOf(SUMMARY)).toHaveLength(1);
  // Favourites keep the 2 rows of the first show, while history moves on to 4.
  expect([page.state.refresherTriggered, page.state.collectData?.length, page.state.browseData?.length]).toEqual([
    false,
    2,
    4,
  ]);
});

test('a guest is led to the login by the gated entries only', async () => {
  const page = openPage(personalTabStore, { isLoggedIn: false });
  await page.fire('topage', 'order_list');
  await page.store.dispatch('goToHref', {
    context: { eventData: 'qororder_orderlist', eventData2: 'state', eventData3: 'send' },
  });
  expect(page.opened).toEqual(['feature-login', 'qororder_orderlist state=send']);
});
