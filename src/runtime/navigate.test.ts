/*
 * Feeds addresses to goToHref over a hand-made navigation object that has a single route, then
 * checks which of its two mocks, navigate or dispatch, was called and with which arguments. No
 * navigator is mounted, so the tests look at the request made, not at a resulting stack.
 */
import { StackActions } from '@react-navigation/native';
import { goToHrefFactory } from './navigate';

function openFrom(current: { name: string; params?: object }) {
  const navigation = { getState: () => ({ routes: [current], index: 0 }), navigate: jest.fn(), dispatch: jest.fn() };
  // The spread copies references, so the mocks a test receives are the same functions that
  // goToHref reaches through the factory.
  return { ...navigation, goToHref: goToHrefFactory(() => navigation as any) };
}

const car = { name: 'app_usedcar-car_detail', params: { uuid: '1' } };

test('a page that links to another of its kind stays beneath it', () => {
  const { goToHref, navigate, dispatch } = openFrom(car);
  goToHref('app_usedcar-car_detail?uuid=2');
  expect(dispatch).toHaveBeenCalledWith(StackActions.push(car.name, { uuid: '2' }));
  expect(navigate).not.toHaveBeenCalled();
});

test('a second tap on a link opens nothing more', () => {
  const { goToHref, navigate, dispatch } = openFrom(car);
  goToHref('app_usedcar-car_detail?uuid=1');
  expect(navigate).toHaveBeenCalledWith(car.name, { uuid: '1' }, { pop: true });
  expect(dispatch).not.toHaveBeenCalled();
});

test('a tab is switched to, never put in the place of a screen', () => {
  const { goToHref, navigate } = openFrom(car);
  // The address has no query, so the expected params are an empty object rather than undefined.
  goToHref('default-home', { redirectTo: true });
  expect(navigate).toHaveBeenCalledWith('Root', { screen: 'default-home', params: {} }, { pop: true });
});

test('a malformed "%" in an address from the server does not break the tap', () => {
  const { goToHref, navigate } = openFrom({ name: 'Root' });
  goToHref('app_usedcar-car_list?name=100%');
  expect(navigate).toHaveBeenCalledWith('app_usedcar-car_list', { name: '100%' }, { pop: true });
});
