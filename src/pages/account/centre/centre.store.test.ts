/*
 * Checks how the centre's store loads the member and the summary: one may fail without the other,
 * a newer load beats an older one, and failures keep earlier values. Each test opens the page with
 * prepared replies by call name, shows it and reads the state.
 */
import { heldReplies, openPage, settle } from '../../common/testing';
import { centreStore } from './centre.store';
import { functionsOf } from './centreEntries';

const MEMBER = 'qoruser_member_web.get_create_member';
const SUMMARY = 'qoraccount_zcenter.summary';

const memberWith = (data: object) => ({ status: 'success', object: { id: 1, uuid: 'member', data } });
/**
 * Nests the permission keys as they come with a member: data, then the role, then the role's own
 * data.
 */
const roleWith = (...permissions_keys: string[]) => memberWith({ role_uuid__toone: { data: { permissions_keys } } });

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test.each([
  ['a refusal is nobody yet', { status: 'error' }, { siteuserLoaded: false, hasFailed: true }],
  ['nor is a failed call', new Error(), { siteuserLoaded: false, hasFailed: true }],
  ['another role has no console', roleWith('cars'), { siteuserLoaded: true, showDashboardEntry: false }],
  ['an administrator has', roleWith('cars', 'adminconsole'), { showDashboardEntry: true }],
])('%s, and the summary lands all the same', async (_name, reply, state) => {
  const page = openPage(centreStore, { replies: { [MEMBER]: reply, [SUMMARY]: { qormods: { qorcheckin: true } } } });
  await page.show();
  expect(page.state).toMatchObject(state);
  // The entries are the same in all four rows, so the summary's `qormods` were taken in whatever
  // the member's reply was.
  expect(functionsOf(page.state).map(({ caption }) => caption)).toEqual(['活动报名', '签到']);
});

test('a guest is a visitor, and is not asked for', async () => {
  const page = openPage(centreStore, { isLoggedIn: false });
  await page.show();
  expect(page.state).toMatchObject({ siteuserLoaded: true, member: null, hasFailed: false });
  // No arguments were recorded, so the call was never made.
  expect(page.kwargsOf(MEMBER)).toEqual([]);
});

test('a show overtakes a pull, whose indicator ends', async () => {
  const member = heldReplies();
  const page = openPage(centreStore, { replies: { [MEMBER]: member.reply } });
  void page.fire('handlePullRefresh');
  // Lets the pull's request go out first, which makes it number 0 and that of the show number 1.
  await settle();
  void page.show();
  await member.answer(1, { status: 'error' });
  // The older request succeeds last, yet its credit of 5 must not replace the newer refusal, so
  // the member stays null.
  await member.answer(0, memberWith({ credit: 5 }));
  expect(page.state).toMatchObject({ member: null, refresherTriggered: false });
});

test('loads that fail leave what is shown', async () => {
  const page = openPage(centreStore, {
    replies: { [MEMBER]: memberWith({ credit: 5 }), [SUMMARY]: { message_unread_count: 3 } },
  });
  await page.show();
  // Replaces both replies after a good first load, so that the second show fails throughout; the 5
  // and the 3 have to survive it.
  page.replies[MEMBER] = page.replies[SUMMARY] = new Error();
  await page.show();
  expect([page.state.member?.data.credit, page.state.zcenterSummary.message_unread_count]).toEqual([5, 3]);
  expect(page.state.hasFailed).toBe(true);
});
