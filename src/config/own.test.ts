/*
 * Checks that inherited names, null and undefined find nothing.
 */
import { own } from './own';

test.each([
  ['open', '营业中'],
  ['constructor', undefined],
  ['__proto__', undefined],
  [undefined, undefined],
  [null, undefined],
])('%s finds %s', (name, found) => expect(own({ open: '营业中' }, name)).toBe(found));
