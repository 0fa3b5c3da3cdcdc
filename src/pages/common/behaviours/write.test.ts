import { openProxy } from '../testing';
import { write, type WriteSteps } from './write';

function remove(reply: unknown, steps: Partial<WriteSteps> = {}, { confirms = true } = {}) {
  const page = openProxy({ replies: { remove: () => reply }, confirms });
  const reload = jest.fn(() => page.toast);
  const result = write(page.vyk, {
    confirm: '是否确定删除？',
    loading: {},
    send: () => page.vyk.app.run('remove'),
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

test('a call that fails rejects, and ends its loading', async () => {
  const { page, result } = remove(new Error('offline'), { loading: { mask: true } });
  await expect(result).rejects.toThrow('offline');
  expect(page).toMatchObject({ said: [], loadings: [{ mask: true }], isLoading: false });
});
