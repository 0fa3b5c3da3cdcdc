/*
 * Drives the profile store through a page harness with canned backend replies. It checks that
 * edits made on the page survive later loads, which calls a save sends and in what order, and
 * where a refused save stops. Opening the page already loads the member, so the first recorded
 * call is that load and the assertions about a save skip it.
 */
import { openPage } from '../common/testing';
import { profileStore } from './profile.store';

const MEMBER = 'qoruser_member_web.get_create_member';
const FACE = 'post/psiteuser/set_userinfo';
const INFO = 'qoruser_member_web.update_member_info';

/**
 * The overrides are spread last, so a test names just the account fields that differ from the
 * default member.
 */
const memberOf = (siteuser: object = {}) => ({
  object: {
    uuid: 'member',
    data: {
      sex: 'male',
      birthday: '1970-01-01T00:00:00',
      siteuser_id__toone: { nickname: '阿柚', avatar: 'a.svg', ...siteuser },
    },
  },
});

async function openProfile(replies = {}) {
  const page = openPage(profileStore, { replies: { [MEMBER]: memberOf(), ...replies } });
  await page.show();
  return page;
}

test('edits outlast a show, which brings all else anew', async () => {
  const page = await openProfile();
  await page.fire('handleUpload', undefined, 'new.png');
  page.store.commit('setState', { 'state.birthday': '1992-05-17', 'state.member.data.sex': 'female' });
  // The new reply still has the old avatar, birthday and sex, so the edited values can only come
  // from the page, while the mobile and nickname must come from the reply.
  page.replies[MEMBER] = memberOf({ mobile: '13900000000', nickname: '柚子' });
  await page.show();
  // A second show proves that the edits still count as edits after one reload has been merged with
  // them.
  await page.show();
  expect(page.state).toMatchObject({
    birthday: '1992-05-17',
    member: { data: { sex: 'female' } },
    siteuser: { avatar: 'new.png', _display_avatar: 'new.png', mobile: '13900000000', nickname: '柚子' },
  });
});

test('a save writes the face, then the rest, and shows what the backend made of it', async () => {
  const page = await openProfile();
  page.store.commit('setState', { 'state.siteuser.nickname': ' 柚子 ' });
  page.replies[MEMBER] = memberOf({ nickname: '柚子' });
  await page.fire('save');
  expect(page.calls.slice(1, 3)).toEqual([
    { method: FACE, kwargs: { avatar: 'a.svg', nickname: ' 柚子 ' } },
    { method: INFO, kwargs: { sex: 'male', birthday: '1970-01-01T00:00:00.000000' } },
  ]);
  expect([page.toast, page.state.siteuser?.nickname]).toEqual(['保存成功', '柚子']);
});

// The last column lists the writes that went out: none for a refused nickname, and one when the
// face is refused.
test.each([
  [{ [MEMBER]: memberOf({ nickname: '微信用户' }) }, '请填写合理的昵称', []],
  [{ [FACE]: () => '<html>502</html>' }, '操作错误！', [FACE]],
  [{ [INFO]: { status: 'error', message: '生日无效' } }, '生日无效', [FACE, INFO]],
])('a save stops at its first refusal (%#)', async (replies, message, sent) => {
  const page = await openProfile(replies);
  await page.fire('save');
  expect([page.said, page.calls.slice(1).map(({ method }) => method)]).toEqual([[`提示: ${message}`], sent]);
});
