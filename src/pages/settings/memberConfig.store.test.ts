/*
 * Checks how the configuration store copes with failed loads, saves that overlap and a load that
 * crosses a change. Replies are either canned or held back by heldReplies until the test answers
 * them, so a test can look at the page while a request is still under way.
 */
import { heldReplies, openPage, settle } from '../common/testing';
import { memberConfigStore } from './memberConfig.store';

const READ = 'qoruser_config_web.get_create_member_config';
const UPDATE = 'qoruser_config_web.update';
/**
 * Builds a new record at each call, so that no test sees what another did to it.
 */
const stored = () => ({ object: { id: 1, uuid: 'config', data: { hide_fans: false, receive_push: true } } });

/**
 * Shows the page with a loaded record while its saves stay unanswered. The list from sent is made
 * at each call, so it has to be fetched again after every step.
 */
async function open() {
  const saves = heldReplies();
  const page = openPage(memberConfigStore, { replies: { [READ]: stored, [UPDATE]: saves.reply } });
  await page.show();
  return { page, saves, sent: () => page.kwargsOf(UPDATE).map(({ formData }) => formData) };
}

test.each([{ status: 'error' }, {}, new Error('offline')])(
  'a record that is not to be had is told, and tried again (%#)',
  async (reply) => {
    // Mocked for one call, to keep a warning about the failed load out of the test output.
    jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
    const page = openPage(memberConfigStore, { replies: { [READ]: reply } });
    await page.show();
    expect(page.state).toMatchObject({ isReady: false, hasFailed: true });
    page.replies[READ] = stored;
    await page.fire('retry');
    expect(page.state).toMatchObject({ isReady: true, hasFailed: false });
  },
);

test.each([
  ['is taken', { status: 'success' }, '更新成功', true],
  ['is refused', { status: 'error', message: '不行' }, '提示: 不行', true],
  ['fails', new Error('offline'), '提示: 网络错误，请先确认是否已成功，再重试', false],
])('a second save waits for one that %s, and sends what the page then holds', async (_, reply, said, hide_fans) => {
  const { page, saves, sent } = await open();
  // Neither call is awaited, as both stay pending until the first save is answered.
  void page.fire('updateMemberConfig', 'hide_fans', true);
  void page.fire('updateMemberConfig', 'receive_push', false);
  await settle();
  // Only the first save has left, and it still carries the old receive_push, although the page
  // already shows the second change.
  expect(sent()).toEqual([{ hide_fans: true, receive_push: true }]);

  await saves.answer(0, reply);
  expect(page.said).toEqual([said]);
  // After a failure hide_fans is back at the stored false, and the second save must carry that. A
  // refusal does not throw, so there the change is kept.
  expect(sent()[1]).toEqual({ hide_fans, receive_push: false });
  expect(page.state.memberConfig?.data).toEqual(sent()[1]);
});

test('a load that began before a change does not undo it', async () => {
  const { page } = await open();
  const loads = heldReplies();
  page.replies[READ] = loads.reply;
  void page.show();
  await settle();
  void page.fire('updateMemberConfig', 'hide_fans', true);
  // This late answer still says that hide_fans is false; it must be dropped, since the change came
  // after the load began.
  await loads.answer(0, stored());
  expect(page.state.memberConfig?.data.hide_fans).toBe(true);
});
