/*
 * Pins the exact texts that values and log lines are written as, with secrets masked both by name
 * and inside strings.
 */
import { formatLogToObject, formatUnknown } from './format';

const circular: Record<string, unknown> = { id: 1, token: 'SECRET', list: [] };
// The loop makes JSON.stringify throw, which leads to the flat `Object({ … })` form.
circular.self = circular;

test.each<[string, unknown]>([
  ['undefined', undefined],
  ['null', null],
  ['3', 3],
  ['"ab"', 'ab'],
  ['"{\\"siteuser_token\\":\\"***\\"}"', '{\\"siteuser_token\\":\\"SECRET\\"}'],
  ['Date(2025-01-02T03:04:05.006Z)', new Date('2025-01-02T03:04:05.006Z')],
  ['Error(boom)', new Error('boom')],
  ['Array(0)[]', []],
  ['Array(2)[1,"a"]', [1, 'a']],
  ['JSON({\n  "user": {\n    "Password": "***"\n  }\n})', { user: { Password: 'SECRET' } }],
  ['Object({ id: 1, token: ***, list: *, self: * })', circular],
  ['[invalid object]', 10n],
])('writes %s', (text, value) => expect(formatUnknown(value)).toBe(text));

/**
 * The date is built from local parts, so the expected 09:05:03.007 holds in every time zone.
 */
const log = (...args: unknown[]) =>
  formatLogToObject({ id: 1, date: new Date(2025, 0, 1, 9, 5, 3, 7), level: 'log', args });

test('a log line tells the time, and by its colour what it is about', () => {
  expect(log('网络请求', 1)).toEqual({ text: '09:05:03.007 [log] "网络请求" 1', color: '#00f' });
  expect(log('网络请求错误').color).toBe('#f00');
  // This text also holds the mark for blue; the grey one wins by its earlier place in the list.
  expect(log('上报统计数据: 网络请求').color).toBe('#999');
  expect(log('x'.repeat(9000)).text).toHaveLength(3000);
});
