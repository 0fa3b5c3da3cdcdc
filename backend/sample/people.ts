import type { Backend } from '../backend.ts';
import { Guest, Person } from './person.ts';

export const sampleMobiles = { member: '13800000001', newcomer: '13800000002', staff: '13800000003' };

/** The people as whom sample data and tests call methods. */
export class People {
  readonly backend: Backend;

  constructor(backend: Backend) {
    this.backend = backend;
  }

  get records() {
    return this.backend.records;
  }

  get guest(): Guest {
    return new Guest(this.backend);
  }

  /** Each feature gives this one records in every state. */
  get member(): Person {
    return this.person(sampleMobiles.member);
  }

  /** Has nothing: sample data leaves this one alone. */
  get newcomer(): Person {
    return this.person(sampleMobiles.newcomer);
  }

  get staff(): Person {
    return this.person(sampleMobiles.staff);
  }

  person(mobile: string): Person {
    const account = this.backend.accounts.find(mobile);
    if (!account) throw new Error(`Nobody has the number ${mobile}: call signUp first, or list this feature later.`);
    return new Person(this.backend, account.id);
  }

  /** A new account, as the first login by SMS code makes it. */
  signUp(mobile: string, nickname?: string): Person {
    if (this.backend.accounts.find(mobile)) throw new Error(`${mobile} is taken: choose another number.`);
    return new Person(this.backend, this.backend.accounts.signUp(mobile, nickname).id);
  }
}
