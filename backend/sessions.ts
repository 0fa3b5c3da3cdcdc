import type { Credentials } from './api/call.ts';

const opensWithin = 60_000;

/** Sockets that apps have announced and not opened yet: a socket itself carries none of the app's headers. */
export class SocketSessions {
  readonly #waiting = new Map<string, { credentials: Credentials; since: number }>();

  announce(connection: string, credentials: Credentials): void {
    const now = Date.now();
    for (const [key, { since }] of this.#waiting) if (now - since > opensWithin) this.#waiting.delete(key);
    this.#waiting.set(connection, { credentials, since: now });
  }

  /** Each announcement opens one socket. */
  take(connection: string): Credentials | undefined {
    const found = this.#waiting.get(connection);
    this.#waiting.delete(connection);
    return found && Date.now() - found.since <= opensWithin ? found.credentials : undefined;
  }
}
