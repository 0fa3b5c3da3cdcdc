/** Something the caller sent that can't be taken. Its message is for the caller; anything else thrown is our fault. */
export class InputError extends Error {
  override name = 'InputError';
}
