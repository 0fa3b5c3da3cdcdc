import AsyncStorage from '@react-native-async-storage/async-storage';

export const STORAGE_PREFIX = 'vyk:storage:';

function readEntry(text: string | null): any {
  if (!text) return null;
  try {
    return JSON.parse(text).value;
  } catch {
    return null;
  }
}

const ownKeys = async () => (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(STORAGE_PREFIX));

export const pageStorage = {
  async getStorage<Value>(key: string | { key: string }): Promise<Value | null> {
    return readEntry(await AsyncStorage.getItem(STORAGE_PREFIX + (typeof key === 'string' ? key : key.key)));
  },
  async multiGetStorage(keys: string[]): Promise<any[]> {
    const entries = await AsyncStorage.multiGet(keys.map((key) => STORAGE_PREFIX + key));
    return entries.map(([, text]) => readEntry(text));
  },
  async setStorage(key: string | { key: string; data?: unknown }, value?: unknown) {
    const entry = typeof key === 'string' ? { key, data: value } : key;
    await AsyncStorage.setItem(STORAGE_PREFIX + entry.key, JSON.stringify({ value: entry.data }));
    return { errMsg: 'setStorage:ok' };
  },
  async removeStorage({ key }: { key: string }): Promise<void> {
    await AsyncStorage.removeItem(STORAGE_PREFIX + key);
  },
  async getStorageInfo() {
    return { keys: await ownKeys(), currentSize: 0, limitSize: 0 };
  },
  async clearStorage(): Promise<void> {
    const keys = await ownKeys();
    if (keys.length > 0) await AsyncStorage.multiRemove(keys);
  },
};
