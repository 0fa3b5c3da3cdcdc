/*
 * Checks both directions of `linking`: which route and parameters an address leads to, and that an
 * address survives being turned into a state and back.
 */
import { linking } from './linking';

const stateOf = (path: string) => linking.getStateFromPath!(path, linking.config)!;
const lastOf = (path: string) => stateOf(path).routes.at(-1)!;

// A plus sign stays a plus, and a malformed escape such as `100%` is kept. Tabs have no address of
// their own, and `toString` must not match an inherited property.
test.each([
  ['/app_usedcar-car_detail?uuid=1&name=%E8%BD%A6+a', 'app_usedcar-car_detail', { uuid: '1', name: '车+a' }],
  ['app_usedcar-car_detail', 'app_usedcar-car_detail', undefined],
  ['/app_usedcar-car_list/?name=100%', 'app_usedcar-car_list', { name: '100%' }],
  ['/?tab=app_usedcar-page2', 'Root', { screen: 'app_usedcar-page2' }],
  ['/?tab=app_usedcar-car_list', 'Root', undefined],
  ['/', 'Root', undefined],
  ['/app_usedcar-page2', 'NotFound', undefined],
  ['/debug', 'NotFound', undefined],
  ['/toString', 'NotFound', undefined],
])('%s leads to %s', (path, name, params) => {
  expect(lastOf(path)).toMatchObject({ name });
  expect(lastOf(path).params).toEqual(params);
});

// `%26` and `%2B` must be escaped again, or the name would be split or altered.
test.each(['/', '/?tab=app_usedcar-page4', '/app_usedcar-car_list?name=%E8%BD%A6%26%2B&empty='])(
  'the address %s stays as it is',
  (path) => expect(linking.getPathFromState!(stateOf(path), linking.config)).toBe(path),
);
