import { bytesToHex } from '@noble/hashes/utils.js';
import { getRandomBytes } from '../platform/randomBytes';

/** In milliseconds. A call is given up after half a minute, and may be sent again for one more. */
const REMEMBERED = 90_000;

/** What was asked for and not answered yet. It may have been done. */
export interface Call {
  /** All that it asks for. */
  question: string;
  key: string;
  forgetAt: number;
}

let unanswered: Call[] = [];

/**
 * Begins a call. The same one again, while no answer has come to the first, carries its key. Whether that makes the two
 * one wish is for the backend to say: more of the same goods can be meant to go into a cart.
 */
export function beginCall(question: string): Call {
  const now = Date.now();
  unanswered = unanswered.filter(({ forgetAt }) => forgetAt > now);
  const same = unanswered.find((call) => call.question === question);
  if (same) return same;
  const call = { question, key: bytesToHex(getRandomBytes(16)), forgetAt: now + REMEMBERED };
  unanswered.push(call);
  return call;
}

/** To be told of an answer. The same call after it is another wish. */
export function endCall(call: Call): void {
  unanswered = unanswered.filter((other) => other !== call);
}
