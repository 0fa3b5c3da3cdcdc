/** The start needs them for its first request, and the package would bring its ciphers along. */
export const getRandomBytes = (count: number) => crypto.getRandomValues(new Uint8Array(count));
