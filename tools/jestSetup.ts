/** What a test has in place of the device: a store in memory and quiet logs. */
const mockEntries = new Map<string, string>();

jest.mock('../src/platform/fastStore', () => ({
  MMKVS: {
    getString: (key: string) => mockEntries.get(key),
    set: (key: string, text: string) => void mockEntries.set(key, text),
    delete: (key: string) => void mockEntries.delete(key),
    getAllKeys: () => [...mockEntries.keys()],
  },
}));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-safe-area-context', () => {
  const { useSafeAreaInsets, ...mock } = require('react-native-safe-area-context/jest/mock').default;
  // A plain function stays when a test resets its mocks.
  return { ...mock, useSafeAreaInsets: useSafeAreaInsets.getMockImplementation() };
});
jest.mock('expo-crypto', () => ({ getRandomBytes: (size: number) => require('crypto').randomBytes(size) }));

// The preset knows this package's older half alone.
Object.assign(globalThis.expo.modules, {
  LocationModuleNext: {
    BackgroundSession: class {
      static async stop() {}
      status() {}
    },
  },
});

beforeEach(() => mockEntries.clear());

/** What a test leaves waiting, a report to the analytics for instance, must not fire once its module is gone. */
const timers = new Set<ReturnType<typeof setTimeout>>();
const { setTimeout: realSetTimeout } = globalThis;
globalThis.setTimeout = Object.assign((...args: Parameters<typeof setTimeout>) => {
  const timer = realSetTimeout(...args);
  timers.add(timer);
  return timer;
}, realSetTimeout);
afterAll(() => timers.forEach(clearTimeout));

for (const level of ['log', 'info', 'debug'] as const) console[level] = () => {};

/** A slip that the app survives, such as the dispatch of an unknown action, fails the test in which it is logged. */
const mistakes: string[] = [];
const { error: logError } = console;
console.error = (...args: unknown[]) => {
  if (String(args[0]).startsWith('Mistake:')) mistakes.push(args.join(' '));
  else logError(...args);
};
afterEach(() => {
  if (mistakes.length > 0) throw new Error(mistakes.splice(0).join('\n'));
});
