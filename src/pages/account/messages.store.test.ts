/*
 * Checks reading messages through a page opened on messagesStore over 14 stored records. The fake
 * mark_read changes the stored record, so a dot vanishes only if the store really loads the list
 * again. Replies and dialogs that never settle show which steps wait for one another.
 */
import { makeRecords, openPage, pagesOf, settle } from '../common/testing';
import { messagesStore, type Message } from './messages.store';

const LIST = 'qoruser_message_user.list';
const MARK = 'qoruser_message_user.mark_read';
const MARK_ALL = 'qoruser_message_user.mark_all_read';

async function openMessages() {
  // With 14 records and pages of 10, one scroll to the end is needed to have them all. Only the
  // second carries a link.
  const stored = makeRecords<Message['data']>(14, (id) => ({
    name: `第${id}条`,
    vykhref: id === 2 ? 'app_usedcar-page7?a=1' : '',
  }));
  const mark = ({ uuid }: Message) => {
    const index = stored.findIndex((message) => message.uuid === uuid);
    // Puts a new record in the same array, from which later list replies are served.
    stored[index] = { ...stored[index], data: { ...stored[index].data, is_read: true } };
    return {};
  };
  const page = openPage(messagesStore, { replies: { [LIST]: pagesOf(stored), [MARK]: mark } });
  await page.show();
  return page;
}

test('a message with a link opens it, and loses its dot also after paging', async () => {
  const page = await openMessages();
  await page.fire('handleScrollToLower');
  await page.fire('clickItem', page.state.items[1]);
  await settle();
  expect([page.opened, page.modals]).toEqual([['app_usedcar-page7?a=1'], []]);
  expect([page.state.items.length, page.state.items[1].data.is_read]).toEqual([14, true]);
});

test('any other shows its text, and no further tap counts until that is closed', async () => {
  const page = await openMessages();
  // The dialog never closes, so the first tap must not be awaited, or the test would hang.
  page.confirms = new Promise(() => {});
  void page.fire('clickItem', page.state.items[0]);
  await settle();
  await page.fire('clickItem', page.state.items[2]);
  // The tap on the third message left no mark, and the list was not loaded again, as that follows
  // the closing of the dialog.
  expect(page.kwargsOf(MARK)).toEqual([{ uuid: 'uuid-1', is_read: true }]);
  expect(page.modals).toMatchObject([{ content: '第1条', showCancel: false }]);
  expect(page.kwargsOf(LIST)).toHaveLength(1);
});

test('the next message opens while the mark of the last is still on its way', async () => {
  const page = await openMessages();
  // If clickItem waited for the mark, the first await in the loop would never return.
  page.replies[MARK] = () => new Promise(() => {});
  for (const index of [0, 2]) await page.fire('clickItem', page.state.items[index]);
  expect(page.modals.map(({ content }) => content)).toEqual(['第1条', '第3条']);
});

// The number is that of list loads: the opening, and one more only after success.
test.each([
  [{ status: 'success' }, '标记成功', 2],
  [{ status: 'error' }, '提示: 操作失败', 1],
])('marking all, answered by %j', async (reply, said, loads) => {
  const page = await openMessages();
  page.replies[MARK_ALL] = reply;
  await page.fire('readAll');
  expect([page.said, page.kwargsOf(LIST).length, page.isLoading]).toEqual([[said], loads, false]);
});
