import type { VykProxyBase } from '../../../runtime/proxy';

/** What another page has left in a global local; it serves one reading. */
export function takeLocal<Key extends keyof GlobalLocals>(vyk: VykProxyBase, key: Key): GlobalLocals[Key] | undefined {
  const value = vyk.getGlobalLocals(key);
  vyk.setGlobalLocals(key, undefined);
  return value;
}
