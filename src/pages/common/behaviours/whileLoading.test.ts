/*
 * Checks that `whileLoading` takes down its own toast and no other, reading the shared
 * `toastStore`.
 */
import { dialogs, openLoading } from '../../../runtime/functions/dialogs';
import type { VykProxyBase } from '../../../runtime/proxy';
import { toastStore } from '../../../runtime/toasts';
import { whileLoading } from './whileLoading';

const vyk = { ...dialogs, openLoading } as VykProxyBase;
const shown = () => toastStore.get()?.title;

// The last toast of a test would otherwise still show in the next.
afterEach(() => dialogs.hideToast());

test('its own toast goes with the work', async () => {
  // `shown` runs inside the work, so the answer is the title seen meanwhile.
  expect(await whileLoading(vyk, async () => shown(), { title: '领取中...' })).toBe('领取中...');
  expect(shown()).toBeUndefined();
});

test('a toast that has taken its place stays', async () => {
  await whileLoading(vyk, async () => vyk.showToast({ title: '已收藏' }));
  expect(shown()).toBe('已收藏');
});
