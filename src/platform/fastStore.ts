import * as Crypto from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';
import { fastStoreOver } from './fastStoreOver';

const ID = 'rovaly';
const KEY_NAME = 'fastStoreKey';

function readKey(): string | null {
  try {
    return SecureStore.getItem(KEY_NAME);
  } catch (error) {
    console.warn('keystore:error', error);
    return null;
  }
}

function keepKey(key: string): boolean {
  try {
    SecureStore.setItem(KEY_NAME, key);
    return true;
  } catch (error) {
    console.warn('keystore:error', error);
    return false;
  }
}

/**
 * The store holds the login's token, so it is enciphered with a key that the system's keystore guards. Where that has
 * lost the key, the app begins with an empty store, and the user logs in again.
 */
function openStore() {
  const known = readKey();
  if (known) return createMMKV({ id: ID, encryptionKey: known });
  // 16 bytes are the cipher's limit, and a hexadecimal digit takes one of them.
  const fresh = Array.from(Crypto.getRandomBytes(8), (byte) => byte.toString(16).padStart(2, '0')).join('');
  // A keystore that fails altogether may be back at the next start, and then the usual store with it.
  const id = keepKey(fresh) ? ID : `${ID}-for-now`;
  deleteMMKV(id);
  return createMMKV({ id, encryptionKey: fresh });
}

export const MMKVS = fastStoreOver(openStore());
