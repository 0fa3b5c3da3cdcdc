/*
 * Checks what becomes of stored values when the key that encrypts them can't be read, can't be
 * written or is lost. Two fakes stand for the phone: `mockFiles` for the encrypted files and
 * `keystore` for the keys. Both outlive `startApp`, which loads the store afresh, so each call
 * acts as a restart.
 */
import type * as FastStore from './fastStore';
import { installNativeModule } from './testing/nativeModules';

/** The files that the store leaves on the phone, each readable with its own key alone. */
const mockFiles = new Map<string, { key?: string; entries: Map<string, string> }>();
// Jest lifts this call above the imports and lets the factory use outer variables only if their
// names begin with `mock`.
jest.mock('react-native-mmkv', () => ({
  deleteMMKV: (id: string) => mockFiles.delete(id),
  createMMKV({ id, encryptionKey }: { id: string; encryptionKey: string }) {
    const file = mockFiles.get(id) ?? { key: encryptionKey, entries: new Map() };
    // Makes a store fail if it opens an old file with a new key without deleting the file first.
    if (file.key !== encryptionKey) throw new Error('The file is garbage to this key');
    mockFiles.set(id, file);
    return {
      getString: (name: string) => file.entries.get(name),
      set: (name: string, text: string) => file.entries.set(name, text),
    };
  },
}));

/**
 * `fails` lists the operations that throw: 'read, write' stops both.
 */
const keystore = { fails: '', kept: new Map<string, string>() };
const unlessFailing = (what: string) => {
  if (keystore.fails.includes(what)) throw new Error('java.security.KeyStoreException');
};

/**
 * The isolated registry drops the module's own variables, as the end of a process would.
 */
function startApp() {
  let started!: typeof FastStore;
  jest.isolateModules(() => (started = jest.requireActual('./fastStore')));
  return started.MMKVS;
}

beforeEach(() => {
  mockFiles.clear();
  Object.assign(keystore, { fails: '', kept: new Map() });
  installNativeModule('ExpoSecureStore', {
    getValueWithKeySync(key: string) {
      unlessFailing('read');
      return keystore.kept.get(key) ?? null;
    },
    setValueWithKeySync(value: string, key: string) {
      unlessFailing('write');
      keystore.kept.set(key, value);
      // A write that succeeds also ends the failure to read, so the next start can read the new
      // key. With 'read, write' the line above throws before this.
      keystore.fails = '';
    },
  });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Every test begins with this login, stored while the keystore worked.
  startApp().set('login', 'token');
});

test('what is stored survives a restart, and a start without the keystore', () => {
  expect(startApp().getString('login')).toBe('token');
  keystore.fails = 'read, write';
  // Without a keystore each start is empty but usable, and the third doesn't see what the second
  // wrote.
  for (const login of ['second', 'third']) {
    const store = startApp();
    expect(store.getString('login')).toBeUndefined();
    store.set('login', login);
    expect(store.getString('login')).toBe(login);
  }
  keystore.fails = '';
  // The first file and its key must have been left alone meanwhile, or the old login would not
  // return.
  expect(startApp().getString('login')).toBe('token');
});

// In both cases the old login is given up, but what the next start writes must survive the one
// after it.
test.each([
  ['can no longer be read', () => (keystore.fails = 'read')],
  ['was not in the backup that the phone was restored from', () => keystore.kept.clear()],
])('a key that %s costs the login once', (_what, lose) => {
  lose();
  startApp().set('login', 'new');
  expect(startApp().getString('login')).toBe('new');
});
