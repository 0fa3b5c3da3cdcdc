import { DEVICE_STORAGE_KEYS } from '../../config/keys';
import { AsyncStorage } from '../../platform/asyncStorage';

declare global {
  /**
   * What pages keep on the device under each key, as a picker its choice. Whoever reads an entry declares it beside its
   * own code: `declare global { interface PageStorage { city: City } }`.
   */
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the pages fill it
  interface PageStorage {}
}

export const STORAGE_PREFIX = 'vyk:storage:';

function readEntry<Value>(text: string | null): Value | null {
  if (!text) return null;
  try {
    return JSON.parse(text).value;
  } catch {
    return null;
  }
}

const ownKeys = async () => (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(STORAGE_PREFIX));

async function removeAllBut(spared: string[]) {
  const keys = (await ownKeys()).filter((key) => !spared.includes(key.slice(STORAGE_PREFIX.length)));
  if (keys.length > 0) await AsyncStorage.multiRemove(keys);
}

/** Reads and writes wait for it: the next person must neither find the former's entries nor lose their own. */
let clearing: Promise<void> = Promise.resolve();

export function clearPersonalStorage(): void {
  clearing = clearing
    .then(() => removeAllBut(DEVICE_STORAGE_KEYS))
    .catch((error) => console.error('clearPersonalStorage:error', error));
}

export const pageStorage = {
  async getStorage<Key extends keyof PageStorage>(key: Key | { key: Key }): Promise<PageStorage[Key] | null> {
    await clearing;
    return readEntry(await AsyncStorage.getItem(STORAGE_PREFIX + (typeof key === 'string' ? key : key.key)));
  },
  async multiGetStorage(keys: string[]): Promise<unknown[]> {
    await clearing;
    const entries = await AsyncStorage.multiGet(keys.map((key) => STORAGE_PREFIX + key));
    return entries.map(([, text]) => readEntry(text));
  },
  async setStorage<Key extends keyof PageStorage>(
    key: Key | { key: Key; data?: PageStorage[Key] | null },
    value?: PageStorage[Key] | null,
  ) {
    const entry = typeof key === 'string' ? { key, data: value } : key;
    await clearing;
    await AsyncStorage.setItem(STORAGE_PREFIX + entry.key, JSON.stringify({ value: entry.data }));
    return { errMsg: 'setStorage:ok' };
  },
  async removeStorage({ key }: { key: keyof PageStorage }): Promise<void> {
    await AsyncStorage.removeItem(STORAGE_PREFIX + key);
  },
  async getStorageInfo() {
    await clearing;
    return { keys: await ownKeys(), currentSize: 0, limitSize: 0 };
  },
  clearStorage: (): Promise<void> => removeAllBut([]),
};
