/*
 * Drives `AdaptedGeolocation` with a fake device: an empty object that `beforeEach` fills with
 * permission, watch and background functions, while single tests add their own ways to get a
 * position. The fake keeps its state in `watchers` and `isInBackground`, through which the tests
 * see what was begun and ended.
 */
import { translateFix } from '../net/location';
import { deviceLocation, type Fix } from '../platform/location';
import { AdaptedGeolocation } from './geolocation';

// Jest lifts these calls above the imports, so the object starts empty and gets its functions
// later.
jest.mock('../platform/location', () => ({ deviceLocation: {} }));
jest.mock('../net/location', () => ({
  addNotify: jest.fn(),
  removeNotifies: jest.fn(),
  translateFix: jest.fn(async (fix) => fix),
}));

const fixAt = (latitude: number) => ({ coords: { latitude, longitude: 91 }, timestamp: 0 }) as Fix;
const never = () => new Promise<never>(() => {});

let watchers: ((fix: Fix) => void)[];
let isInBackground: boolean;

beforeEach(() => {
  watchers = [];
  isInBackground = false;
  Object.assign(deviceLocation, {
    requestPermission: async () => 'granted',
    watchPosition: async (onFix: (fix: Fix) => void) => {
      watchers.push(onFix);
      return { remove: () => (watchers = watchers.filter((watcher) => watcher !== onFix)) };
    },
    startBackgroundUpdates: async () => void (isInBackground = true),
    stopBackgroundUpdates: async () => void (isInBackground = false),
  });
});

test('a device that does not answer gives its last known position after six seconds', async () => {
  jest.useFakeTimers();
  Object.assign(deviceLocation, { getCurrentPosition: never, getLastKnownPosition: async () => fixAt(30) });
  const [success, error] = [jest.fn(), jest.fn()];
  void new AdaptedGeolocation().getCurrentPosition(success, error);
  // The first attempt may take 6000 ms: at 5900 nothing has come, at 6100 the second attempt has
  // answered.
  await jest.advanceTimersByTimeAsync(5900);
  expect(success).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  jest.useRealTimers();
  expect(success.mock.calls).toEqual([[{ latitude: 30, longitude: 91 }]]);
  expect(error).not.toHaveBeenCalled();
});

test('when every attempt fails, the last one says why; a refusal ends it at once', async () => {
  // The null fix counts as a failed attempt, so the loop runs out and the final request gives the
  // reason.
  Object.assign(deviceLocation, {
    getCurrentPosition: () => Promise.reject(new Error('GPS off')),
    getLastKnownPosition: async () => null,
  });
  const [success, error] = [jest.fn(), jest.fn()];
  await new AdaptedGeolocation().getCurrentPosition(success, error);
  Object.assign(deviceLocation, { requestPermission: async () => 'denied' });
  await new AdaptedGeolocation().getCurrentPosition(success, error);
  expect(error.mock.calls).toEqual([['Error: GPS off'], ['用户拒绝授权']]);
  expect(success).not.toHaveBeenCalled();
});

test('the newest listener gets the changes; a stop ends them in the background too, a start resumes them', async () => {
  const geolocation = new AdaptedGeolocation();
  const [first, second] = [jest.fn(), jest.fn()];
  // Both calls start before either watch has begun. The second raises `turn` to 2, so the first
  // removes its own watch on arrival, which leaves one watcher.
  await Promise.all([geolocation.onLocationChange(first), geolocation.onLocationChange(second)]);
  const report = async (latitude: number) => {
    for (const watcher of watchers) watcher(fixAt(latitude));
    // The listener is called only after the translation, so this waits for the newest one.
    await jest.mocked(translateFix).mock.results.at(-1)?.value;
  };
  await report(1);
  expect([watchers.length, isInBackground]).toEqual([1, true]);
  await geolocation.stopWatch();
  expect([watchers.length, isInBackground]).toEqual([0, false]);
  // `startWatch` returns no promise, so the next line lets the new subscription settle.
  geolocation.startWatch();
  await new Promise(setImmediate);
  await report(2);
  expect(first).not.toHaveBeenCalled();
  expect(second.mock.calls.map(([coords]) => coords.latitude)).toEqual([1, 2]);
});
