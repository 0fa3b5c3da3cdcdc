// Comes first: what it replaces must not have been loaded yet.
import './testing/nativeModules';
import { configure, fireEvent, render, screen } from '@testing-library/react-native';
import { AppRegistry } from 'react-native';
import { MMKVS } from '../platform/fastStore';
import { startSampleBackend } from './testing/sampleBackend';

// Set up as for all other tests, it would do without its provider.
jest.unmock('react-native-safe-area-context');

// A busy machine may first have to translate the app's code.
jest.setTimeout(180_000);
configure({ asyncUtilTimeout: 20_000 });

let backend: Awaited<ReturnType<typeof startSampleBackend>>;
beforeAll(async () => {
  backend = await startSampleBackend();
});
afterAll(() => backend.close());

test('the first start on Android leads from the agreement to the home tab with its cars, and on to another tab', async () => {
  const logs = [jest.spyOn(console, 'warn'), jest.spyOn(console, 'error')];
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  MMKVS.set('app:rootUrl', backend.url);
  await import('../../index');
  const App = register.mock.lastCall![1]();
  await render(<App />);
  // Answers come when they come, as on a phone, and not within an `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

  await fireEvent.press(await screen.findByText('同意并继续'));
  await screen.findAllByText(/^最低首付/);
  await fireEvent.press(screen.getByText('买车'));
  await screen.findAllByText(/万公里/);
  expect(logs.flatMap(({ mock }) => mock.calls)).toEqual([]);
});
