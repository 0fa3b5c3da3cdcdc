/*
 * Pins down how queries are built and read, and where the two builders and the two readers differ.
 */
import { buildParamsString as buildAnalyticsQuery } from './analytics';
import { buildParamsString, getUrlParams, getUrlParamsAsFarAsPossible } from './query';

test('a request leaves out what is empty, a report only what is absent', () => {
  // Zero and false count as values, so both builders keep them.
  const params = { a: 0, b: false, c: 'x y', d: '', e: null, f: undefined };
  expect(buildParamsString(params)).toBe('a=0&b=false&c=x%20y');
  expect(buildAnalyticsQuery(params)).toBe('a=0&b=false&c=x%20y&d=&e=null');
});

test('reads the parameters behind the first question mark', () => {
  // Splitting comes before decoding: the encoded "=" stays in the value, while "=z" is cut off.
  expect(getUrlParams('p?a=1&b=&c&d=x%3Dy=z')).toEqual({ a: '1', b: '', c: '', d: 'x=y' });
});

test('a malformed "%" breaks the strict reader only', () => {
  expect(() => getUrlParams('p?name=100%')).toThrow();
  expect(getUrlParamsAsFarAsPossible('p?name=100%&b=%20')).toEqual({ name: '100%', b: ' ' });
});
