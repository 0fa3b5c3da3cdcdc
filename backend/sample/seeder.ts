import { createHash } from 'node:crypto';
import { repeatably } from '../chance.ts';
import { clock, dayOf, days, later, type Moment } from '../clock.ts';
import type { Table } from '../records/index.ts';
import { People } from './people.ts';
import { Random } from './random.ts';

/** What a feature makes its sample data with. The same day gives the same data. */
export class Seeder extends People {
  /** The midnight with which the day began. Sample data lies before it, and so is in the past at any hour. */
  readonly today = dayOf();
  /** When the company began: the date of what even the oldest records name. */
  readonly founded = this.daysAgo(400);
  random = new Random(0);

  /** Runs a feature's sample data. Where it names no moment, it is two months old. */
  begin(feature: string, sample: (seeder: Seeder) => void): void {
    this.named(feature, () => this.at(this.daysAgo(60), () => sample(this)));
  }

  /** `daysAgo(1)` is yesterday's midnight, `daysAgo(1, '09:30')` its morning. A negative count looks ahead. */
  daysAgo(count: number, time = '00:00'): string {
    return later(Math.round(days(-count)), `${this.today}T${time}`);
  }

  /** The clock stands at that moment while `work` runs methods and the company's steps. */
  at<Result>(moment: Moment, work: () => Result): Result {
    return clock.at(moment, () => {
      this.records.settle();
      return work();
    });
  }

  /** The uuids and random values within `work` follow from `name` alone: for a record that a setting names. */
  named<Result>(name: string, work: () => Result): Result {
    const before = this.random;
    this.random = new Random(createHash('sha256').update(name).digest().readInt32BE());
    try {
      return repeatably(name, work);
    } finally {
      this.random = before;
    }
  }

  /** A record that the company itself enters. What members bring about is made through their methods. */
  add<Data extends Record<string, unknown>>(table: Table<Data>, data: NoInfer<Partial<Data>>, created?: string) {
    return this.records.create(table, data, { created });
  }

  /** Stores a file as if it had been uploaded, and answers its key. Drawings need none: their keys are enough. */
  file(name: string, bytes: Buffer) {
    return this.backend.files.add(name, bytes);
  }
}
