import { defineStore } from '../../../runtime/store';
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
          load: async ({ commit }) => commit('setState', { 'state.id': recordOf(await vyk.app.run(TITLE))?.id }),
        }),
      ),
    { replies: { [TITLE]: detail } },
  );

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));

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

test('after a logout nothing is loaded or shown', async () => {
  const page = openDetail({ object: one });
  await page.show();
  page.isLoggedIn = false;
  await page.show();
  expect([page.state.ready, page.calls.length, page.opened]).toEqual([false, 1, ['feature-login']]);
});
