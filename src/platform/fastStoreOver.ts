/*
 * Narrows an MMKV instance to four calls, so that callers depend on this shape and not on the
 * package.
 */
import type { MMKV } from 'react-native-mmkv';

/** The device's synchronous store of texts, which survives restarts. */
interface FastStore {
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  delete(key: string): void;
  getAllKeys(): string[];
}

export function fastStoreOver(store: MMKV): FastStore {
  return {
    getString: (key) => store.getString(key),
    set: (key, text) => store.set(key, text),
    // `void` drops what `remove` returns, since the interface promises nothing.
    delete: (key) => void store.remove(key),
    getAllKeys: () => store.getAllKeys(),
  };
}
