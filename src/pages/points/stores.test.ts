/*
 * Tests the check-in and send-points stores through `openPage`, which takes canned replies and
 * records what was asked and said. Held replies let a test choose the order in which calls are
 * answered, and a reply can be swapped between two actions to turn a failure into a success.
 */
import { heldReplies, openPage } from '../common/testing';
import { checkInStore } from './checkIn.store';
import { sendPointsStore } from './sendPoints.store';

// The first test fakes the clock, which must not reach the others.
afterEach(() => jest.useRealTimers());

test('the months turn over the year from the backend’s present one, and only the one last asked for is shown', async () => {
  // At UTC+8 this is already 00:30 on 1 January 2027, so one step back is December 2026 and two
  // are November. Read in UTC, the steps would land a month earlier.
  jest.useFakeTimers({ now: Date.parse('2026-12-31T16:30:00Z') });
  const held = heldReplies();
  const page = openPage(checkInStore, { replies: { 'qorcheckin_user.new_get_calendar': held.reply } });
  // Both turns are fired before either is answered.
  const turns = [page.fire('gotoPrev'), page.fire('gotoPrev')];
  // The later call is answered first, so December's late reply must not replace November.
  await held.answer(1, { weeks: [{ index: 11 }] });
  await held.answer(0, { weeks: [{ index: 12 }] });
  await Promise.all(turns);
  expect(page.kwargsOf('qorcheckin_user.new_get_calendar')).toEqual([
    { year: 2026, month: 12 },
    { year: 2026, month: 11 },
  ]);
  expect([page.state.monthTitle, page.state.weeks]).toEqual(['2026年11月', [{ index: 11 }]]);
});

const MEMBER = 'qoruser_member_web.get_create_member';

test('a member that fails to load is told, and asked for again', async () => {
  const page = openPage(checkInStore, { replies: { [MEMBER]: new Error('offline') } });
  await page.show();
  expect(page.state.hasMemberFailed).toBe(true);
  page.replies[MEMBER] = { object: { id: 1, data: { credit: 5 } } };
  await page.fire('load');
  expect(page.state).toMatchObject({ hasMemberFailed: false, member: { id: 1 } });
});

test('a plan needs no `data` to be offered, and its sheet closes only once the day is made up', async () => {
  const plan = { id: 1, uuid: 'plan', summary: '补签一天' };
  const page = openPage(checkInStore, {
    replies: {
      'qorcheckin_config_admin.get_or_create': { object: { data: { allow_append: true } } },
      'qorcheckin_user.get_checkin_append_rules': { objects: [plan] },
      'qorcheckin_user.append': { status: 'error', message: '积分不足' },
    },
  });
  await page.fire('loadCheckinConfig');
  await page.fire('handleShowPopupAppend');
  // This one is refused, so the sheet has to stay open with its plan.
  await page.fire('append', plan);
  expect(page.state).toMatchObject({ showAppend: true, appendRules: [plan], showPopupAppend: true });
  page.replies['qorcheckin_user.append'] = { status: 'success' };
  await page.fire('append', plan);
  expect([page.said, page.state.showPopupAppend]).toEqual([['提示: 积分不足', '补签成功'], false]);
});

// The first number is a digit short. 0.9 is cut to 0 and refused, while 12.7 goes out as 12, with
// the mobile number as text.
test.each([
  [1380000000, 5, '提示: 请填写正确的手机号', []],
  [13800000002, 'abc', '提示: 请填写正确的积分', []],
  [13800000002, 0.9, '提示: 请填写正确的积分', []],
  [13800000002, 12.7, '赠送成功', [{ credit: 12, mobile: '13800000002' }]],
])('giving %j the points %j says "%s"', async (mobile, credit, said, sent) => {
  const page = openPage(sendPointsStore);
  page.store.commit('setState', { 'state.mobile': mobile, 'state.credit': credit });
  await page.fire('save');
  // A refused form must send nothing at all, hence the empty lists above.
  expect([page.said, page.kwargsOf('qorcredit_user.send_to_siteuser')]).toEqual([[said], sent]);
});
