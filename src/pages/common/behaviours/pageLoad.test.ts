/*
 * Checks `pageLoad` through a page whose store holds a flag and the id of one record. Canned
 * replies answer for the backend, and a test swaps the entry under `TITLE` to change what the next
 * load gets. Page events and actions are then fired, and the state they leave is compared.
 */
import { defineStore } from '../../../runtime/store';
import { existing } from '../../../runtime/refusal';
import { recordOf } from '../records/replies';
import { heldReplies, makeRecords, openPage } from '../testing';
import { loadState, pageLoad } from './pageLoad';

const TITLE = 'qorpiao_web.detail';
const initialState = { ...loadState, ready: false, id: undefined as number | undefined };
const [one, two] = makeRecords(2);

const openDetail = (detail: object) =>
  openPage(
    (vyk) =>
      defineStore(
        initialState,
        pageLoad<typeof initialState>(vyk, {
          flag: 'ready',
          needsLogin: true,
          pause: 0,
          // A refusal or a missing record has to throw here, since `pageLoad` sets `hasFailed`
          // from what it catches.
          load: async ({ commit }) =>
            commit('setState', { 'state.id': existing(recordOf(await vyk.app.run(TITLE))).id }),
        }),
      ),
    { replies: { [TITLE]: detail } },
  );

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));

// The failed pull leaves `ready` true and `id` 1, because a load resets only `hasFailed` before it
// asks.
test('a refused load says so and can be tried again; a failed pull ends and leaves what is shown', async () => {
  const page = openDetail({ status: 'error' });
  await page.show();
  expect(page.state).toMatchObject({ ready: false, hasFailed: true });
  page.replies[TITLE] = { object: one };
  await page.fire('retry');
  expect(page.state).toMatchObject({ ready: true, hasFailed: false, id: 1 });
  page.replies[TITLE] = new Error('offline');
  await page.fire('handlePullRefresh');
  expect(page.state).toMatchObject({ ready: true, refresherTriggered: false, id: 1 });
});

// A string is a reason that can be shown; `true` is a failure without one.
test.each([
  ['the reason of a refusal', { status: 'error', message: '无权限' }, '无权限'],
  ['that there is no record', { object: null }, '记录不存在或已被删除'],
  ['nothing of a dead network’s address', { status: 'error', message: '网络错误: https://example.com 502' }, true],
  ['nothing of a gateway’s page', (() => '<html>') as object, true],
])('a failure tells %s', async (_, reply, hasFailed) => {
  const page = openDetail(reply);
  await page.show();
  expect(page.state).toMatchObject({ ready: false, hasFailed });
});

// The second show is request 1 and is answered first, with id 2. Request 0 then comes too late to
// change the id or set `hasFailed`.
test.each([
  ['answer', { object: one }],
  ['failure', new Error('offline')],
])('an overtaken %s is dropped', async (_, late) => {
  const held = heldReplies();
  const page = openDetail(held.reply);
  void page.show();
  void page.show();
  await held.answer(1, { object: two });
  await held.answer(0, late);
  expect(page.state).toMatchObject({ ready: true, hasFailed: false, id: 2 });
});

// The one call dates from before the logout: without a login `load` is not run, and the flag is
// taken back.
test('after a logout nothing is loaded or shown', async () => {
  const page = openDetail({ object: one });
  await page.show();
  page.isLoggedIn = false;
  await page.show();
  expect([page.state.ready, page.calls.length, page.opened]).toEqual([false, 1, ['feature-login']]);
});
