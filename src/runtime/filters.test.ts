/*
 * Pins down the exact texts that the formatting helpers return, together with the scale that turns
 * design pixels into those of a window. The tables hold input and expected result side by side,
 * including input that is malformed or missing.
 */
import { dateformat, momentOf, toTimeText } from './dateformat';
import { makeOssUrl, formatByTemplate, getDataByPath, priceformat, qiniu, QINIU_URL } from './filters';
import { createPm, isTabletSize, sideBandOf } from './scale';

// A mode needs exactly three parts, so "e,200" leaves the address bare, as does the unknown kind
// "f". "crop" works like "c", since only its first letter counts.
test.each<[key: string, mode: string, expected: string]>([
  [
    'u/a/b.png',
    'e,200,100',
    `${QINIU_URL}u/a/b.png?imageMogr2/auto-orient/thumbnail/!200x100r|imageView2/1/w/200/h/100/format/webp`,
  ],
  ['u/a/b.png', 'c,300,200', `${QINIU_URL}crop/1/FFFFFF/300x200/u/a/b.png`],
  ['u/a/b.png', 'f,1,1', `${QINIU_URL}u/a/b.png`],
  ['u/a/b.png', 'e,200', `${QINIU_URL}u/a/b.png`],
  ['u/a/b.png', 'crop,1,1', `${QINIU_URL}crop/1/FFFFFF/1x1/u/a/b.png`],
  ['u/a/b.mp4', 'v,9,8', `${QINIU_URL}u/a/b.mp4?vframe/jpg/offset/0/w/9/h/8`],
  ['https://x/y.png', 'e,1,1', 'https://x/y.png'],
  ['', 'e,1,1', ''],
  [
    'oss://cos_public/a/b.png?protocol=https&domain=files.test',
    'g,100,100',
    'https://files.test/a/b.png?imageMogr2/thumbnail/100x',
  ],
])('the address of %s in mode %s', (key, mode, expected) => {
  expect(qiniu(key, mode)).toBe(expected);
});

test('an unknown object store is named, and its key is no picture; nor is a malformed one', () => {
  expect(() => makeOssUrl('oss://other/a.png')).toThrow('不支持的 oss provider: other');
  // The first key fails on its provider and the second on decoding a lone "%". The last two are
  // not strings at all.
  for (const key of ['oss://other/a.png', 'oss://cos_public/a.png?domain=%', { key: 'a.png' }, 7])
    expect(qiniu(key as string, 'e,1,1')).toBe('');
});

test.each([
  ['2024-03-05T07:08:09', 'date', undefined, '2024-03-05'],
  ['2024-03-05T07:08:09', 'url', undefined, '2024-03-05-07:08:09'],
  ['2024-03-05T07:08:09', 'list', undefined, [2024, 3, 5, 7, 8, 9]],
  ['2024-03-05T23:30:00Z', 'datetime', 'UTC+0', '2024-03-06 07:30'],
  ['soon', 'date', undefined, 'soon'],
])('%s as %s', (value, type, zone, expected) => {
  expect(dateformat(value, type, zone)).toEqual(expected);
});

test('a time without a zone is the same moment on a device in any zone', () => {
  const ago = (seconds: number) => dateformat(toTimeText(Date.now() - seconds * 1000), 'recent');
  // Six days are 518400 seconds, still below the limit of 604800. Seven days reach it exactly, so
  // the full date is given.
  expect([ago(30), ago(90), ago(7200), ago(6 * 86400)]).toEqual(['刚刚', '1分钟前', '2小时前', '6天前']);
  expect(ago(7 * 86400)).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d$/);
  // Eight in the morning at UTC+8 is midnight UTC, the zero of the clock.
  expect(momentOf('1970-01-01T08:00:00')).toBe(0);
});

test.each([
  [1230, 'int', '12.30'],
  ['1230', 'cnyint', '¥ 12.30'],
  [undefined, 'float', '0.00'],
  [12.5, 'cnyfloat', '¥ 12.50'],
  [5, 'other', 5],
])('price %s as %s', (amount, format, expected) => {
  expect(priceformat(amount, format)).toBe(expected);
});

test('templates take what the data holds and leave out the rest', () => {
  // "c" is missing, and "a.b" is a number that can not be walked into. Both leave an empty text.
  expect(formatByTemplate('${a.b}-${c}-${a.b.x.y}', { a: { b: 1 } })).toBe('1--');
  expect(getDataByPath({ a: { b: 1 } }, 'a|b')).toBe(1);
  expect(getDataByPath({ a: 1 }, '..')).toBe('');
});

test('design pixels follow the short side, and on a tablet what the black bands leave', () => {
  const phone = createPm({ width: 390, height: 844 });
  expect([phone(320), phone('320px'), phone(0), phone(''), phone()]).toEqual([390, 390, 0, 0, 0]);
  // The short side of 1200 loses a band of 150 on either side, and the 900 left stand for 320
  // design pixels. Lying down, 1920 less twice 510 gives the same 900.
  expect(createPm({ width: 1920, height: 1200 })(320)).toBe(900);
  expect([sideBandOf({ width: 1200, height: 1920 }), sideBandOf({ width: 1920, height: 1200 })]).toEqual([150, 510]);
  expect(isTabletSize({ width: 600, height: 1000 })).toBe(false);
  const splitScreen = createPm({ width: 411, height: 440 });
  expect(splitScreen(12)).toBeCloseTo(15.41);
});
