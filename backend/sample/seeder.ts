import { createHash } from 'node:crypto';
import type { Records, Row, Table } from '../records/index.ts';
import { Random } from './random.ts';

/**
 * The moment at which the sample data was "entered". Listings lie in the days before it and ages are counted
 * up to it, so that the same data comes out on every day; move it, and the whole stock stays fresh.
 */
const base = Date.parse('2026-12-24T18:00:00Z');

const day = 24 * 3600 * 1000;

export class Seeder {
  readonly random = new Random(20261224);
  readonly records: Records;
  readonly #counts = new Map<string, number>();

  constructor(records: Records) {
    this.records = records;
  }

  /** The UTC+8 text of a moment before the base moment. */
  daysAgo(days: number): string {
    return new Date(base - days * day).toISOString().slice(0, -1);
  }

  /** Years from a time text to the base moment, to one decimal. */
  yearsSince(time: string): number {
    return Math.max(0, Math.round(((base - Date.parse(`${time.slice(0, 19)}Z`)) / day / 365.25) * 10) / 10);
  }

  add<Data extends Record<string, unknown>>(
    table: Table<Data>,
    data: NoInfer<Partial<Data>>,
    created = this.daysAgo(60),
  ): Row<Data> {
    const count = (this.#counts.get(table.name) ?? 0) + 1;
    this.#counts.set(table.name, count);
    return this.records.create(table, data, { uuid: nameUuid(`${table.name} ${count}`), created });
  }
}

/** The same name always gives the same uuid, so links to sample records outlive a reset. */
function nameUuid(name: string): string {
  const hex = createHash('sha256').update(name).digest('hex');
  return [hex.slice(0, 8), hex.slice(8, 12), `5${hex.slice(13, 16)}`, `a${hex.slice(17, 20)}`, hex.slice(20, 32)].join(
    '-',
  );
}
