import * as Crypto from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV } from 'react-native-mmkv';
import { fastStoreOver } from './fastStoreOver';

const KEY_NAME = 'fastStoreKey';

/** The store holds the login's token, so it is enciphered with a key that the system's keystore guards. */
function encryptionKey(): string {
  const known = SecureStore.getItem(KEY_NAME);
  if (known) return known;
  // 16 bytes are the cipher's limit, and a hexadecimal digit takes one of them.
  const fresh = Array.from(Crypto.getRandomBytes(8), (byte) => byte.toString(16).padStart(2, '0')).join('');
  SecureStore.setItem(KEY_NAME, fresh);
  return fresh;
}

export const MMKVS = fastStoreOver(createMMKV({ id: 'rovaly', encryptionKey: encryptionKey() }));
