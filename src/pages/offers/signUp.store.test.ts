/*
 * Tests the sign-up store from loading to the way home, with canned replies and a fake clock. The
 * first tests cover the marks and the prefilled member data, the later ones the submission and the
 * second that follows it.
 */
import { openPage } from '../common/testing';
import { signUpStore } from './signUp.store';

const CREATE = 'external_records_admin.create';
/**
 * The member's own name differs from the nickname, and the mobile number sits in the nested user
 * record.
 */
const member = {
  object: { uuid: 'me', data: { name: '林', siteuser_id__toone: { nickname: '小满', mobile: '13800000001' } } },
};

const open = (position?: string, isLoggedIn = true) =>
  openPage(signUpStore('key_1'), {
    isLoggedIn,
    replies: {
      'qoruser_member_web.get_create_member': member,
      'advertisement_admin.list': { objects: [{ id: 1, data: { position } }] },
    },
  });

// The store waits a second after a success; the fake clock lets the tests stop one millisecond
// short of it.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Half a position or none gives no marks, yet the form must still become ready.
test.each([
  ['121.475461,31.228379', [{ longitude: '121.475461', latitude: '31.228379' }]],
  ['121.47', []],
  [undefined, []],
])('with the position %s the form is ready, with its marks', async (position, marks) => {
  const page = open(position);
  await page.show();
  expect(page.state).toMatchObject({ isReady: true, marks });
});

test('after a login at the gate, what was not typed is filled in', async () => {
  const page = open('1,2', false);
  await page.show();
  // Typed before the login. Afterwards this name must stand, while the untouched mobile and the
  // member's uuid are filled in.
  page.store.commit('setState', { 'state.formData.name': '桑吉' });
  page.isLoggedIn = true;
  await page.show();
  expect(page.state.formData).toMatchObject({ member_uuid: 'me', name: '桑吉', mobile: '13800000001' });
  expect(page.opened).toEqual(['feature-login']);
});

test('a refusal is told; a success is sent once and leads home a second later', async () => {
  const page = open();
  await page.show();
  page.replies[CREATE] = { status: 'error', message: '请填写姓名' };
  await page.fire('提交');
  page.replies[CREATE] = { status: 'success' };
  // Not awaited, because its promise could stay open until the clock is moved on.
  void page.fire('提交');
  await jest.advanceTimersByTimeAsync(999);
  // A second tap while the first is still waiting. It must send nothing, so the count of two below
  // is the refused request and one success.
  await page.fire('提交');
  expect(page.opened).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect([page.said, page.opened, page.kwargsOf(CREATE).length]).toEqual([
    ['提示: 请填写姓名', '提交成功'],
    ['page1'],
    2,
  ]);
});

test('who has gone elsewhere within that second is not taken home', async () => {
  const page = open();
  await page.show();
  page.replies[CREATE] = { status: 'success' };
  void page.fire('提交');
  await jest.advanceTimersByTimeAsync(500);
  // Leaves half way through the wait. The success is still told, but no page is opened.
  page.isInFront = false;
  await jest.advanceTimersByTimeAsync(500);
  expect([page.said, page.opened]).toEqual([['提交成功'], []]);
});
