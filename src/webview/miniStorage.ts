import { MMKVS } from '../platform/fastStore';

const PREFIX = 'miniStorage:';

/** Told apart from every value that a page can store. */
export const NULL = Symbol('no entry');

const ownKeys = () => MMKVS.getAllKeys().filter((key) => key.startsWith(PREFIX));

const infoSync = () => ({
  keys: ownKeys().map((key) => key.slice(PREFIX.length)),
  currentSize: Math.ceil(ownKeys().reduce((size, key) => size + (MMKVS.getString(key)?.length ?? 0), 0) / 1024),
  limitSize: 10240,
});

/** The storage of web pages in the mini-program style, apart from the one that they share with native pages. */
export const miniStorage = {
  getItemSync(key: string): unknown {
    const text = MMKVS.getString(PREFIX + key);
    return text === undefined ? NULL : JSON.parse(text).value;
  },
  setItemSync: (key: string, value: unknown): void => MMKVS.set(PREFIX + key, JSON.stringify({ value })),
  removeItemSync: (key: string): void => MMKVS.delete(PREFIX + key),
  infoSync,
  clearSync: (): void => ownKeys().forEach((key) => MMKVS.delete(key)),
};
