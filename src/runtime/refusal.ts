import { isNetworkFailure } from '../net/api';

/** What the backend answers at least once it has done what it was asked to. */
export interface Success {
  status?: 'success';
  message?: string;
}

/** The backend's no. */
export interface Refusal {
  status: 'error';
  message?: string;
  message_data?: { type?: string };
}

/** Likewise no answer at all, or a text: the page of a gateway that stands in the way. An empty answer is none. */
export const isRefusal = (reply: unknown): reply is Refusal =>
  reply === undefined ||
  reply === null ||
  typeof reply === 'string' ||
  (reply as { status?: unknown }).status === 'error';

/** A refusal, thrown. Its message is the reason, in words for the user. */
export class Refused extends Error {
  override name = 'Refused';
}

/** The answer that was asked for. A refusal throws, so that no page takes it for an empty one. */
export function granted<Answer>(reply: Answer | Refusal): Answer {
  if (!isRefusal(reply)) return reply;
  // The message of a dead network is an address and an error, for the log.
  throw isNetworkFailure(reply) ? new Error(reply.message) : new Refused(reply?.message);
}

/** What was asked for where it must exist. Without it the user reads the same as when the backend refuses it. */
export function existing<Found>(found: Found | null | undefined | '', reason = '记录不存在或已被删除'): Found {
  if (!found) throw new Refused(reason);
  return found;
}

/** Whether something failed to load. A text is the backend's reason. */
export type Failed = boolean | string;

export const failureOf = (error: unknown): Failed => (error instanceof Refused && error.message) || true;

/** The rows of a method that answers them bare. What is no list has none. */
export function grantedRows<Row>(reply: Row[] | Refusal): Row[] {
  const rows = granted(reply);
  return Array.isArray(rows) ? rows : [];
}
