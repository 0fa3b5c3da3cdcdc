/*
 * Pins down which texts numberOrText converts and which ids isSameId treats as equal.
 */
import { isSameId, numberOrText } from './values';

// A text survives unless the number prints back identically: '1.50' would print as 1.5.
test.each<[string, string | number]>([
  ['13800138000', 13800138000],
  ['-3.5', -3.5],
  ['0.5', 0.5],
  ...['', '007', '1.', '1.50', '.5', '-0', '1e3', '+1', ' 1', '12345678901234567890', '3.2万'].map(
    (text): [string, string] => [text, text],
  ),
])('the text "%s" becomes %j', (text, value) => expect(numberOrText(text)).toBe(value));

// Blank texts must not equal 0, although Number('') is 0.
test.each([
  ['1', 1, true],
  [1, '1.0', true],
  ['key_1', 'key_1', true],
  ['1', '01', false],
  ['', 0, false],
  [null, 0, false],
  ['key_1', 1, false],
] as const)('the ids %j and %j are the same: %s', (a, b, isSame) => expect(isSameId(a, b)).toBe(isSame));
