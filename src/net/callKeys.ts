import { bytesToHex } from '@noble/hashes/utils.js';
import { getRandomBytes } from '../platform/randomBytes';

/** In milliseconds. */
const REMEMBERED = 60_000;

/** One call. The backend takes a second one with the same key for the first, whose answer never came. */
export interface Call {
  /** All that it asks for. */
  question: string;
  key: string;
  forgetAt?: number;
}

let unanswered: Call[] = [];

/**
 * Begins a call. It has a key of its own, or that of the same call before, if no answer came to that. Two that are on
 * their way together are two: both may store a picture of one name.
 */
export function beginCall(question: string): Call {
  unanswered = unanswered.filter(({ forgetAt }) => forgetAt! > Date.now());
  const place = unanswered.findIndex((call) => call.question === question);
  return place < 0 ? { question, key: bytesToHex(getRandomBytes(16)) } : unanswered.splice(place, 1)[0];
}

/** To be told when no answer came. What the call asked for may have been done. */
export function keepCall(call: Call): void {
  call.forgetAt ??= Date.now() + REMEMBERED;
  unanswered.push(call);
}
