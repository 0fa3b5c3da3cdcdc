/*
 * Runs `stackAfterLoginEnd` on small hand-made stacks to pin down which routes outlive a login and
 * what the tabs keep.
 */
import type { NavigationState } from '@react-navigation/native';
import { stackAfterLoginEnd } from './stackAfterLoginEnd';

/**
 * The last route given is the one in front, so the expected index also shrinks when a route is
 * dropped.
 */
const stackOf = (...routes: object[]) => ({ index: routes.length - 1, routes }) as NavigationState;
const page = (name: string, params?: object) => ({ name: `app_usedcar-${name}`, params });

const root = { name: 'Root' };
/**
 * `page_name` alone doesn't count as a parameter, so this page is kept even when covered.
 */
const centre = page('qoraccount_center', { page_name: 'page2' });
const settings = page('qorsts_settings', {});
const results = page('qorprod_searchresult', { query: '雨刷' });
/**
 * No page of the design, so being in front doesn't spare it.
 */
const charge = { name: 'charge', params: { id: '5' } };

test.each([
  ['menus stay', [root, centre, settings], [root, centre, settings]],
  ['a covered page with parameters goes', [root, results, settings], [root, settings]],
  ['the page in front stays', [root, results], [root, results]],
  ['a payment goes even in front', [root, settings, charge], [root, settings]],
])('%s', (_name, before, after) => expect(stackAfterLoginEnd(stackOf(...before))).toEqual(stackOf(...after)));

test('the open tab stays, without the car that was chosen for it', () => {
  const tabsWith = (params?: object) => ({ ...root, state: stackOf({ name: 'default-home' }, page('page6', params)) });
  // `toEqual` treats a property that is undefined as missing, so the cleared `params` match a root
  // that has none.
  expect(stackAfterLoginEnd(stackOf(tabsWith({ uuid: 'car' })))).toEqual(stackOf(tabsWith()));
});
