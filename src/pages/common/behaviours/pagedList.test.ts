/*
 * Drives `pagedList` through a page with pages of two rows, a tab and a search text, and checks
 * both the rows shown and the requests sent. Replies come from a fixed object, from a function
 * that cuts pages out of a list, or from `heldReplies`, which lets a test answer requests by index
 * and out of order. Since most rules concern which request is sent next, many tests compare the
 * whole sequence of offsets and limits.
 */
import { defineStore } from '../../../runtime/store';
import type { DataRecord } from '../records/records';
import { heldReplies, makeRecords, openPage, pagesOf, settle } from '../testing';
import { changeTab } from './changeTab';
import { pagedList, pagedState, type PagedListOptions } from './pagedList';
import { searchAsTyped } from './searchAsTyped';

type Row = DataRecord<{ is_read?: boolean }>;

const initialState = { ...pagedState<Row>(2), activeTab: 'all', filters: {} };
type State = typeof initialState;

const LIST = 'brand_admin.list';

/**
 * The given `options` are spread last, so a test can replace even `method`.
 */
function openList(reply: object, options: Partial<PagedListOptions<State, never, Row>> = {}) {
  const page = openPage(
    (vyk) =>
      defineStore(initialState, {
        ...pagedList<State>(vyk, {
          method: LIST,
          // Both values are part of the question that `pagedList` compares, so a change of either
          // drops the rows and starts at offset 0.
          kwargs: ({ activeTab, filters }) => ({ status: activeTab, filters }),
          ...options,
        }),
        handleChangeTab: changeTab,
        handleSearchChange: searchAsTyped('name'),
      }),
    { replies: { [LIST]: reply } },
  );
  return Object.assign(page, {
    ids: () => page.state.items.map(({ id }) => id),
    /** The requests so far, each as "offset+limit". */
    asked: () => page.kwargsOf(LIST).map(({ offset, limit }) => `${offset}+${limit}`),
    more: () => page.fire('handleScrollToLower'),
  });
}

const [one, two, three, four] = makeRecords(4);

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => jest.useRealTimers());

// The first page holds 2 of 2 rows, so the end stays open. Of the two scrolls at once, the second
// finds a further page running and returns. The request at offset 4 brings 0 rows, fewer than 2,
// which sets `reachBottom`; the last scroll then sends nothing.
test('pages until one is short; a full page is not yet the end', async () => {
  const page = openList(pagesOf(makeRecords(4)));
  await page.show();
  expect(page.kwargsOf(LIST)).toEqual([{ status: 'all', filters: {}, limit: 2, offset: 0 }]);
  await Promise.all([page.more(), page.more()]);
  expect(page.state).toMatchObject({ ready: true, reachBottom: false, query: { limit: 2, offset: 2 } });
  await page.more();
  await page.more();
  expect([page.asked(), page.ids(), page.state.reachBottom]).toEqual([['0+2', '2+2', '4+2'], [1, 2, 3, 4], true]);
});

// Row 2 is already known and is dropped from the appended page. A `meta.offset` of 0 makes the
// answer replace the rows. In the last case the end is judged by the 3 objects received, not by
// the 1 usable row, which would be fewer than the limit of 2.
test.each([
  ['a row that was pushed into the next page comes once', { objects: [two, three] }, [1, 2, 3]],
  ['an answer from the top replaces', { objects: [three, four], meta: { offset: 0 } }, [3, 4]],
  ['half a record is left out, and ends nothing', { objects: [{ id: 9 }, null, three] }, [1, 2, 3]],
])('%s', async (_, reply, ids) => {
  const page = openList({ objects: [one, two] });
  await page.show();
  page.replies[LIST] = reply;
  await page.more();
  expect([page.ids(), page.state.reachBottom]).toEqual([ids, false]);
});

// One row under a limit of 2 would count as the end, but `isLast` takes precedence. Without
// `isFlat` the row would be filtered out before `toRow`, as it has no `data`.
test('flat rows are mapped, and a list paged on the phone tells its own end', async () => {
  const onReply = jest.fn();
  const reply = { objects: [{ id: 1, uuid: 'flat' } as Row], isLast: false };
  const page = openList(
    {},
    { method: async () => reply, isFlat: true, toRow: (row) => ({ ...row, data: {} }), onReply },
  );
  await page.show();
  expect(page.state).toMatchObject({ items: [{ id: 1, data: {} }], reachBottom: false });
  expect(onReply).toHaveBeenCalledWith(expect.anything(), reply);
});

// With the last page at offset 2, the show asks for 2 + 2 rows from the top. The JSON round trip
// makes new objects for every answer, so a row can be the same object only if the list reused it:
// rows 2 and 3 are, while row 1 was changed and row 4 is new.
test('a later show renews all loaded rows and the end, and keeps those that are unchanged', async () => {
  const rows: Row[] = makeRecords(3);
  const page = openList((paging: { limit: number; offset: number }) =>
    JSON.parse(JSON.stringify(pagesOf(rows)(paging))),
  );
  await page.show();
  await page.more();
  const shown = page.state.items;
  rows[0].data.is_read = true;
  rows.push(four);
  const showing = page.show();
  expect(page.state).toMatchObject({ items: shown, isWaiting: false });
  await showing;
  expect(page.asked()).toEqual(['0+2', '2+2', '0+4']);
  expect(page.state).toMatchObject({ items: rows, reachBottom: false, query: { limit: 2, offset: 2 }, returns: 0 });
  expect(page.state.items.map((row) => shown.includes(row))).toEqual([false, true, true, false]);
});

// With no rows, `retry` runs a whole show, which first clears the failure and so goes back to
// waiting.
test.each([
  ['fails', new Error('offline'), true],
  ['is refused', { status: 'error', message: '无权限' }, '无权限'],
  ['answers nothing', () => null, true],
])('a first load that %s is no empty list, and can be tried again', async (_, reply, hasFailed) => {
  const page = openList(reply);
  await page.show();
  expect(page.state).toMatchObject({ hasFailed, ready: false, isWaiting: false });
  const held = heldReplies();
  page.replies[LIST] = held.reply;
  void page.fire('retry');
  await settle();
  expect(page.state).toMatchObject({ hasFailed: false, isWaiting: true });
  await held.answer(0, { objects: [] });
  expect(page.state).toMatchObject({ hasFailed: false, ready: true, isWaiting: false, reachBottom: true });
});

// The offset is stored only on success, so the retry asks for 2+2 again. The failed pull does not
// set `hasFailed`, because rows are still shown, and the next scroll goes on from offset 2 to 4+2.
test('a page that failed is asked for again; a failed pull ends, and leaves rows and offset', async () => {
  const rows = pagesOf(makeRecords(6));
  const page = openList(rows);
  await page.show();
  page.replies[LIST] = new Error('offline');
  await page.more();
  expect(page.state).toMatchObject({ hasFailed: true, isGrowing: false, query: { offset: 0 } });
  page.replies[LIST] = rows;
  await page.fire('retry');
  page.replies[LIST] = new Error('offline');
  await page.fire('handlePullRefresh');
  expect(page.state).toMatchObject({ refresherTriggered: false, hasFailed: false, query: { offset: 2 } });
  page.replies[LIST] = rows;
  await page.more();
  expect(page.asked()).toEqual(['0+2', '2+2', '2+2', '0+2', '4+2']);
  expect(page.ids()).toEqual([1, 2, 3, 4, 5, 6]);
});

describe('loads that overlap', () => {
  // The first page is request 0 and is full, so a scroll may send request 1.
  async function openWithFirstPage() {
    const held = heldReplies();
    const page = openList(held.reply);
    void page.show();
    await held.answer(0, { objects: [one, two] });
    return { page, held };
  }

  // The scroll is request 1 and the new tab request 2. Clearing the rows also gives up the running
  // load, so neither an answer nor an error from request 1 is stored.
  test.each([
    ['arrives', { objects: [three] }],
    ['fails', new Error('offline')],
  ])('rows go with their tab, and a page of theirs that %s late changes nothing', async (_, late) => {
    const { page, held } = await openWithFirstPage();
    void page.more();
    void page.fire('handleChangeTab', { id: 'used' });
    expect(page.state).toMatchObject({ items: [], isWaiting: true, isGrowing: false, ready: true });
    await held.answer(2, { objects: [four] });
    await held.answer(1, late);
    expect(page.state).toMatchObject({ items: [four], hasFailed: false, query: { offset: 0 } });
    expect(page.kwargsOf(LIST)[2]).toMatchObject({ status: 'used', offset: 0 });
  });

  test('a pull during a further page brings the first', async () => {
    const { page, held } = await openWithFirstPage();
    void page.more();
    const pull = page.fire('handlePullRefresh');
    await held.answer(2, { objects: [four, one] });
    await held.answer(1, { objects: [three] });
    await pull;
    expect([page.ids(), page.state.query.offset]).toEqual([[4, 1], 0]);
  });

  // The overtaken page had offset 2, so the show asks for 0+4 to include it.
  test('a show takes over the page that it overtakes, and the end waits for a show', async () => {
    const { page, held } = await openWithFirstPage();
    void page.more();
    void page.show();
    // The show has to get past its admission first. Until then the further page is still the
    // running load, and the scroll would be dropped instead of waiting.
    await settle();
    void page.more();
    expect(page.asked()).toEqual(['0+2', '2+2', '0+4']);
    await held.answer(2, { objects: [one, two, three, four] });
    expect(page.asked().slice(3)).toEqual(['4+2']);
  });
});

// The second text comes after 499 ms and restarts the pause, so the first is not asked for. After
// the text is emptied, the scroll finds a changed question and loads the first page instead of
// 2+2.
test('typing asks once, after its pause, and no page is added under the new text', async () => {
  jest.useFakeTimers();
  const page = openList(pagesOf(makeRecords(6)));
  const type = (value: string) => page.fire('handleSearchChange', undefined, { detail: { value } });
  await page.show();
  await type('宝');
  await jest.advanceTimersByTimeAsync(499);
  await type('宝马');
  await jest.advanceTimersByTimeAsync(500);
  await type('');
  await page.more();
  expect(page.kwargsOf(LIST).map(({ filters }) => filters.name)).toEqual([undefined, '宝马', undefined]);
  expect(page.asked()).toEqual(['0+2', '0+2', '0+2']);
});

// The scroll stops because the cleared list is waiting; the show and `refresh` each lead to the
// login, hence two openings.
test('a logout takes the rows with it, and a guest gets no list by any way', async () => {
  const page = openList({ objects: [one, two] }, { needsLogin: true });
  await page.show();
  page.isLoggedIn = false;
  await page.show();
  await page.more();
  await page.fire('refresh');
  expect([page.ids(), page.asked(), page.opened]).toEqual([[], ['0+2'], ['feature-login', 'feature-login']]);
});

// The ids are read before the show has ended, to prove that the rows were not cleared at the
// change of user.
test('a guest who logs in finds the list where it was, renewed', async () => {
  const page = openList(pagesOf([one, two, three]), { before: async () => {} });
  page.isLoggedIn = false;
  await page.show();
  await page.more();
  page.isLoggedIn = true;
  const shown = page.show();
  expect(page.ids()).toEqual([1, 2, 3]);
  await shown;
  expect([page.ids(), page.asked()]).toEqual([
    [1, 2, 3],
    ['0+2', '2+2', '0+4'],
  ]);
});

// The tab change finds nobody admitted and runs the show again, so `before` rejects a second time
// and still no list is requested.
test('no list is asked for until what comes before has loaded; what is beside it fails alone', async () => {
  const before = jest.fn().mockRejectedValue(new Error('offline'));
  const page = openList({ objects: [one] }, { before, beside: () => Promise.reject(new Error('offline')) });
  await page.show();
  await page.fire('handleChangeTab', { id: 'used' });
  expect([page.asked(), page.state.hasFailed]).toEqual([[], true]);
  before.mockResolvedValue(undefined);
  await page.fire('retry');
  expect(page.state).toMatchObject({ items: [one], ready: true, hasFailed: false });
});
