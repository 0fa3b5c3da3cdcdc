/*
 * Encrypts text under a key derived from a passphrase and a fresh random salt, and hashes text to
 * hex. The salt precedes the ciphertext, so a holder of the passphrase can derive the same key.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { getRandomBytes } from '../platform/randomBytes';

const SALTED = utf8ToBytes('Salted__');

function deriveKeyAndIv(passphrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passphrase), salt);
  let block = md5(secret);
  let bytes = block;
  // Each MD5 block has 16 bytes, so three fill the 48: 32 for the key, 16 for the IV.
  while (bytes.length < 48) {
    block = md5(concatBytes(block, secret));
    bytes = concatBytes(bytes, block);
  }
  return { key: bytes.subarray(0, 32), iv: bytes.subarray(32, 48) };
}

export const AES = {
  /** AES-256-CBC in the salted passphrase format, as Base64. */
  encrypt(text: string, passphrase: string): string {
    const salt = getRandomBytes(8);
    const { key, iv } = deriveKeyAndIv(passphrase, salt);
    return base64.encode(concatBytes(SALTED, salt, cbc(key, iv).encrypt(utf8ToBytes(text))));
  },
};

export const md5Hex = (text: string) => bytesToHex(md5(utf8ToBytes(text)));
