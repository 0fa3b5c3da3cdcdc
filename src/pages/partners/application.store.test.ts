/*
 * Covers the partner application store: a load that follows a late login, member replies without a
 * usable record, and repeated submissions. Fake timers let the one-second waits pass without real
 * delay.
 */
import { openPage } from '../common/testing';
import { applicationStore } from './application.store';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a form opened before the login loads after it, and only then', async () => {
  const stored = { id: 4, data: { name: '桑吉' } };
  const page = openPage(applicationStore, {
    isLoggedIn: false,
    replies: { 'partner_list_admin.list': { objects: [stored] } },
  });
  await page.show();
  page.isLoggedIn = true;
  await page.show();
  // This third show finds the member already there, so it must not ask for the list a second time.
  await page.show();
  expect([page.state.appliedId, page.state.formData]).toEqual([4, stored.data]);
  expect(page.kwargsOf('partner_list_admin.list')).toHaveLength(1);
});

test.each([{ status: 'error' }, { object: null }])('a member load that answers %j shows no form', async (reply) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const page = openPage(applicationStore, { replies: { 'qoruser_member_web.get_create_member': reply } });
  await page.show();
  expect(page.state).toMatchObject({ isReady: false, hasFailed: true });
});

test("one record is made and then changed, each time with its own number's birthday", async () => {
  const page = openPage(applicationStore, { replies: { 'partner_list_admin.create': { object: { id: 9 } } } });
  await page.show();
  async function submit(id_card: string) {
    const filled = { name: '桑吉', mobile: '1', id_card, id_card_img1: 'a', id_card_img2: 'b' };
    page.store.commit('setState', { 'state.formData': { ...page.state.formData, ...filled } });
    // This starts the delayed check, which the submission then cancels. That is why the short
    // number 5401 leaves no complaint in said.
    void page.fire('getbirth', undefined, id_card);
    void page.fire('提交信息');
    // The second tap must add nothing: one create and one update are expected from four taps in
    // all.
    void page.fire('提交信息');
    await jest.advanceTimersByTimeAsync(1000);
  }
  await submit('540102199005170011');
  // The page is covered before the second submission, and opened is expected to hold just the
  // page1 of the first.
  page.cover();
  await submit('5401');
  expect(page.kwargsOf('partner_list_admin.create')).toMatchObject([
    { formData: { birthday: '1990-05-17T00:00:00.000000' } },
  ]);
  // The id 9 comes from the reply to create, and 5401 yields no birth, so birthday and age are
  // emptied.
  expect(page.kwargsOf('partner_list_admin.update')).toMatchObject([{ id: 9, formData: { birthday: '', age: '' } }]);
  expect([page.said, page.opened]).toEqual([['提交成功', '提交成功'], ['page1']]);
});
