/*
 * Stores reported events as JSON in a table of their own and trims the oldest as new ones come.
 */
import { wallClock } from './clock.ts';
import type { Database } from './records/database.ts';

const keep = 20_000;

/** What the apps report of their use, the newest events only. */
export class Events {
  readonly #database: Database;

  constructor(database: Database) {
    this.#database = database;
    database.exec(
      'CREATE TABLE IF NOT EXISTS sys_event (id INTEGER PRIMARY KEY AUTOINCREMENT, created TEXT NOT NULL, event TEXT NOT NULL) STRICT',
    );
  }

  add(event: Record<string, string>): void {
    const { id } = this.#database.run(
      'INSERT INTO sys_event (created, event) VALUES (?, ?)',
      wallClock(),
      JSON.stringify(event),
    );
    // Trimming only at every thousandth id spares a delete per event: id 21000 removes the ids up
    // to 1000 and leaves 20,000, so the table can grow to 20,999 rows in between.
    if (id % 1000 === 0) this.#database.run('DELETE FROM sys_event WHERE id <= ?', id - keep);
  }

  /** In the order in which they came. */
  list(): Record<string, string>[] {
    return this.#database
      .all<{ event: string }>('SELECT event FROM sys_event ORDER BY id')
      .map(({ event }) => JSON.parse(event));
  }
}
