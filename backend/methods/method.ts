import type { Accounts } from '../accounts.ts';
import type { RecordRow } from '../records/schema.ts';

export interface ListKwargs {
  aggs?: Record<string, unknown>;
  limit?: number;
  offset?: number;
  filters?: Record<string, unknown>;
  order_by?: string[];
}

export interface ListResult {
  status: 'success';
  objects: RecordRow[];
  meta: { offset: number; total_count: number };
}

/** A refusal is a result like any other: the call succeeded, the method said no. */
export interface Refusal {
  status: 'error';
  message: string;
  message_type?: string;
  message_data?: unknown;
}

/**
 * The records as a method sees them. `list` and `get` answer relations and captions like the wire does;
 * none of these looks at rights: a method decides for itself whose records it touches.
 */
export interface Records {
  list(table: string, kwargs?: ListKwargs): ListResult;
  get(table: string, uuid: string): RecordRow | null;
  /** Answers the record as stored. `fixed` is for sample data, which must come out the same every time. */
  create(
    table: string,
    data: Record<string, unknown>,
    fixed?: { uuid?: string; created?: string; last_modified?: string },
  ): RecordRow;
  update(table: string, id: number, data: Record<string, unknown>): RecordRow | null;
  remove(table: string, id: number): boolean;
}

/** Who is calling, taken from the request's token and never from its arguments. */
export interface Caller {
  installationId: string | null;
  siteuser: { id: number; [field: string]: any } | null;
  /** The caller's own `qoruser_member` record; made on first use, null for a guest. */
  member(): RecordRow | null;
  isStaff: boolean;
}

export interface MethodContext {
  records: Records;
  caller: Caller;
  /** Tokens and devices, for the features that log people in and out. */
  accounts: Accounts;
  /** The current time as a UTC+8 text without a zone letter. */
  now(): string;
  /** Runs `work` in one transaction: a throw undoes all of it. */
  transaction<T>(work: () => T): T;
}

export type Method = (kwargs: any, context: MethodContext) => unknown;

/** A feature's methods by the name that pages call, such as "car_complex_query". */
export type Methods = Record<string, Method>;

export const refuse = (message: string, more: Omit<Refusal, 'status' | 'message'> = {}): Refusal => ({
  status: 'error',
  message,
  ...more,
});
