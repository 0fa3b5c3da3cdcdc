import type { Visitor } from '../accounts.ts';
import type { Content } from '../content.ts';
import type { LoginReplies } from '../login/loginReplies.ts';
import type { CallContext } from '../methods/method.ts';
import type { Database } from '../records/database.ts';
import type { RecordStore } from '../records/store.ts';
import type { SocketSessions } from '../sessions.ts';
import type { Credentials } from './call.ts';

export interface EndpointContext extends CallContext {
  caller: Visitor;
  records: RecordStore;
  content: Content;
  database: Database;
  sessions: SocketSessions;
  loginReplies: LoginReplies;
  /** As the caller sent them, valid or not; `caller` is who that turned out to be. */
  credentials: Credentials;
  /** Runs a method by the name that pages call. */
  run(action: string, kwargs: unknown): unknown;
}

/** Gets the request's arguments: the deciphered body of a "post", the query of a "get". Each names their shape. */
export type Endpoint = (kwargs: never, context: EndpointContext) => unknown;

/** A group's calls by the path that the app uses, such as "post/darur/launch". */
export type Endpoints = Record<`${'get' | 'post'}/${string}/${string}`, Endpoint>;
