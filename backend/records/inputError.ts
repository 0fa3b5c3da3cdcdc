const longest = 500;

/** A call that no page should make, such as one for an unknown method or field. Anything else thrown is our fault. */
export class InputError extends Error {
  override name = 'InputError';

  constructor(message: string) {
    // It may repeat what the caller sent, of any length.
    super(message.slice(0, longest));
  }
}
