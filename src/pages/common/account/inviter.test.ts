/*
 * Checks how long an inviter is kept and for whom, against an in-memory storage and a clock that
 * the test moves.
 */
import type { VykProxyBase } from '../../../runtime/proxy';
import { forgetInviter, inviterField, rememberInviter } from './inviter';

const DAY = 24 * 60 * 60 * 1000;

function phoneOf(user?: number) {
  const storage = new Map<string, unknown>();
  return {
    getLoginSiteuserId: () => user,
    getStorage: async (key: string) => storage.get(key),
    setStorage: async (key: string, value: unknown) => storage.set(key, value),
  } as unknown as VykProxyBase;
}

// The fake timers also replace `Date.now`, so advancing them brings the stored deadline nearer.
beforeEach(() => void jest.useFakeTimers());

// Exactly seven days is already too late, because the deadline must lie strictly after the
// present.
test.each([
  ['a guest’s inviter counts six days later', undefined, 6, { pshop_id: '57' }],
  ['but not after a week', undefined, 7, {}],
  ['a member’s visit leaves none for the phone’s next user', 1, 0, {}],
])('%s', async (_name, user, days, field) => {
  const vyk = phoneOf(user);
  await rememberInviter(vyk, '57');
  jest.advanceTimersByTime(days * DAY);
  expect(await inviterField(vyk)).toEqual(field);
  await forgetInviter(vyk);
  expect(await inviterField(vyk)).toEqual({});
});
