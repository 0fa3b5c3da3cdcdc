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

/** The answer that was asked for. A refusal throws, so that no page takes it for an empty one. */
export function granted<Answer>(reply: Answer | Refusal): Answer {
  if (isRefusal(reply)) throw new Error(`The backend refused: ${reply?.message}`);
  return reply;
}

/** The rows of a method that answers them bare. What is no list has none. */
export function grantedRows<Row>(reply: Row[] | Refusal): Row[] {
  const rows = granted(reply);
  return Array.isArray(rows) ? rows : [];
}
