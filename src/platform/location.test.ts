/*
 * Checks permission answers, the shape of fixes and the life of watches against a fake native
 * module. Each test begins with `startPhone`, which resets the module registry, installs a fresh
 * fake and only then imports `./location`, so that no watch or permission carries over to the next
 * test. The returned `phone` is the test's handle on the fake: through it a test changes the
 * position, sends events to the listeners and reads whether a background session runs.
 */
import { createPermission, installNativeModule } from './testing/nativeModules';

const position = {
  coordinates: { latitude: 30.27, longitude: 120.16 },
  timestamp: 7,
  mocked: false,
  horizontalAccuracy: 12,
  verticalAccuracy: 3,
  altitude: 9,
  heading: null,
  speed: null,
};
/**
 * What pages get for `position`: `horizontalAccuracy` 12 becomes `accuracy`, `verticalAccuracy` 3
 * becomes `altitudeAccuracy`, and `mocked` is left out.
 */
const fix = {
  coords: {
    latitude: 30.27,
    longitude: 120.16,
    accuracy: 12,
    altitude: 9,
    altitudeAccuracy: 3,
    heading: null,
    speed: null,
  },
  timestamp: 7,
};

/** A phone of which the package's scripts know no more than this. */
async function startPhone(user: { allows: boolean; blocks?: boolean }) {
  const permission = createPermission(user);
  const watches = new Set<(event: object) => void>();
  const phone = { permission, watches, position: position as object | null, isInBackground: false };
  class BackgroundSession {
    static ensureStarted = async () => void (phone.isInBackground = true);
    static stop = async () => void (phone.isInBackground = false);
    status() {}
  }
  // Without this, a later import would answer the cached module, with the `backgroundWatch` of an
  // earlier test.
  jest.resetModules();
  installNativeModule('LocationModuleNext', {
    BackgroundSession,
    getForegroundPermissions: permission.get,
    requestForegroundPermissions: () => permission.request(),
    getPosition: async () => phone.position,
    watchPosition() {
      let listener = (_event: object) => {};
      return {
        withInterval: () => {},
        restart: () => true,
        // The listener is kept as well as added, so that `removeAllListeners` takes just this
        // watch's own out of the shared set.
        addListener: (_name: string, added: typeof listener) => watches.add((listener = added)),
        removeAllListeners: () => watches.delete(listener),
        release: () => {},
      };
    },
  });
  return { phone, ...(await import('./location')) };
}

test.each([
  ['refused for good', { allows: false, blocks: true }, 'denied'],
  ['refused for now', { allows: false }, 'undetermined'],
  ['allowed', { allows: true }, 'granted'],
])('a position that is %s', async (_what, user, expected) => {
  const { phone, deviceLocation } = await startPhone(user);
  expect(await deviceLocation.getPermission()).toBe('undetermined');
  expect(await deviceLocation.requestPermission()).toBe(expected);
  expect(await deviceLocation.getPermission()).toBe(expected);
  // Reading the permission twice asks the user nothing; only the request counts as a question.
  expect(phone.permission.questions()).toBe(1);
});

test('a position that was allowed for one time is asked for again', async () => {
  const { phone, deviceLocation } = await startPhone({ allows: true });
  await deviceLocation.requestPermission();
  phone.permission.expire();
  expect(await deviceLocation.getPermission()).toBe('undetermined');
  expect(await deviceLocation.requestPermission()).toBe('granted');
});

test('positions have the shape that pages know, and none is a failure', async () => {
  const { phone, deviceLocation, locationService } = await startPhone({ allows: true });
  expect(await deviceLocation.getCurrentPosition()).toEqual(fix);
  expect(await deviceLocation.getLastKnownPosition()).toEqual(fix);
  // Called without arguments, the older function falls back to balanced accuracy and goes through
  // the same conversion.
  expect(await (locationService.getCurrentPositionAsync as () => unknown)()).toEqual(fix);
  // Without a position the two calls part: the last known one answers null, and the current one
  // throws.
  phone.position = null;
  expect(await deviceLocation.getLastKnownPosition()).toBeNull();
  await expect(deviceLocation.getCurrentPosition()).rejects.toThrow();
});

test('updates go on in the background until they are stopped', async () => {
  const { phone, deviceLocation } = await startPhone({ allows: true });
  const heard: unknown[] = [];
  const { remove } = await deviceLocation.watchPosition((next) => heard.push(next));
  await deviceLocation.startBackgroundUpdates((fixes) => heard.push(fixes));
  phone.watches.forEach((tell) => tell({ data: position, error: null }));
  // One event reaches both watches in the order they were added: the plain one passes the fix, the
  // background one a list of one.
  expect([phone.isInBackground, heard]).toEqual([true, [fix, [fix]]]);
  remove();
  await deviceLocation.stopBackgroundUpdates();
  // The set is empty only if both ended: `remove` disposes of the first watch,
  // `stopBackgroundUpdates` of the one it kept.
  expect([phone.isInBackground, phone.watches.size]).toEqual([false, 0]);
});
