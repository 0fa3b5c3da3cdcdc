/*
 * Runs one list of checks against a missing, a short and a full number.
 */
import { openProxy } from '../testing';
import { passesChecks } from './checks';

test.each([
  [undefined, false, ['提示: 请输入手机号']],
  ['138', false, ['提示: 手机号格式错误']],
  ['13800000000', true, []],
])('of the checks of %j only the first failure is told', (mobile, passes, said) => {
  const page = openProxy();
  // The length check is a function because reading it at once would throw for the missing number.
  const checks = [
    [mobile, '请输入手机号'],
    [() => mobile!.length === 11, '手机号格式错误'],
  ] as const;
  expect([passesChecks(page.vyk, checks), page.said]).toEqual([passes, said]);
});
