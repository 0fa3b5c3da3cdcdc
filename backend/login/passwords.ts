/*
 * Turns passwords into "salt.hash" texts with scrypt, and checks a password by deriving its hash
 * again with the stored salt.
 */
import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';

/**
 * These numbers aren't stored with a hash, so changing N, r or p makes every stored one fail. They
 * need 128 * N * r = 32 MiB, about Node's default limit, hence `maxmem`.
 */
const cost = { N: 2 ** 15, r: 8, p: 3, maxmem: 64 * 1024 * 1024 };

const derive = (password: string, salt: Buffer) =>
  new Promise<Buffer>((resolve, reject) => {
    scrypt(password.normalize('NFKC'), salt, 32, cost, (error, key) => (error ? reject(error) : resolve(key)));
  });

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('base64url')}.${(await derive(password, salt)).toString('base64url')}`;
}

/** Takes the same time without a stored hash, so that nobody can measure which accounts there are. */
export async function checkPassword(password: string, stored: string | undefined): Promise<boolean> {
  const [salt, hash] = (stored ?? '.').split('.').map((part) => Buffer.from(part, 'base64url'));
  const derived = await derive(password, salt);
  // `timingSafeEqual` throws on unequal lengths, as with no stored hash: 0 bytes against 32.
  return hash.length === derived.length && timingSafeEqual(hash, derived);
}
