import { createContext } from '../api/call.ts';
import type { Backend } from '../backend.ts';
import { isRefusal } from '../records/refused.ts';

/** What a method answers has as many shapes as there are methods. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Answer = any;

const overTheWire = (value: unknown) => (value === undefined ? value : JSON.parse(JSON.stringify(value)));

const thenOrNow = (value: unknown, next: (value: unknown) => Answer) =>
  value instanceof Promise ? value.then(next) : next(value);

/** Calls methods as a page does, without HTTP. An `async` method answers a promise. */
export class Guest {
  protected readonly backend: Backend;

  constructor(backend: Backend) {
    this.backend = backend;
  }

  protected identify() {
    return this.backend.accounts.identify();
  }

  /** The method's answer, which may be a refusal. `query` goes beside the arguments. */
  attempt(action: string, kwargs: object = {}, query: Record<string, string> = {}): Answer {
    const { backend } = this;
    const credentials = { installationId: '', token: '', lang: '', root: `http://localhost:${backend.settings.port}` };
    // Sample data is made in one transaction, in which nothing settles by itself.
    backend.records.settle();
    const context = createContext(backend, credentials, { query, caller: this.identify() });
    return thenOrNow(backend.run(action, overTheWire(kwargs), context), overTheWire);
  }

  /** The method's answer; a refusal is thrown. */
  run(action: string, kwargs: object = {}): Answer {
    return thenOrNow(this.attempt(action, kwargs), (answer) => {
      if (isRefusal(answer)) throw new Error(`${action} refused: ${answer.message}`);
      return answer;
    });
  }
}

/** Somebody who is logged in. The figures are read anew each time. */
export class Person extends Guest {
  readonly siteuserId: number;

  constructor(backend: Backend, siteuserId: number) {
    super(backend);
    this.siteuserId = siteuserId;
  }

  protected override identify() {
    return this.backend.accounts.visitorOf(this.siteuserId);
  }

  get memberUuid(): string {
    return this.backend.accounts.memberOf(this.siteuserId).uuid;
  }

  get mobile(): string {
    return this.identify().siteuser?.mobile ?? '';
  }

  /** In fen. */
  get balance(): number {
    return this.identify().siteuser?.pshop_money ?? 0;
  }

  get points(): number {
    return this.backend.accounts.memberOf(this.siteuserId).data.credit;
  }
}
