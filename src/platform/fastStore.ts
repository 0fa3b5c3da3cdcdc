import * as Crypto from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';
import { fastStoreOver } from './fastStoreOver';

const ID = 'rovaly';
const KEY_NAME = 'fastStoreKey';

/** The system's keystore fails on some phones, for a while or for good. */
function attempt<Answer>(useKeystore: () => Answer): Answer | undefined {
  try {
    return useKeystore();
  } catch (error) {
    console.warn('keystore:error', error);
    return undefined;
  }
}

/** The store holds the login's token, so it is enciphered with a key that the system's keystore guards. */
function encryptionKey(): string {
  const known = attempt(() => SecureStore.getItem(KEY_NAME));
  if (known) return known;
  // What an earlier key has enciphered can't be read any more: the app begins anew, and the user logs in again.
  deleteMMKV(ID);
  // 16 bytes are the cipher's limit, and a hexadecimal digit takes one of them.
  const fresh = Array.from(Crypto.getRandomBytes(8), (byte) => byte.toString(16).padStart(2, '0')).join('');
  attempt(() => SecureStore.setItem(KEY_NAME, fresh));
  return fresh;
}

export const MMKVS = fastStoreOver(createMMKV({ id: ID, encryptionKey: encryptionKey() }));
