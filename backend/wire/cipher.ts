import { createCipheriv, createDecipheriv, createHash, randomBytes } from 'node:crypto';

const prefix = 'norvane://';
const salted = Buffer.from('Salted__');

/** The key and the first block of AES-256-CBC, drawn from a passphrase the way `openssl enc -md md5` does. */
function deriveKey(passphrase: string, salt: Buffer) {
  let block = Buffer.alloc(0);
  let derived = Buffer.alloc(0);
  while (derived.length < 48) {
    block = createHash('md5').update(block).update(passphrase).update(salt).digest();
    derived = Buffer.concat([derived, block]);
  }
  return { key: derived.subarray(0, 32), iv: derived.subarray(32, 48) };
}

export function encipherBody(body: unknown, key: string, timestamp: string): string {
  const salt = randomBytes(8);
  const derived = deriveKey(`${key}:${timestamp}`, salt);
  const cipher = createCipheriv('aes-256-cbc', derived.key, derived.iv);
  const bytes = Buffer.concat([salted, salt, cipher.update(JSON.stringify(body), 'utf8'), cipher.final()]);
  return prefix + bytes.toString('base64');
}

/** Throws when the text is not a body enciphered with this key and timestamp. */
export function decipherBody(text: string, key: string, timestamp: string): unknown {
  if (!text.startsWith(prefix)) throw new Error('the body does not begin with "norvane://"');
  const bytes = Buffer.from(text.slice(prefix.length), 'base64');
  if (!bytes.subarray(0, 8).equals(salted)) throw new Error('the body is not in the salted format');
  const derived = deriveKey(`${key}:${timestamp}`, bytes.subarray(8, 16));
  const decipher = createDecipheriv('aes-256-cbc', derived.key, derived.iv);
  return JSON.parse(Buffer.concat([decipher.update(bytes.subarray(16)), decipher.final()]).toString('utf8'));
}
