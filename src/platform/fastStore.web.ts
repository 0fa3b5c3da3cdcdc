/*
 * Opens the browser's store under a fixed id, without an encryption key.
 */
import { createMMKV } from 'react-native-mmkv';
import { fastStoreOver } from './fastStoreOver';

export const MMKVS = fastStoreOver(createMMKV({ id: 'rovaly' }));
