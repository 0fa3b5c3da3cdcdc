import { createHash } from 'node:crypto';
import { clock, minutes } from '../clock.ts';
import type { Database } from '../records/database.ts';
import { originsOf, versionOf } from '../records/row.ts';
import type { Records } from '../records/store.ts';

/** A phone gives a call up after half a minute, and knows its key for one more. */
export const answersAreKept = minutes(2);

/** A record as a method has answered it. */
type Made = [table: string, id: number, version: string];

const recordsIn = (answered: unknown): Made[] =>
  Object.values(Object(answered))
    .flatMap((value) => originsOf(Object(Object(value).data)))
    .map(({ table, row }) => [table.name, row.id, versionOf(row)]);

/**
 * The latest answers, for phones that have lost theirs and ask again. They lie in the data file, so that
 * an answer is kept exactly when the writes that it tells of are.
 */
export class Answers {
  readonly #database: Database;
  readonly #records: Records;

  constructor(database: Database, records: Records) {
    this.#database = database;
    this.#records = records;
    database.exec(
      'CREATE TABLE IF NOT EXISTS sys_answer (question TEXT PRIMARY KEY, at INTEGER NOT NULL, made TEXT NOT NULL, answer TEXT NOT NULL) STRICT',
    );
  }

  /** Who has since changed or deleted what the call had made, and asks again, wants it anew. */
  #stands = ([table, id, version]: Made): boolean => {
    const row = this.#records.get(this.#records.table(table), id);
    return row !== null && versionOf(row) === version;
  };

  /** Answers `work`, or what it has answered to the same question. `show` prepares it for the caller. */
  once(question: unknown[], work: () => unknown, show: (answered: unknown) => unknown): unknown {
    const key = createHash('sha256').update(JSON.stringify(question)).digest('hex');
    const now = clock.now();
    this.#database.run('DELETE FROM sys_answer WHERE at <= ? OR at > ?', now - answersAreKept, now);
    const known = this.#database.get<{ made: string; answer: string }>(
      'SELECT made, answer FROM sys_answer WHERE question = ?',
      key,
    );
    if (known && (JSON.parse(known.made) as Made[]).every(this.#stands)) return JSON.parse(known.answer);

    const answered = work();
    const result = show(answered);
    this.#database.run(
      'INSERT OR REPLACE INTO sys_answer (question, at, made, answer) VALUES (?, ?, ?, ?)',
      key,
      now,
      JSON.stringify(recordsIn(answered)),
      JSON.stringify(result ?? null),
    );
    return result;
  }
}
