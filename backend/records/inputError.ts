/** A call that no page should make, such as one for an unknown method or field. Anything else thrown is our fault. */
export class InputError extends Error {
  override name = 'InputError';
}
