/*
 * Runs `write` against a page from `openProxy` with a prepared backend reply, and checks what the
 * user is asked and told, what the call answers and whether the page reloads. `remove` starts one
 * deletion and hands back the page, the `reload` mock and the result, which is still pending; a
 * test settles that before it reads the final messages. The last test calls `isGranted` directly,
 * without a write.
 */
import { heldReplies, openProxy } from '../testing';
import { MAY_BE_DONE } from './attempt';
import { isGranted } from './isGranted';
import { wait } from './running';
import { write, type WriteSteps } from './write';

function remove(reply: unknown, steps: Partial<WriteSteps> = {}, { confirms = true } = {}) {
  const page = openProxy({ replies: { 'qorpiao_web.delete': () => reply }, confirms });
  // Returns the toast of that moment, so the mock's results tell what was showing when the reload
  // ran.
  const reload = jest.fn(() => page.toast);
  // Not awaited, so that a test can cover the page or move the clock while the write is under way.
  // `steps` is spread last: even `loading: undefined` replaces the `{}`.
  const result = write(page.vyk, {
    confirm: '是否确定删除？',
    loading: {},
    send: () => page.vyk.app.run('qorpiao_web.delete'),
    fallback: '删除失败！',
    success: '删除成功',
    reload,
    ...steps,
  });
  return { page, reload, result };
}

test('asks, writes, and reloads while the toast of its success shows', async () => {
  const { page, reload, result } = remove({ status: 'success' });
  expect(await result).toEqual({ status: 'success' });
  expect(page.modals).toEqual([{ title: '提示', content: '是否确定删除？', confirmText: '确定', cancelText: '取消' }]);
  expect(reload.mock.results.map(({ value }) => value)).toEqual(['删除成功']);
  expect(page).toMatchObject({ loadings: [{ title: '', mask: false }], isLoading: false, toast: '删除成功' });
});

test('a no sends nothing', async () => {
  const { page, result } = remove({}, {}, { confirms: false });
  expect([await result, page.calls, page.loadings]).toEqual([null, [], []]);
});

// The reply's own message comes first, then `fallback`. A reply with status success is refused as
// well when `isDone` says no, and `onRefused` takes the place of the alert, which leaves `said`
// empty.
test.each<[unknown, Partial<WriteSteps>, string[]]>([
  [{ status: 'error', message: '余额不足' }, {}, ['提示: 余额不足']],
  [{ status: 'error' }, {}, ['提示: 删除失败！']],
  [null, {}, ['提示: 删除失败！']],
  ['<html>502</html>', {}, ['提示: 删除失败！']],
  [{ status: 'success' }, { isDone: (reply) => 'object' in reply }, ['提示: 删除失败！']],
  [{ status: 'error', message: '余额不足' }, { onRefused() {} }, []],
])('%j is a refusal', async (reply, steps, said) => {
  const { page, reload, result } = remove(reply, steps);
  expect([await result, page.said, page.isLoading]).toEqual([null, said, false]);
  expect(reload).not.toHaveBeenCalled();
});

test.each<[string, Partial<WriteSteps>]>([
  ['a call that fails', { send: () => Promise.reject(new Error('offline')) }],
  ['a reply that stands for none', { send: async () => ({ status: 'error', message: '网络错误: http://x offline' }) }],
])('%s is told and rejects, and what it may have written is reloaded', async (_what, steps) => {
  const next = jest.fn();
  const { page, reload, result } = remove({}, { loading: { mask: true }, next, ...steps });
  await expect(result).rejects.toThrow('offline');
  // `write` rejects without waiting for the reload, which it has put on a timer of 0 ms. That
  // timer was set earlier than this one, so it fires first.
  await wait(0);
  expect(page).toMatchObject({ said: ['提示: ' + MAY_BE_DONE], loadings: [{ mask: true }], isLoading: false });
  expect([reload, next].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
});

test.each([
  [{ status: 'error', message: '余额不足' }, '余额不足'],
  [{ status: 'error' }, '删除失败！'],
  [new Error('offline'), MAY_BE_DONE],
])('whoever has gone on is told of %j by a toast', async (reply, told) => {
  const held = heldReplies();
  const { page, result } = remove(held.reply());
  // The reply is still held here, so the outcome arrives after the user has left the page.
  page.cover();
  // The failing case rejects by design; without the catch it would end the test before the toast
  // is checked.
  await Promise.all([result.catch(() => {}), held.answer(0, reply instanceof Error ? Promise.reject(reply) : reply)]);
  expect(page.said).toEqual([told]);
});

// `reload` is no more than the default of `next`, so a given `next` replaces it.
test('a success that leads elsewhere reloads nothing', async () => {
  const next = jest.fn();
  const { reload, result } = remove({ status: 'success' }, { next });
  await result;
  expect(next).toHaveBeenCalledWith({ status: 'success' });
  expect(reload).not.toHaveBeenCalled();
});

test('only a slow write shows that it is under way', async () => {
  jest.useFakeTimers();
  const held = heldReplies();
  // An explicit undefined takes the path for slow calls: nothing at 499 ms, the loading toast at
  // 500.
  const { page, result } = remove(held.reply(), { loading: undefined });
  await jest.advanceTimersByTimeAsync(499);
  expect(page.isLoading).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  expect(page.isLoading).toBe(true);
  await held.answer(0, { status: 'success' });
  await result;
  expect(page).toMatchObject({ isLoading: false, toast: '删除成功' });
  jest.useRealTimers();
});

test('a dead network is told in words, not by its address', () => {
  const page = openProxy();
  expect(isGranted(page.vyk, { status: 'error', message: '网络错误: http://x TypeError' })).toBe(false);
  expect(page.said).toEqual([`提示: ${MAY_BE_DONE}`]);
});
